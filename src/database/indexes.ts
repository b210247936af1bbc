/**
 * Indexes beside those of the schema. They change neither tables nor version, so they are created at every opening
 * if missing. Without them, each start would read all of a large account's contacts several times.
 */
export const EXTRA_INDEXES = [
  // The list's orders: its first rows are read without sorting the table.
  `"Contacts_by_name" on "Contacts" ("sortingName")`,
  `"Contacts_by_date" on "Contacts" ("dateCreated" is not null, "dateCreated" desc)`,
  // The pickers' order, with every column that their search tests.
  `"Contacts_for_pickers" on "Contacts" ("phoneNumberCount" < 1, "sortingName", "phoneNumberCount", "offlineSyncStatus", "_status", "id")`,
  // Finds a page's contacts, and has all that counting contacts and listing their ids need.
  `"Contacts_by_service_id" on "Contacts" ("contactId", "offlineSyncStatus", "_status")`,
  `"Contacts_unsynced" on "Contacts" ("offlineSyncStatus") where "offlineSyncStatus" is not 'SYNCED'`,
  // Every conversation and call looks up its contact by number, again after each change of the contacts.
  `"PhoneNumbers_by_number" on "PhoneNumbers" ("transactionalFormat", "contact_id")`,
  `"ContactTags_by_contact" on "ContactTags" ("contact_id")`,
  `"ContactCompany_by_contact" on "ContactCompany" ("contact_id")`,
]
  .map((index) => `create index if not exists ${index};`)
  .join('');
