import type { Schema } from '../../../src/generated/operations.generated.ts';
import { OperationError, type Context } from '../../context.ts';
import type { ServiceModule } from '../../serviceModule.ts';

type Template = Schema['CommunicationTemplate'];

declare module '../../state.ts' {
  interface AccountData {
    templates: Map<string, Template>;
  }
}

const CREATED_ON = '2024-05-06T16:00:00.000Z';

const bakerySamples = [
  {
    mediaType: 'PLAIN_TEXT',
    title: 'Ready for pickup',
    subject: 'Ready for pickup',
    content: 'Hi [[contact.first_name]], your order is ready. We are open until 6.',
  },
  {
    mediaType: 'HTML',
    title: 'Cake order',
    subject: 'Your cake order',
    content:
      '<p>Hi [[contact.first_name]],</p><p>Thank you for your order! Please check the <b>date</b> and the <b>number of guests</b>.</p><p>[[company.name]]</p>',
  },
];

const option = (label: string, path: string) => ({ label, type: 'String', value: `[[${path}]]` });

const categories = [
  {
    label: 'Contact',
    options: [
      option('First name', 'contact.first_name'),
      option('Last name', 'contact.last_name'),
      option('Job title', 'contact.job_title'),
    ],
  },
  {
    label: 'Company',
    options: [option('Company name', 'company.name'), option('Website', 'company.website')],
  },
];

const operations = {
  getTemplates: (_: unknown, { account }: Context) => ({
    templates: [...account().templates.values()],
    count: account().templates.size,
  }),
  getMergeFields: () => ({ categories }),
  createOrUpdateTemplate: (
    { template }: { template: Schema['CommunicationTemplateInput'] },
    { account, state }: Context,
  ): Template => {
    const { templates } = account();
    const stored = templates.get(template.id ?? '');
    if (template.id && !stored) throw new OperationError(404, 'There is no such template');
    const updatedOn = new Date().toISOString();
    const saved = {
      createdOn: updatedOn,
      ...stored,
      ...template,
      id: stored?.id ?? String((state.lastId += 1)),
      updatedOn,
    };
    templates.set(saved.id, saved);
    return saved;
  },
  deleteTemplate: ({ id }: { id: string }, { account }: Context) => {
    account().templates.delete(id);
    return id;
  },
};

export const templatesModule: ServiceModule = {
  operations,
  seed: ({ account }) => {
    const samples = account.legacyId === 'harborbakery' ? bakerySamples : [];
    const templates = samples.map((sample, index) => ({
      ...sample,
      id: `T${index + 1}`,
      templateKind: 'CUSTOM',
      createdOn: CREATED_ON,
      updatedOn: CREATED_ON,
    }));
    return { templates: new Map(templates.map((template) => [template.id, template])) };
  },
};
