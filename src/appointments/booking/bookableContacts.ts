import { stringMatchesContact } from '../../contacts/contactMatching';
import { getParsedPhoneNumbers } from '../../contacts/contactSlots';
import { selectRows } from '../../database/selectRows';
import { SyncStatus } from '../../database/syncStatus';
import { CONTACT_TABLE_NAME } from '../../database/tables/Contact';

/** What the contact step shows and searches of a contact. */
export interface BookableContact {
  id: string;
  givenName: string | null;
  middleName: string | null;
  familyName: string | null;
  cache_companyName: string | null;
  cache_emailAddress: string | null;
  cache_phoneNumbers: string | null;
  phoneNumberCount: number | null;
}

// A contact who has lost the last e-mail address keeps it in the cache column.
const SQL = `
  select "id", "givenName", "middleName", "familyName", "cache_companyName", "cache_phoneNumbers", "phoneNumberCount",
    case when "emailAddressCount" is not 0 then nullif("cache_emailAddress", '') end as "cache_emailAddress"
  from "${CONTACT_TABLE_NAME}"
  where "_status" is not 'deleted' and "offlineSyncStatus" is not '${SyncStatus.DELETED}'
  order by rowid`;

const preferContactWithEmail = (a: BookableContact, b: BookableContact): number =>
  Number(!a.cache_emailAddress) - Number(!b.cache_emailAddress);

/** All contacts as plain rows, since there may be fifty thousand. Those with an e-mail address come first. */
export async function readBookableContacts(): Promise<BookableContact[]> {
  const rows = await selectRows<BookableContact>(CONTACT_TABLE_NAME, SQL);
  return rows.sort(preferContactWithEmail);
}

export function filterContacts(contacts: BookableContact[], query: string): BookableContact[] {
  if (!query) return contacts;
  return contacts.filter((contact) => {
    const {
      givenName,
      middleName,
      familyName,
      cache_companyName: companyName,
      cache_emailAddress: email,
    } = contact;
    const phoneNumbers = getParsedPhoneNumbers(contact);
    return stringMatchesContact(
      {
        givenName,
        middleName,
        familyName,
        company: { companyName },
        emailAddresses: [{ email }],
        phoneNumbers,
      },
      query,
    );
  });
}
