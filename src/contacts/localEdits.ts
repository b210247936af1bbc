import equal from 'fast-deep-equal';
import localDatabase from '../database/localDatabase';
import type { Contact } from '../database/models/Contact';
import { applyTagChanges, combineTagChanges, diffTags, type TagChanges } from '../tags/tagOptions';
import { Mutex } from '../utils/Mutex';
import type { ContactEntry, CustomFieldEntry, SocialAccountEntry } from './contactEntries';

/**
 * The contact list omits custom values and tags, so a value that is missing locally may exist at the service. The
 * user's changes are therefore recorded here, and the upload applies them to the service's current values.
 */
export interface PendingEdits {
  /** By `customFieldId`; the empty text for a removed value. */
  customValues: Record<string, string>;
  tags: TagChanges;
}

type Entries = Pick<ContactEntry, 'customFields' | 'tags'>;

const NO_EDITS: PendingEdits = { customValues: {}, tags: { added: [], removed: [] } };
const SOCIAL_KEY = 'contact-social-edits';
const keyOf = (localId: string) => `contact-edits-${localId}`;
const mutex = new Mutex();

const valuesOf = (fields: readonly CustomFieldEntry[]): Record<string, string> =>
  Object.fromEntries(fields.map(({ customFieldId, value }) => [customFieldId, value ?? '']));

const changedKeys = (before: Record<string, string>, after: Record<string, string>): string[] =>
  Object.keys({ ...before, ...after }).filter((key) => (before[key] ?? '') !== (after[key] ?? ''));

export const readPendingEdits = async (localId: string): Promise<PendingEdits> =>
  (await localDatabase.localStorage.get<PendingEdits>(keyOf(localId))) ?? NO_EDITS;

/**
 * Adds the difference between the two states to the contact's pending edits. A list that `after` lacks is
 * unchanged.
 */
const notePendingEdits = (localId: string, before: Entries, after: Entries): Promise<void> =>
  mutex.run(async () => {
    const noted = await readPendingEdits(localId);
    const values = valuesOf(after.customFields ?? []);
    const changed =
      after.customFields === undefined ? [] : changedKeys(valuesOf(before.customFields ?? []), values);
    const edits: PendingEdits = {
      customValues: {
        ...noted.customValues,
        ...Object.fromEntries(changed.map((key) => [key, values[key] ?? ''])),
      },
      tags:
        after.tags === undefined
          ? noted.tags
          : combineTagChanges(noted.tags, diffTags(before.tags ?? [], after.tags ?? [])),
    };
    if (!equal(edits, noted)) await localDatabase.localStorage.set(keyOf(localId), edits);
  });

/** Removes the edits once they are sent. Keeps them and returns false if more were made meanwhile. */
export const settlePendingEdits = (localId: string, sent: PendingEdits): Promise<boolean> =>
  mutex.run(async () => {
    const noted = await readPendingEdits(localId);
    if (!equal(noted, sent)) return false;
    if (noted !== NO_EDITS) await localDatabase.localStorage.remove(keyOf(localId));
    return true;
  });

/** The types of the social accounts that were typed or removed on the phone, by the contact's local id. */
export const readSocialEdits = async (): Promise<Record<string, string[] | undefined>> =>
  (await localDatabase.localStorage.get(SOCIAL_KEY)) ?? {};

const namesOf = (accounts?: readonly SocialAccountEntry[] | null): Record<string, string> =>
  Object.fromEntries((accounts ?? []).map(({ type, name }) => [type, name ?? '']));

async function noteSocialEdits(
  localId: string,
  before: readonly SocialAccountEntry[],
  after?: readonly SocialAccountEntry[] | null,
): Promise<void> {
  const types = after === undefined ? [] : changedKeys(namesOf(before), namesOf(after));
  if (types.length === 0) return;
  await mutex.run(async () => {
    const edits = await readSocialEdits();
    edits[localId] = [...new Set([...(edits[localId] ?? []), ...types])];
    await localDatabase.localStorage.set(SOCIAL_KEY, edits);
  });
}

export const hasNotedLists = ({ customFields, tags, socialAccounts }: ContactEntry): boolean =>
  [customFields, tags, socialAccounts].some((list) => list !== undefined);

/** To be called before a local change of a stored contact is written. */
export async function noteLocalEdits(stored: Contact, entry: ContactEntry): Promise<void> {
  const [customFields, tags, socialAccounts] = await Promise.all([
    stored.customFieldRelations.fetch(),
    stored.tags.fetch(),
    stored.socialAccounts.fetch(),
  ]);
  const { tags: noted } = await readPendingEdits(stored.id);
  // A typed tag has no row until it is uploaded; it exists only in the pending edits.
  const shownTags = applyTagChanges(
    tags.map(({ tagId, name }) => ({ tagId, name })),
    noted,
  );
  await notePendingEdits(stored.id, { customFields, tags: shownTags }, entry);
  await noteSocialEdits(stored.id, socialAccounts, entry.socialAccounts);
}

export async function noteNewContact(localId: string, entry: ContactEntry): Promise<void> {
  await notePendingEdits(localId, {}, entry);
  await noteSocialEdits(localId, [], entry.socialAccounts);
}
