import { selectRows } from '../../database/selectRows';
import { SyncStatus } from '../../database/syncStatus';
import { CONTACT_TABLE_NAME } from '../../database/tables/Contact';
import { NATIVE_CONTACT_TABLE_NAME } from '../../database/tables/NativeContact';
import type { ContactListSortBy } from '../contactTypeUtils';
import { FULL_NAME, patternOf, searchByWords } from '../nameSearch';

/** Which contacts the list shows, and in what order. */
export interface ContactsView {
  contactFilters: readonly string[] | null;
  contactQuery: string;
  sortByField: ContactListSortBy;
}

/** A contact's position in the list; its data is loaded when it scrolls into view. */
export interface ContactKey {
  id: string;
  /** "A" to "Z", or "#" for any other first character. */
  section: string;
}

/** What a row of the list shows of a contact. */
export interface ListedContact {
  id: string;
  contactId: number | null;
  contactType: string | null;
  givenName: string | null;
  middleName: string | null;
  familyName: string | null;
  cache_companyName: string | null;
  cache_emailAddress: string | null;
  cache_phoneNumber: string | null;
  cache_tags: string | null;
}

/** A contact of the phone's own address book. */
export type ListedDeviceContact = Pick<
  ListedContact,
  'id' | 'givenName' | 'middleName' | 'familyName' | 'cache_emailAddress' | 'cache_phoneNumber'
>;

export type ContactName = Omit<ListedDeviceContact, 'cache_phoneNumber'>;

const IS_LISTED = `"_status" is not 'deleted' and "offlineSyncStatus" is not '${SyncStatus.DELETED}'`;
// A contact whose list became empty keeps the last address and number in its row.
const EMAIL = `case when "emailAddressCount" is not 0 then "cache_emailAddress" end`;
const PHONE = `case when "phoneNumberCount" is not 0 then "cache_phoneNumber" end`;
const TAGS = `json_each(case when json_valid("cache_tags") then "cache_tags" end)`;
const TAG_MATCHES = ['name', 'description', 'categoryName', 'categoryDescription']
  .map((field) => `lower("tag"."value" ->> '${field}') glob ?2`)
  .join(' or ');

const FIRST_SIGN = `upper(substr("sortingName", 1, 1))`;
const SECTION = `case when ${FIRST_SIGN} between 'A' and 'Z' then ${FIRST_SIGN} else '#' end`;

// The row id keeps the order of contacts with the same name stable.
const ORDERS: Record<ContactListSortBy, string> = {
  NAME_A_TO_Z: `"sortingName", rowid`,
  NAME_Z_TO_A: `"sortingName" desc, rowid desc`,
  DATE_CREATED: `"dateCreated" is not null, "dateCreated" desc, rowid`,
};

/**
 * The keys of the view's first contacts as one JSON string, which is much faster to transfer and to compare than
 * thousands of rows.
 */
export async function readContactKeys(view: ContactsView, limit: number): Promise<string> {
  const { contactFilters, contactQuery, sortByField } = view;
  const words = searchByWords(contactQuery, 4);
  // SQLite preserves the subquery's order for order-sensitive aggregate functions.
  const [{ keys }] = await selectRows<{ keys: string }>(
    CONTACT_TABLE_NAME,
    `select json_group_array("section" || "id") as "keys" from (
       select "id", ${SECTION} as "section" from "${CONTACT_TABLE_NAME}"
       where ${IS_LISTED}
         and (?1 is null or "contactType" in (select "value" from json_each(?1)))
         and (?2 is null or lower(${FULL_NAME}) glob ?2 or ${words.condition} or lower("cache_companyName") glob ?2 or lower(${EMAIL}) glob ?2
           or (lower("cache_tags") glob ?3 and exists (select 1 from ${TAGS} as "tag" where ${TAG_MATCHES})))
       order by ${ORDERS[sortByField]} limit ${limit})`,
    [
      contactFilters?.length ? JSON.stringify(contactFilters) : null,
      contactQuery ? patternOf(contactQuery) : null,
      // Tags are parsed only where their JSON text contains the query, escaped as it is there.
      patternOf(JSON.stringify(contactQuery).slice(1, -1)),
      ...words.patterns,
    ],
  );
  return keys;
}

export const parseContactKeys = (keys: string): ContactKey[] =>
  (JSON.parse(keys) as string[]).map((key) => ({ section: key[0], id: key.slice(1) }));

export const readContacts = (ids: string[]): Promise<ListedContact[]> =>
  selectRows(
    CONTACT_TABLE_NAME,
    `select "id", "contactId", "contactType", "givenName", "middleName", "familyName", "cache_companyName",
       "cache_tags", ${EMAIL} as "cache_emailAddress", ${PHONE} as "cache_phoneNumber"
     from "${CONTACT_TABLE_NAME}" where "id" in (select value from json_each(?))`,
    [JSON.stringify(ids)],
  );

export const readContactNames = (): Promise<ContactName[]> =>
  selectRows(
    CONTACT_TABLE_NAME,
    `select "id", "givenName", "middleName", "familyName", ${EMAIL} as "cache_emailAddress"
     from "${CONTACT_TABLE_NAME}" where ${IS_LISTED}`,
    [],
  );

/** The phone's contacts that a search finds by name. They have no date, so the date order sorts them by name. */
export function readDeviceContacts({
  contactQuery,
  sortByField,
}: ContactsView): Promise<ListedDeviceContact[]> {
  const words = searchByWords(contactQuery, 2);
  return selectRows(
    NATIVE_CONTACT_TABLE_NAME,
    `select "id", "givenName", "middleName", "familyName",
       (select "email" from "EmailAddresses" where "contact_id" = "device"."id" order by "field" limit 1) as "cache_emailAddress",
       (select "number" from "PhoneNumbers" where "contact_id" = "device"."id" order by "field" limit 1) as "cache_phoneNumber"
     from "${NATIVE_CONTACT_TABLE_NAME}" as "device"
     where "_status" is not 'deleted' and (lower(${FULL_NAME}) glob ?1 or ${words.condition})
     order by ${ORDERS[sortByField === 'NAME_Z_TO_A' ? sortByField : 'NAME_A_TO_Z']}`,
    [patternOf(contactQuery), ...words.patterns],
  );
}
