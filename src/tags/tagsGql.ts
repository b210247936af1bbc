import { Q } from '@nozbe/watermelondb';
import equal from 'fast-deep-equal';
import { createOnce } from '../api/createOnce';
import { checkOwner, currentOwner } from '../api/requestOwner';
import { requireField, requireSuccess } from '../api/requireField';
import { VTGraphQL } from '../api/VTGraphQL';
import type { ContactIds } from '../contacts/activity/ActivitySummaryActions';
import { selectColumn } from '../database/selectRows';
import { Mutex } from '../utils/Mutex';
import type { ContactTags } from './TagActions';
import { applyTagChanges, serviceIdOfTag } from './tagOptions';
import {
  contactTagListQuery,
  deleteTagsMutation,
  tagListQuery,
  updateContactTagsMutation,
  updateOrCreateTagMutation,
} from './tags.graphql';
import type { TagEntry } from './tagsMerge';
import {
  createOrUpdateTags,
  createTagsForContact,
  deleteTags as deleteStoredTags,
  getTags,
} from './tagsWriter';

const fetchPolicy = 'no-cache';
const mutex = new Mutex();

/**
 * A change reads the contact's tags and writes them back whole, so two at once would undo each other. A list that
 * was requested before a change or a deletion and merged after it would undo it on the phone.
 */
function inTurn<T>(work: () => Promise<T>): Promise<T> {
  const owner = currentOwner();
  return mutex.run(() => {
    checkOwner(owner);
    return work();
  });
}

const requestTags = async () =>
  requireField(await VTGraphQL.query({ query: tagListQuery, fetchPolicy }), 'tagList').tags;

/** Mirrors the service's whole list: stored tags that it lacks have been deleted by somebody else. */
export const getRemoteTags = (): Promise<TagEntry[]> =>
  inTurn(async () => {
    // A tag that a page of contacts brings during the request may be newer than the list.
    const before = await selectColumn('Tags', 'tagId');
    const tags = await requestTags();
    await createOrUpdateTags(tags);
    const listed = new Set(tags.map(({ id }) => id));
    const deleted = before.map(Number).filter((id) => id && !listed.has(id));
    if (deleted.length > 0) await deleteStoredTags({ ids: deleted });
    return tags;
  });

/** The contact's tags as the service has them now. Nothing is stored. */
async function requestContactTags(contactId: number): Promise<TagEntry[]> {
  const response = await VTGraphQL.query({
    query: contactTagListQuery,
    variables: { contactId },
    fetchPolicy,
  });
  return requireField(response, 'contactTagList').tags;
}

export async function getRemoteContactTags(contact: ContactIds): Promise<TagEntry[]> {
  const { id, contactId } = contact;
  if (!contactId) return [];
  return inTurn(async () => {
    const tags = await requestContactTags(contactId);
    if (id && tags.length > 0) await createTagsForContact(contact, tags);
    return tags;
  });
}

async function sendTag({ name, description, categoryId, ...ids }: TagEntry): Promise<TagEntry> {
  const variables = { tag: { id: serviceIdOfTag(ids), name, description, categoryId } };
  const response = await VTGraphQL.mutate({ mutation: updateOrCreateTagMutation, variables });
  return requireField(response, 'updateOrCreateTag');
}

/** The stored tag with the values that are given. The others may have been changed by a colleague. */
const layOver = (stored: TagEntry, given: TagEntry): TagEntry => ({
  ...stored,
  name: given.name ?? stored.name,
  description: given.description ?? stored.description,
  categoryId: given.categoryId ?? stored.categoryId,
});

const createTag = (tag: TagEntry): Promise<TagEntry> =>
  createOnce<TagEntry>({
    key: `tag ${tag.name}`,
    async create(arrived) {
      if (!arrived) return sendTag(tag);
      const corrected = layOver(arrived, tag);
      return equal(corrected, arrived) ? arrived : sendTag(corrected);
    },
    find: async () => (await requestTags()).find(({ name }) => name === tag.name),
  });

async function changeTag(id: number, tag: TagEntry): Promise<TagEntry> {
  const stored = (await requestTags()).find((other) => other.id === id);
  if (!stored) throw new Error('The tag has been deleted');
  return sendTag(layOver(stored, tag));
}

async function saveTag(tag: TagEntry): Promise<TagEntry> {
  const id = serviceIdOfTag(tag);
  const saved = await (id ? changeTag(id, tag) : createTag(tag));
  await createOrUpdateTags([saved]);
  return saved;
}

/** Creates a tag, or changes the given values of one that has an id. */
export const updateOrCreateTag = (tag: TagEntry): Promise<TagEntry> => inTurn(() => saveTag(tag));

/** A tag that was typed in is created, unless an earlier attempt has created it already. */
async function resolveTag(tag: TagEntry): Promise<TagEntry> {
  const { name, description, categoryId, categoryName, categoryDescription } = tag;
  const id =
    serviceIdOfTag(tag) ??
    (
      await getTags()
        .extend(Q.where('name', name ?? ''))
        .fetch()
    )[0]?.tagId;
  return id ? { id, name, description, categoryId, categoryName, categoryDescription } : saveTag(tag);
}

/** Gives the contact exactly these tags at the service, and returns them with their ids. */
async function sendContactTags(contactId: number, tags: TagEntry[]): Promise<TagEntry[]> {
  const resolved = await Promise.all(tags.map(resolveTag));
  const variables = { contactId, tagIds: resolved.map(({ id }) => Number(id)) };
  const response = await VTGraphQL.mutate({ mutation: updateContactTagsMutation, variables });
  requireSuccess(response, 'updateContactTags');
  return resolved;
}

/** Changes are applied to the tags that the contact has at the service now. The result is stored. */
export async function updateContactTags({ id, tags }: ContactTags, updateFeed?: () => void): Promise<void> {
  if (!id) return;
  await inTurn(async () => {
    const wanted = Array.isArray(tags) ? tags : applyTagChanges(await requestContactTags(id), tags);
    await createTagsForContact({ contactId: id }, await sendContactTags(id, wanted));
  });
  updateFeed?.();
}

export const deleteTags = (tagIds: number[]): Promise<number[]> =>
  inTurn(async () => {
    const response = await VTGraphQL.mutate({ mutation: deleteTagsMutation, variables: { tagIds } });
    requireSuccess(response, 'deleteTags');
    await deleteStoredTags({ ids: tagIds });
    return tagIds;
  });
