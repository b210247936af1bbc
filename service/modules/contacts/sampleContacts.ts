/*
 * Generates the sample contacts, companies and custom-field values that seed an account.
 * makeContacts numbers the contacts in sequence and lets makeContact draw the details of each from
 * the given random source. The values for custom fields depend on the contact id alone. Draws come
 * from one shared source, so adding or reordering them can change what later contacts get.
 */
import { settings } from '../../../src/config/settings.ts';
import type { Schema } from '../../../src/generated/operations.generated.ts';
import type { Random } from '../../sample/random.ts';
import { companyNames, familyNames, givenNames, jobTitles, streets, towns } from '../../sample/words.ts';

export type Contact = Schema['Contact'];

const FIRST_ID = 1001;
const FIRST_COMPANY_ID = 501;
/**
 * Months count from 0, so this is 2 January 2023, 09:00 UTC.
 */
const FIRST_DAY = Date.UTC(2023, 0, 2, 9);
const MINUTE = 60_000;
/**
 * This is 1,051,200 minutes; creation dates are drawn as whole minutes within that span.
 */
const TWO_YEARS_IN_MINUTES = 2 * 365 * 24 * 60;

/**
 * Ids follow the position in the word list, starting at 501, so inserting a name in the middle
 * renumbers the ones after it.
 */
export const companies: { id: number; companyName: string }[] = companyNames.map((companyName, index) => ({
  id: FIRST_COMPANY_ID + index,
  companyName,
}));

/**
 * Contact values are keyed by customFieldId, not by id. The numbers 301 and 304 are repeated in
 * makeCustomValues and must stay in step with this list. Choices are one comma-separated string.
 */
export const customFields: Schema['CustomField'][] = [
  { id: 1, customFieldId: 301, name: 'Favourite cake', type: 'Text' },
  { id: 2, customFieldId: 302, name: 'Allergies', type: 'MultiSelect', values: 'Nuts,Gluten,Dairy,Eggs' },
  { id: 3, customFieldId: 303, name: 'Credit limit', type: 'Currency' },
  { id: 4, customFieldId: 304, name: 'Collects on', type: 'DayOfWeek' },
  { id: 5, customFieldId: 305, name: 'Wedding day', type: 'Date' },
  { id: 6, customFieldId: 306, name: 'Invoices to', type: 'Email' },
  { id: 7, customFieldId: 307, name: 'Busiest month', type: 'Month' },
  { id: 8, customFieldId: 308, name: 'Flour a week (kg)', type: 'NumberDecimal' },
  { id: 9, customFieldId: 309, name: 'Guests', type: 'Number' },
  { id: 10, customFieldId: 310, name: 'Discount', type: 'Percent' },
  { id: 11, customFieldId: 311, name: 'Delivery phone', type: 'Phone' },
  { id: 12, customFieldId: 312, name: 'Pays by', type: 'Radio', values: 'Card,Cash,Invoice' },
  { id: 13, customFieldId: 313, name: 'Usual loaf', type: 'Select', values: 'Sourdough,Rye,Seeded' },
  { id: 14, customFieldId: 314, name: 'Ships to', type: 'State' },
  { id: 15, customFieldId: 315, name: 'Delivery notes', type: 'TextArea' },
  { id: 16, customFieldId: 316, name: 'Baked by', type: 'User' },
  { id: 17, customFieldId: 317, name: 'Menu page', type: 'Website' },
  { id: 18, customFieldId: 318, name: 'Customer since', type: 'Year' },
  { id: 19, customFieldId: 319, name: 'Newsletter', type: 'YesNo' },
];

function phoneNumbers(random: Random, areaCode: string): Schema['PhoneNumber'][] {
  // Padding keeps the length constant: area code 971 and a draw of 7 give +19715550107. With so
  // few endings per area code, contacts can share a number.
  const number = () => `+1${areaCode}55501${String(random.below(100)).padStart(2, '0')}`;
  const numbers = [{ number: number(), field: 'PHONE1', type: 'Mobile' }];
  if (random.percent(30)) numbers.push({ number: number(), field: 'PHONE2', type: 'Work' });
  // This draw decides whether the contact has any numbers at all, after they have been generated.
  return random.percent(92) ? numbers : [];
}

