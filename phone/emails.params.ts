import type { Contact } from '../src/database/models/Contact.ts';
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import type { RouteParams } from './harness/routeParams.ts';

const template = { title: 'Cake order', subject: 'Your order', content: 'Hi [[contact.first_name]]' };

export const routeParams: RouteParams = {
  [Modals.EMAIL_FORM]: async () => ({
    displayName: 'Ann',
    emailAddress: 'ann@mail.example',
    body: '<p>Hi</p>',
    isSendingVCF: true,
  }),
  [RouteNames.CONTACT_EMAILS]: async (phone) => ({
    contact: await phone.record<Contact>('Contacts', ({ cache_emailAddress }) => cache_emailAddress),
  }),
  [RouteNames.CONTACT_EMAIL_DETAILS]: async () => ({ emailId: 9001 }),
  [Modals.TEMPLATE_MANAGER]: async () => ({ mediaType: 'HTML' }),
  [Modals.TEMPLATE_EDITOR_EMAIL]: async () => ({ communicationTemplate: template }),
  [Modals.TEMPLATE_EDITOR_SMS]: async () => ({ communicationTemplate: template }),
};
