/*
 * Searches the stored contacts and the copy of the phone's address book for a picker. Both reads
 * build their condition with searchFor, which combines name, words and number with a condition of
 * the table's own, and run it through readMatches. That limits the matches first and then attaches
 * numbers and e-mail addresses as JSON, parsed into lists before they are returned. For the
 * address book the matches are also counted without the limit.
 */
import { ENTRY_NAME as BUSINESS_LINE_ENTRY } from '../../businessLine/OBLContacts';
import type { IconName } from '../../components/iconGlyphMap';
import type { TableName } from '../../database/recordTypes';
import { selectRows } from '../../database/selectRows';
import { SyncStatus } from '../../database/syncStatus';
import type { EmailAddressEntry, PhoneEntry } from '../contactEntries';
import { normalizeForeignNumber } from '../../formatting/phoneNumbers';
import { searchByWords } from '../nameSearch';

/** A contact as a picker shows it and hands it on. The rows for a typed number or address have the `contactId` -1. */
export interface PickedContact {
  id?: string | number;
  contactId?: number | null;
  givenName?: string | null;
  middleName?: string | null;
  familyName?: string | null;
  avatarIcon?: IconName;
  cache_emailAddress?: string | null;
  phoneNumbers?: PhoneEntry[] | null;
  emailAddresses?: EmailAddressEntry[] | null;
}

export interface PickerSearch {
  query: string;
  /** Beginnings of contact types; none means all. */
  filterTypes?: readonly string[];
  /** The list reads more as it is scrolled. */
  limit: number;
}

/**
 * SQLite returns the two lists as JSON text, so they are strings until readMatches parses them.
 */
type StoredRow = Omit<PickedContact, 'phoneNumbers' | 'emailAddresses'> & {
  phoneNumbers: string;
  emailAddresses: string;
};

/**
 * Makes typed wildcards literal: "50%" becomes "50\%". It works only together with the escape
 * clause of the like that uses it.
 */
const escapeLike = (text: string) => text.replace(/[\\%_]/g, '\\$&');

interface Search {
  condition: string;
  /**
   * The order is fixed by the placeholders: ?1 is the name, ?2 the number, ?3 the table's own
   * value, and the word patterns follow.
   */
  values: (string | null)[];
}

/** The table's own condition takes its value from ?3. */
function searchFor(query: string, ownCondition: string, ownValue: string | null): Search {
  // Compared with sortingName, without spaces and in lower case: "Ann Lee" searches for
  // "%annlee%". An empty query gives "%%", which matches every name.
  const name = escapeLike(query.replaceAll(' ', '').toLowerCase());
  // Numbers are stored without punctuation, and behind a calling code without the zero of "0170 …".
  const number = escapeLike(
    normalizeForeignNumber(query)
      .replace(/[\s()+.-]/g, '')
      .replace(/^0(?=[1-9])/, ''),
  );
  // The 4 is the first placeholder left for the words; another fixed value before them would have
  // to raise it.
  const words = searchByWords(query, 4);
  // Without a digit ?2 is null, which switches the number search off. Otherwise a query of letters
  // could leave "%%" and match any stored number. The ifnull lets contacts without a sorting name
  // match an empty query.
  return {
    condition: `${ownCondition} and "_status" is not 'deleted' and "phoneNumberCount" is not null
      and (ifnull("sortingName", '') like ?1 escape '\\' or ${words.condition} or (?2 is not null
        and "id" in (select "contact_id" from "PhoneNumbers" where "transactionalFormat" like ?2 escape '\\')))`,
    values: [`%${name}%`, /\d/.test(number) ? `%${number}%` : null, ownValue, ...words.patterns],
  };
}

/**
 * ?3 is a JSON list of beginnings, or null for no restriction. With ["ab"] a type "abc" passes and
 * "cab" doesn't.
 */
const OWN = `"offlineSyncStatus" is not '${SyncStatus.DELETED}'
  and (?3 is null or exists (select 1 from json_each(?3) where "contactType" like "value" || '%'))`;

/**
 * Leaves out a contact only if it has a number and its given name matches ?3. A missing given name
 * counts as empty, since a comparison with null would drop the row.
 */
const DEVICE = `("phoneNumberCount" < 1 or ifnull("givenName", '') not like ?3)`;

/**
 * Blank values are skipped and the rest keep the order of their rows. A contact without entries
 * gets an empty list, not null, so parsing works. The name "found" must match the alias in
 * readMatches.
 */
const entriesOf = (table: string, valueColumn: string, members: string) =>
  `(select json_group_array(json_object(${members})) from (select * from "${table}"
    where "contact_id" = "found"."id" and trim("${valueColumn}") <> '' order by rowid))`;

/** Those with numbers first. Only the rows within the limit get their numbers and addresses. */
async function readMatches(
  table: TableName,
  columns: string,
  { condition, values }: Search,
  limit: number,
): Promise<PickedContact[]> {
  // The comparison in the order gives 0 for contacts with numbers and 1 for those without, which
  // puts the former first even before the limit cuts.
  const rows = await selectRows<StoredRow>(
    table,
    `select *,
       ${entriesOf('PhoneNumbers', 'number', `'number', "number", 'type', "type", 'field', "field"`)} as "phoneNumbers",
       ${entriesOf('EmailAddresses', 'email', `'email', "email", 'field', "field"`)} as "emailAddresses"
     from (select "id", "givenName", "middleName", "familyName", ${columns} from "${table}"
       where ${condition} order by "phoneNumberCount" < 1, "sortingName" limit ${limit}) as "found"`,
    values,
  );
  return rows.map((row) => ({
    ...row,
    phoneNumbers: JSON.parse(row.phoneNumbers),
    emailAddresses: JSON.parse(row.emailAddresses),
  }));
}

export function readOwnContacts({ query, filterTypes = [], limit }: PickerSearch): Promise<PickedContact[]> {
  // An empty type would turn into the pattern "%" and let every typed contact through.
  const types = filterTypes.filter(Boolean);
  // No types must become null: an empty JSON list would match no contact at all.
  const search = searchFor(query, OWN, types.length > 0 ? JSON.stringify(types) : null);
  return readMatches('Contacts', '"contactId", "cache_emailAddress"', search, limit);
}

export interface DeviceMatches {
  /**
   * Handed back so that a caller can tell which search the result belongs to.
   */
  query: string;
  contacts: PickedContact[];
  /** Of all matches, also those beyond the limit. */
  count: number;
}

export async function readNativeContacts({ query, limit }: PickerSearch): Promise<DeviceMatches> {
  const search = searchFor(query, DEVICE, BUSINESS_LINE_ENTRY);
  // Both statements share condition and values, so the count fits the list. A count without
  // grouping returns exactly one row, which the destructuring relies on.
  const [contacts, [{ count }]] = await Promise.all([
    readMatches('NativeContacts', '"nativeContactId"', search, limit),
    selectRows<{ count: number }>(
      'NativeContacts',
      `select count(*) as "count" from "NativeContacts" where ${search.condition}`,
      search.values,
    ),
  ]);
  return { query, contacts, count };
}