function makeContact(random: Random, id: number): Contact {
  const givenName = random.pick(givenNames);
  const familyName = random.pick(familyNames);
  const company = random.percent(45) ? random.pick(companies) : null;
  const [locality, region, postalCode, areaCode] = random.pick(towns);
  const created = FIRST_DAY + random.below(TWO_YEARS_IN_MINUTES) * MINUTE;
  // Everything but letters is dropped from the name, so 'Miller & Sons' becomes
  // millersons.example. The website uses the same domain.
  const domain = company
    ? `${company.companyName.toLowerCase().replace(/[^a-z]+/g, '')}.example`
    : 'mail.example';
  // Apostrophes and spaces are removed, but the dot between the names stays.
  const address = `${givenName}.${familyName}`.toLowerCase().replace(/[^a-z.]/g, '');
  const owner = 101 + random.below(2);
  // Birthdays combine years from 1960, months 01 to 09 and days 10 to 19, so each combination is a
  // real date. 'Customer' is listed twice to double its weight. Job title and website are null
  // without a company.
  return {
    id,
    givenName,
    familyName,
    middleName: null,
    preferredName: null,
    prefix: null,
    suffix: null,
    spouseName: null,
    birthday: random.percent(15)
      ? `19${60 + random.below(40)}-0${1 + random.below(9)}-1${random.below(10)}`
      : null,
    jobTitle: company ? random.pick(jobTitles) : null,
    company,
    contactType: random.pick(['Lead', 'Customer', 'Customer', 'Other']),
    emailAddresses: random.percent(80) ? [{ email: `${address}@${domain}`, field: 'EMAIL1' }] : [],
    phoneNumbers: phoneNumbers(random, areaCode),
    faxNumbers: [],
    addresses: random.percent(60)
      ? [
          {
            line1: `${1 + random.below(980)} ${random.pick(streets)}`,
            line2: null,
            locality,
            region,
            postalCode,
            zipCode: postalCode,
            countryCode: 'US',
            field: 'BILLING',
          },
        ]
      : [],
    website: company ? `https://${domain}` : null,
    socialAccounts: [],
    userId: owner,
    ownerId: owner,
    dateCreated: new Date(created).toISOString(),
    lastUpdated: new Date(created + random.below(90) * 24 * 60 * MINUTE).toISOString(),
    fromBusinessCardScanner: false,
  };
}

/** Small editions come with a sample contact to try things on; it is the last one. */
export function makeContacts(random: Random, count: number, hasSample = false): Map<number, Contact> {
  const contacts = new Map<number, Contact>();
  // Ids rise without gaps in insertion order, which the page tokens of the contact list depend on.
  for (let id = FIRST_ID; id < FIRST_ID + count; id += 1) contacts.set(id, makeContact(random, id));
  // With 50 contacts this is id 1050. With a count of 0 there is no last contact and the sample is
  // skipped.
  const last = contacts.get(FIRST_ID + count - 1);
  const { givenName, familyName } = settings.sampleContact;
  if (hasSample && last) {
    const emailAddresses = [{ email: 'sample@mail.example', field: 'EMAIL1' }];
    // The contact is changed in place, so the map needs no second write. Its phone numbers,
    // company and other fields remain as drawn.
    Object.assign(last, { givenName, familyName, emailAddresses });
  }
  return contacts;
}

/**
 * The id picks both values. Contact 1005 gets 'Lemon drizzle', as 1005 % 3 is 0, and day '5', as
 * 1005 % 7 is 4 and the days count from 1.
 */
const CAKES = ['Lemon drizzle', 'Carrot', 'Black Forest'];

/** Every fifth contact has a favourite cake and a day for collecting. */
export const makeCustomValues = (contactIds: Iterable<number>): Map<number, Map<number, string>> =>
  new Map(
    [...contactIds]
      .filter((id) => id % 5 === 0)
      .map((id) => [
        id,
        new Map([
          [301, CAKES[id % CAKES.length]],
          [304, String(1 + (id % 7))],
        ]),
      ]),
  );
