import { Q } from '@nozbe/watermelondb';
import { of, switchMap, type Observable } from 'rxjs';
import localDatabase from '../database/localDatabase';
import type { Contact } from '../database/models/Contact';
import { getCollection } from '../database/recordHelpers';
import { selectRows } from '../database/selectRows';
import { SyncStatus } from '../database/syncStatus';
import { CONTACT_TABLE_NAME } from '../database/tables/Contact';
import { PHONE_NUMBER_TABLE_NAME } from '../database/tables/PhoneNumber';
import type { TransactionalNumber } from '../formatting/transactionalNumber';
import { groupBy } from '../utils/groupBy';

type Options = {
  /** Also finds a contact that waits for its deletion, if nobody else has the number. */
  orDeleted?: boolean;
};

const isDeleted = ({ offlineSyncStatus }: Contact): boolean => offlineSyncStatus === SyncStatus.DELETED;

/** Of several contacts with one number, the one that the service has known longest is its owner. */
function pickOwner(contacts: Contact[], { orDeleted = false }: Options): Contact | null {
  const [owner] = contacts
    .filter((contact) => orDeleted || !isDeleted(contact))
    .sort(
      (a, b) =>
        Number(isDeleted(a)) - Number(isDeleted(b)) ||
        (a.contactId ?? Number.MAX_VALUE) - (b.contactId ?? Number.MAX_VALUE) ||
        a.id.localeCompare(b.id),
    );
  return owner ?? null;
}

/** The contacts who own these numbers, read with two queries. */
export async function findNumberOwners(
  numbers: readonly TransactionalNumber[],
  options: Options = {},
): Promise<Map<TransactionalNumber, Contact>> {
  const wanted = [...new Set(numbers)].filter(Boolean);
  if (wanted.length === 0) return new Map();
  const phones = await localDatabase.fetchUncached(
    getCollection(PHONE_NUMBER_TABLE_NAME).query(Q.where('transactionalFormat', Q.oneOf(wanted))),
  );
  // Includes numbers of device contacts, which belong to no account contact.
  const contacts = await localDatabase.fetchUncached(
    getCollection(CONTACT_TABLE_NAME).query(
      Q.where('id', Q.oneOf([...new Set(phones.map(({ _raw }) => _raw.contact_id))])),
    ),
  );
  const byId = new Map(contacts.map((contact) => [contact.id, contact]));
  const rows = groupBy(phones, ({ transactionalFormat }) => transactionalFormat);
  return new Map(
    wanted.flatMap((number) => {
      const holders = rows.get(number)?.flatMap(({ _raw }) => byId.get(_raw.contact_id) ?? []);
      const owner = pickOwner(holders ?? [], options);
      return owner ? [[number, owner] as const] : [];
    }),
  );
}

export async function findNumberOwner(
  number: TransactionalNumber,
  options?: Options,
): Promise<Contact | null> {
  const owner = (await findNumberOwners([number], options)).get(number);
  // A screen may observe this one, so it has to come from the cache.
  return owner ? getCollection(CONTACT_TABLE_NAME).find(owner.id) : null;
}

/** Which of these contacts, by the service's ids, have unsent changes, so that the service may not know their numbers. */
export async function findUnsentContacts(contactIds: readonly number[]): Promise<Set<number>> {
  if (contactIds.length === 0) return new Set();
  const rows = await selectRows<{ contactId: number }>(
    CONTACT_TABLE_NAME,
    `select "contactId" from "${CONTACT_TABLE_NAME}" where "offlineSyncStatus" in (?, ?)
      and "contactId" in (select "value" from json_each(?))`,
    [SyncStatus.UPDATED, SyncStatus.DELETED, JSON.stringify(contactIds)],
  );
  return new Set(rows.map(({ contactId }) => contactId));
}

/** The owner of one number, again at each change. */
export const observeNumberOwner = (
  number?: TransactionalNumber | null,
  options: Options = {},
): Observable<Contact | null> =>
  number
    ? getCollection(CONTACT_TABLE_NAME)
        .query(Q.on(PHONE_NUMBER_TABLE_NAME, 'transactionalFormat', number))
        .observeWithColumns(['contactId', 'offlineSyncStatus'])
        .pipe(switchMap((contacts) => pickOwner(contacts, options)?.observe() ?? of(null)))
    : of(null);
