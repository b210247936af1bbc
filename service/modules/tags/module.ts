/*
 * Keeps the tags of an account and the contacts that carry them. The link is stored on the tag
 * alone, as a list of contact ids, so the tags of a contact are found by searching all tags, both
 * for its list and for its activity. Seeding reads the contact ids, so the contacts must be in the
 * account before.
 */
import type { Schema } from '../../../src/generated/operations.generated.ts';
import { OperationError, type Context } from '../../context.ts';
import type { Random } from '../../sample/random.ts';
import type { ServiceModule } from '../../serviceModule.ts';
import { writeEntry } from '../../writeEntry.ts';

declare module '../../state.ts' {
  interface AccountData {
    tags: Schema['Tag'][];
  }
}

type Ids = (number | null)[] | null;

const withoutContacts = ({ contactIds: _contactIds, ...tag }: Schema['Tag']): Schema['Tag'] => tag;

const CUSTOMERS = { categoryId: 1, categoryName: 'Customers' };
const OCCASIONS = { categoryId: 2, categoryName: 'Occasions' };

const SAMPLE_TAGS = [
  { name: 'VIP', description: 'Gets the first tray out of the oven', ...CUSTOMERS },
  { name: 'Wholesale', description: 'Cafés and shops with a standing order', ...CUSTOMERS },
  { name: 'Newsletter' },
  { name: 'Wedding', ...OCCASIONS },
  { name: 'Regular', ...CUSTOMERS },
  { name: 'Holiday orders', ...OCCASIONS },
];

/** Each tag is applied to a different subset of the contacts. */
const makeTags = (random: Random, contacts: Iterable<number>): Schema['Tag'][] => {
  // An iterator such as that of keys() can be run through only once, but the ids are filtered
  // again for each tag. The number passed to percent rises with the position, from 3 for the first
  // tag to 13 for the sixth.
  const ids = [...contacts];
  return SAMPLE_TAGS.map((tag, index) => ({
    ...tag,
    id: 401 + index,
    contactIds: ids.filter(() => random.percent(3 + 2 * index)),
  }));
};

const operations = {
  tagList: (_: unknown, { account }: Context): Schema['TagList'] => {
    const { contacts, tags } = account();
    // Ids of contacts that are no longer in the account are left out of the answer, while the
    // stored tags keep them.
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
    if (!tag?.name) throw new OperationError(400, 'A tag needs a name');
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
      // tagIds is the full set that the contact should have. If it carries 401 and 403 and [403,
      // 404] is sent, 401 loses it, 403 keeps it once and 404 gains it. Null or a missing list
      // takes it off every tag.
      tag.contactIds = tagIds?.includes(tag.id) ? [...others, contactId] : others;
    }
    return true;
  },

  deleteTags: ({ tagIds }: { tagIds?: Ids }, { account }: Context): boolean => {
    const data = account();
    // The filtered list is a new array, so it has to be assigned to the account object itself. Ids
    // that match no tag are ignored, and the answer is true all the same.
    data.tags = data.tags.filter(({ id }) => !tagIds?.includes(id));
    return true;
  },
};

export const tagsModule: ServiceModule = {
  operations,
  activity: ({ id }, { account }) => {
    const names = account().tags.flatMap(({ name, contactIds }) => (contactIds?.includes(id) ? [name] : []));
    // A contact without tags gets no entry, not one with an empty body.
    return names.length > 0 ? [{ type: 'TAGS', body: names.join(', ') }] : [];
  },
  seed: (account, { random }) => ({ tags: makeTags(random, account.contacts.keys()) }),
};
