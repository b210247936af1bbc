import { Q } from '@nozbe/watermelondb';
import { findNumberOwners, findUnsentContacts } from '../contacts/numberOwners';
import { toMilliseconds } from '../database/columns';
import localDatabase from '../database/localDatabase';
import type { Contact } from '../database/models/Contact';
import type { Timeline } from '../database/models/Timeline';
import type { TimelineElement } from '../database/models/TimelineElement';
import { PageWrite } from '../database/PageWrite';
import { getCollection, getExistingRecords, primitivesOf, type Id } from '../database/recordHelpers';
import { TIMELINE_TABLE_NAME, TimelineSchema } from '../database/tables/Timeline';
import { TIMELINE_ELEMENT_TABLE_NAME, TimelineElementSchema } from '../database/tables/TimelineElement';
import { asTransactionalNumber, type TransactionalNumber } from '../formatting/transactionalNumber';
import { getParsedParticipants } from './participants';
import { isUnsent, queryTimelines } from './timelineLookups';
import type {
  ElementRecord,
  LocalTimelineId,
  RemoteParticipant,
  TimelineId,
  TimelineParticipant,
  TimelineRecord,
} from './timelineTypes';

const TIMELINE_COLUMNS = Object.keys(TimelineSchema.columns);
const ELEMENT_COLUMNS = Object.keys(TimelineElementSchema.columns);

type Keyed<Item> = Item & { id: string };

/** The last record of each id; those without one are dropped. */
const byId = <Item extends { id?: string | null }>(records?: readonly Item[] | null): Keyed<Item>[] => [
  ...new Map(records?.flatMap((record) => (record.id ? [[record.id, record as Keyed<Item>]] : []))).values(),
];

export function transformTimelineElement({ data, ...element }: ElementRecord): Record<string, unknown> {
  if (!data) return element;
  return {
    ...element,
    ...data,
    smartActionScore: data.smartAction?.score,
    mediaUrls: JSON.stringify(data.mediaUrls),
    voicemailUrl: data.mediaUrl,
  };
}

interface Owners {
  byNumber: Map<TransactionalNumber, Contact>;
  /** The service's ids of the participants whose numbers may have changed only here. */
  unsent: Set<number>;
}

/** The contacts that own the participants' numbers. */
async function readOwners(records: TimelineRecord[]): Promise<Owners> {
  const people = records.flatMap(({ participants }) => participants ?? []);
  return {
    byNumber: await findNumberOwners(
      people.map(({ phoneNumber }) => asTransactionalNumber(phoneNumber ?? '')),
    ),
    unsent: await findUnsentContacts(people.map(({ contactId }) => Number(contactId)).filter(Boolean)),
  };
}

function toParticipant(
  { id, phoneNumber: number, contactId, firstName, lastName }: RemoteParticipant,
  { byNumber, unsent }: Owners,
): TimelineParticipant {
  const phoneNumber = asTransactionalNumber(number ?? '');
  const owner = byNumber.get(phoneNumber);
  if (owner)
    return {
      phoneNumber,
      id: owner.id,
      contactId: owner.contactId,
      firstName: owner.givenName,
      lastName: owner.familyName,
    };
  // A contact that is or was on the phone no longer has the number, even if the service doesn't know that yet.
  return id || unsent.has(Number(contactId))
    ? { phoneNumber }
    : { phoneNumber, contactId, firstName, lastName };
}

const squeeze = (...texts: (string | null | undefined)[]): string =>
  texts.join('').toLowerCase().replaceAll(' ', '');

export const buildSearchableString = (
  id: TimelineId,
  name: string | null | undefined,
  participants: TimelineParticipant[],
): string => id + squeeze(name, ...participants.flatMap(({ firstName, lastName }) => [firstName, lastName]));

const elementJson = (element?: ElementRecord | null) =>
  element && JSON.stringify(transformTimelineElement(element));

