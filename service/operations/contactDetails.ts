import type { Schema } from '../../src/generated/operations.generated.ts';
import { OperationError, type Context } from '../context.ts';
import { customFields } from '../sample/contacts.ts';
import type { ServiceState } from '../state.ts';

type Ids = (number | null)[] | null;

/** Changes the entry that the input names, or adds a new one. */
export function writeEntry<Entry extends { id?: number | null }>(
  list: Entry[],
  input: { id?: number | null },
  state: ServiceState,
): Entry {
  if (!input.id) {
    const created = { ...input, id: (state.lastId += 1) } as Entry;
    list.push(created);
    return created;
  }
  const stored = list.find(({ id }) => id === input.id);
  if (!stored) throw new OperationError(404, 'There is no such entry');
  return Object.assign(stored, input);
}

const withoutContacts = ({ contactIds: _contactIds, ...tag }: Schema['Tag']): Schema['Tag'] => tag;

/** Companies, custom fields and tags: what belongs to the account and is linked to its contacts. */
export const contactDetailOperations = {
  companyList: (_: unknown, { account }: Context): Schema['CompanyList'] => ({
    companies: account().companies,
  }),

  updateOrCreateCompany: (
    { company }: { company: Schema['CompanyInput'] },
    { account, state }: Context,
  ): Schema['Company'] => writeEntry(account().companies, company, state),

  customFieldList: (
    { contactId }: { contactId?: number | null },
    { account }: Context,
  ): Schema['CustomFieldList'] => {
    const values = contactId ? account().customValues.get(contactId) : undefined;
    return {
      customFields: customFields.map((field) => ({
        ...field,
        value: values?.get(field.customFieldId) ?? null,
      })),
    };
  },

  // Tags are the one kind of activity that the service keeps so far.
  activityFeedSummary: (
    { contactId }: { contactId?: number | null },
    { account }: Context,
  ): Schema['ActivityFeedSummary'] => {
    const names = account().tags.flatMap(({ name, contactIds }) =>
      contactId && contactIds?.includes(contactId) ? [name] : [],
    );
    return {
      activities:
        names.length > 0
          ? [{ type: 'TAGS', body: names.join(', '), completed: names.length, priority: 1 }]
          : [],
    };
  },

  tagList: (_: unknown, { account }: Context): Schema['TagList'] => {
    const { contacts, tags } = account();
    return {
      tags: tags.map((tag) => ({ ...tag, contactIds: tag.contactIds?.filter((id) => contacts.has(id)) })),
    };
  },

  contactTagList: ({ contactId }: { contactId: number }, { account }: Context): Schema['TagList'] => ({
    tags: account()
      .tags.filter(({ contactIds }) => contactIds?.includes(contactId))
      .map(withoutContacts),
  }),

  updateOrCreateTag: (
    { tag }: { tag?: Schema['TagInput'] | null },
    { account, state }: Context,
  ): Schema['Tag'] => {
    if (!tag?.id && !tag?.name) throw new OperationError(400, 'A new tag needs a name');
    return writeEntry(account().tags, tag, state);
  },

  updateContactTags: (
    { contactId, tagIds }: { contactId?: number | null; tagIds?: Ids },
    { account }: Context,
  ): boolean => {
    const { contacts, tags } = account();
    if (!contactId || !contacts.has(contactId)) throw new OperationError(404, 'There is no such contact');
    for (const tag of tags) {
      const others = (tag.contactIds ?? []).filter((id) => id !== contactId);
      tag.contactIds = tagIds?.includes(tag.id) ? [...others, contactId] : others;
    }
    return true;
  },

  deleteTags: ({ tagIds }: { tagIds?: Ids }, { account }: Context): boolean => {
    const data = account();
    data.tags = data.tags.filter(({ id }) => !tagIds?.includes(id));
    return true;
  },
};
