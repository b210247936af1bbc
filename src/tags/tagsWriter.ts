import { Q } from '@nozbe/watermelondb';
import type { ContactIds } from '../contacts/activity/ActivitySummaryActions';
import { mergeContacts } from '../contacts/contactsWriter';
import localDatabase from '../database/localDatabase';
import { mergePage } from '../database/mergePage';
import type { Merge } from '../database/merges';
import {
  batchDeleteRecords,
  getExistingRecords,
  getFirstRecord,
  getRecords,
  type Id,
} from '../database/recordHelpers';
import { selectRows } from '../database/selectRows';
import { SyncStatus } from '../database/syncStatus';
import { CONTACT_TABLE_NAME } from '../database/tables/Contact';
import { CONTACT_TAG_TABLE_NAME } from '../database/tables/ContactTag';
import { TAG_TABLE_NAME } from '../database/tables/Tag';
import { serviceIdOfTag } from './tagOptions';
import { tagsMerge, type TagEntry } from './tagsMerge';

const tableName = TAG_TABLE_NAME;

export type RemoteTag = TagEntry & { contactIds?: number[] | null };

const linkedTagsMerge: Merge<RemoteTag, 'Tags'> = {
  ...(tagsMerge as Omit<typeof tagsMerge, 'children' | 'links'>),
  links: {
    contactIds: {
      tableName: CONTACT_TAG_TABLE_NAME,
      column: 'tag_id',
      otherColumn: 'contact_id',
      other: { tableName: CONTACT_TABLE_NAME, idField: 'contactId', keyOf: (contactId) => contactId },
      whenMissing: 'wait',
    },
  },
  waitingAs: 'Tags',
};

export const getTags = () => getRecords({ tableName });

export const getTagById = (request: { id: Id; idField?: string | null }) =>
  getFirstRecord({ ...request, tableName });

/** What a contact's row keeps of its tags. */
const CACHED_COLUMNS = ['name', 'description', 'categoryName'] as const;

/** The stored tags by the service's id, each with the service's ids of the contacts that carry it. */
async function readStoredTags(): Promise<Map<unknown, TagEntry & { contactIds: Set<number> }>> {
  const rows = await selectRows<TagEntry & { contactIds: string }>(
    tableName,
    `select *, (
      select json_group_array("contact"."contactId") from "ContactTags" as "link"
      join "Contacts" as "contact" on "contact"."id" = "link"."contact_id"
      where "link"."tag_id" = "Tags"."id" and "contact"."contactId" is not null
    ) as "contactIds" from "Tags"`,
  );
  return new Map(rows.map((row) => [row.tagId, { ...row, contactIds: new Set(JSON.parse(row.contactIds)) }]));
}

/** How many contacts carry each tag, by the tag's local id. */
export async function countTaggedContacts(): Promise<Map<unknown, number>> {
  const rows = await selectRows<{ id: string; count: number }>(
    tableName,
    `select "tag_id" as "id", count(*) as "count" from "ContactTags" join "Contacts" on "Contacts"."id" = "contact_id"
     where "offlineSyncStatus" is not '${SyncStatus.DELETED}' group by "tag_id"`,
  );
  return new Map(rows.map(({ id, count }) => [id, count]));
}

/** Rewrites the copy of their tags that these contacts keep for the list's search. */
async function refreshCachedTags(contactIds: number[]): Promise<void> {
  if (contactIds.length === 0) return;
  const sql = `update "Contacts" set "cache_tags" = "found"."tags" from (
      select "Contacts"."id", iif(count("Tags"."id"), json_group_array(json_object('id', "tagId", 'name', "name",
        'description', "description", 'categoryName', "categoryName")) filter (where "Tags"."id" is not null), null) as "tags"
      from "Contacts" left join "ContactTags" on "contact_id" = "Contacts"."id" left join "Tags" on "Tags"."id" = "tag_id"
      where "contactId" in (select "value" from json_each(?)) group by "Contacts"."id"
    ) as "found" where "found"."id" = "Contacts"."id"`;
  const affected = Q.where('contactId', Q.oneOf(contactIds));
  await localDatabase.write(
    () => localDatabase.updateBySql(CONTACT_TABLE_NAME, [[sql, [JSON.stringify(contactIds)]]], affected),
    'refreshCachedTags',
  );
}

/** Contacts whose row lacks its copy, because the app was killed after their tags were linked. */
const selectUncached = () =>
  selectRows<{ contactId: number }>(
    CONTACT_TABLE_NAME,
    `select distinct "contactId" from "ContactTags" join "Contacts" on "Contacts"."id" = "contact_id"
     where "cache_tags" is null and "contactId" is not null`,
  );

/** Merges tags from the service. One that names a contact that is not stored yet waits in the retry queue. */
export async function createOrUpdateTags(tags: RemoteTag[]): Promise<void> {
  const stored = await readStoredTags();
  const affected = new Map<string, number[]>();
  const changes = tags.map(({ contactIds, ...tag }): RemoteTag => {
    const before = stored.get(tag.id);
    const linked = before?.contactIds ?? new Set<number>();
    const incoming = contactIds ? new Set(contactIds) : linked;
    const moved = [...incoming]
      .filter((id) => !linked.has(id))
      .concat([...linked].filter((id) => !incoming.has(id)));
    const isReworded = CACHED_COLUMNS.some(
      (column) => typeof tag[column] === 'string' && tag[column] !== before?.[column],
    );
    affected.set(String(tagsMerge.keyOf(tag)), isReworded ? [...linked, ...incoming] : moved);
    // Most fetches change nothing; replacing all links each time would keep a large account busy.
    return moved.length > 0 ? { ...tag, contactIds: [...incoming] } : tag;
  });
  // A tag that waits comes here again with every page of contacts, and changes none of them until it is stored.
  const merged = await mergePage(linkedTagsMerge, changes);
  const outdated = [...merged.keys()].flatMap((id) => affected.get(id) ?? []);
  const uncached = (await selectUncached()).map(({ contactId }) => contactId);
  await refreshCachedTags([...new Set([...outdated, ...uncached])]);
}

/** Gives the contact exactly these tags. */
export async function createTagsForContact(
  { id, contactId }: ContactIds,
  tags: TagEntry[] = [],
): Promise<void> {
  if (!contactId) return;
  // A contact's list comes without descriptions. Those that are stored stay findable.
  const stored = await getExistingRecords({ tableName, idField: 'tagId', ids: tags.map(serviceIdOfTag) });
  const descriptions = new Map(stored.map(({ tagId, description }) => [tagId, description]));
  const described = tags.map((tag) => ({
    ...tag,
    description: tag.description ?? descriptions.get(serviceIdOfTag(tag) ?? 0),
  }));
  await mergeContacts([{ id, contactId, tags: described }], 'remote');
}

/** By the service's ids. The tags also leave the contacts that carried them. */
export async function deleteTags({ ids }: { ids: number[] }): Promise<void> {
  const stored = await readStoredTags();
  await batchDeleteRecords({ ids, idField: 'tagId', action: true, deleteChildren: true, tableName });
  await refreshCachedTags(ids.flatMap((id) => [...(stored.get(id)?.contactIds ?? [])]));
}