/** The columns that a record writes. What it lacks for the search key is taken from the stored row. */
function transformTimeline(record: Keyed<TimelineRecord>, owners: Owners, stored?: Timeline) {
  const timelineId = asTransactionalNumber(record.id);
  const participants = record.participants?.map((participant) => toParticipant(participant, owners));
  const columns = {
    ...record,
    timelineId,
    lastElement: elementJson(record.lastElement),
    lastElementCreateTime: record.lastElement?.createTime,
    lastIncomingElement: elementJson(record.lastIncomingElement),
    participants: JSON.stringify(participants),
    searchableString: buildSearchableString(
      timelineId,
      record.name ?? stored?.name,
      participants ?? getParsedParticipants(stored),
    ),
  };
  return primitivesOf(columns, TIMELINE_COLUMNS);
}

function isNewer(record: Pick<ElementRecord, 'updateTime'>, stored: Timeline | TimelineElement): boolean {
  const incoming = toMilliseconds(record.updateTime);
  return incoming === null || stored._raw.updateTime === null || incoming > stored._raw.updateTime;
}

/** A row that the service has never filled has its `updateTime` from the device's clock, which may be ahead. */
const replacesTimeline = (record: TimelineRecord, stored: Timeline): boolean =>
  stored.createTime === null || isNewer(record, stored);

/** The stored rows that these elements update or replace, by `timelineElementId`. */
async function readElementRows(elements: ElementRecord[]): Promise<Map<string, TimelineElement>> {
  const ids = elements.flatMap(({ id, data }) => [id, data?.kid]);
  const rows = await localDatabase.fetchUncached(
    getExistingRecords({ idField: 'timelineElementId', tableName: TIMELINE_ELEMENT_TABLE_NAME, ids }),
  );
  return new Map(rows.map((row) => [row.timelineElementId, row]));
}

/** Prepares the merge of elements under a conversation. The service's copy of a sent message replaces the local one. */
export function getTimelineElementsBatch(
  page: PageWrite,
  timeline_id: LocalTimelineId,
  elements: ElementRecord[] | null | undefined,
  rows: Map<string, TimelineElement>,
): void {
  for (const element of byId(elements)) {
    const kid = element.data?.kid;
    const optimistic = kid && kid !== element.id ? rows.get(kid) : undefined;
    if (optimistic) page.remove([optimistic]);
    const columns = { ...transformTimelineElement(element), timelineElementId: element.id, timeline_id };
    const values = primitivesOf(columns, ELEMENT_COLUMNS);
    const stored = rows.get(element.id);
    if (!stored) page.create(TIMELINE_ELEMENT_TABLE_NAME, values);
    else if (isNewer(element, stored)) page.update(stored, values);
  }
}

export const readElementsOf = async (timelines: Timeline[]): Promise<TimelineElement[]> =>
  timelines.length === 0
    ? []
    : localDatabase.fetchUncached(
        getCollection(TIMELINE_ELEMENT_TABLE_NAME).query(
          Q.where('timeline_id', Q.oneOf(timelines.map(({ id }) => id))),
        ),
      );

/**
 * Applies a deletion that the service reports. It can't know of unsent messages, so they stay, and their conversation.
 */
function removeTimeline(page: PageWrite, timeline: Timeline, elements: TimelineElement[]): void {
  page.remove(elements.filter((row) => !isUnsent(row)));
  const unsent = elements.findLast(isUnsent);
  if (!unsent) return page.remove([timeline]);
  const { timelineElementId: id, type, message, outgoing } = unsent;
  page.update(timeline, {
    lastElement: JSON.stringify({ id, type, message, outgoing }),
    lastElementCreateTime: unsent._raw.createTime,
    lastIncomingElement: null,
    starredCount: 0,
    unreadCount: 0,
  });
}

/** Reads inside one database write, then applies the prepared changes as one batch. Rejects if nothing was stored. */
export const writeBatch = (name: string, read: () => Promise<(page: PageWrite) => void>): Promise<void> =>
  localDatabase.write(async () => new PageWrite().apply(await read()), name);

/** The conversations with a number that one of the contacts has now, or had when the participants were stored. */
const WITH_CONTACTS = `
  with "changed" as (select "value" as "contact" from json_each(?))
  select "Timelines".* from "Timelines" where "_status" is not 'deleted' and exists (
    select 1 from json_each("participants") as "person"
    where json_extract("person"."value", '$.id') in (select "contact" from "changed")
      or json_extract("person"."value", '$.contactId') in (select "contact" from "changed")
      or json_extract("person"."value", '$.phoneNumber') in (
        select "transactionalFormat" from "PhoneNumbers" where "contact_id" in (select "contact" from "changed")
      )
  )`;

/**
 * Gives the conversations of changed or deleted contacts the present names and owners of the numbers. A contact is
 * named by its local id or by the service's.
 */
export const updateParticipants = (contactIds: Id[]): Promise<void> =>
  writeBatch('updating participants', async () => {
    const query = queryTimelines(Q.unsafeSqlQuery(WITH_CONTACTS, [JSON.stringify(contactIds)]));
    const timelines = await localDatabase.fetchUncached(query);
    const records = timelines.map((timeline) => ({
      id: timeline.timelineId,
      participants: getParsedParticipants(timeline),
    }));
    const owners = await readOwners(records);
    return (page) =>
      timelines.forEach((timeline, index) => {
        const { participants, searchableString } = transformTimeline(records[index], owners, timeline);
        if (participants !== timeline.participants) page.update(timeline, { participants, searchableString });
      });
  });

interface MergeOptions {
  /** Writes the records' own fields only where the conversation has to be created. */
  keepsStoredFields?: boolean;
}

/** Merges conversations with their elements. Matching is part of the write, so two merges at once make one row. */
export const mergeTimelines = (
  list: readonly TimelineRecord[],
  { keepsStoredFields }: MergeOptions = {},
): Promise<void> =>
  writeBatch('merging Timelines', async () => {
    const records = byId(list);
    const ids = records.map(({ id }) => id);
    const found = await localDatabase.fetchUncached(
      getExistingRecords({ idField: 'timelineId', tableName: TIMELINE_TABLE_NAME, ids }),
    );
    const rows = new Map<string, Timeline>(found.map((row) => [row.timelineId, row]));
    const targets = records.map((record) => {
      const stored = rows.get(record.id);
      return { record, stored, replaces: !!stored && !keepsStoredFields && replacesTimeline(record, stored) };
    });
    const deleted = targets.flatMap(({ record, stored, replaces }) =>
      stored && replaces && record.deleted ? [stored] : [],
    );
    const deletedElements = await readElementsOf(deleted);
    const owners = await readOwners(records);
    const elementRows = await readElementRows(records.flatMap(({ elements }) => elements ?? []));

    return (page) => {
      for (const timeline of deleted)
        removeTimeline(
          page,
          timeline,
          deletedElements.filter(({ _raw }) => _raw.timeline_id === timeline.id),
        );
      for (const { record, stored, replaces } of targets) {
        if (record.deleted && (replaces || !stored)) continue;
        if (stored && replaces) page.update(stored, transformTimeline(record, owners, stored));
        else if (stored && record.participants && !keepsStoredFields) {
          // A contact that was added or renamed here does not change the conversation's `updateTime`.
          const { participants, searchableString } = transformTimeline(
            { ...record, name: stored.name },
            owners,
            stored,
          );
          if (participants !== stored.participants) page.update(stored, { participants, searchableString });
        }
        const id = stored?.id ?? page.create(TIMELINE_TABLE_NAME, transformTimeline(record, owners));
        getTimelineElementsBatch(page, id, record.elements, elementRows);
      }
    };
  });
