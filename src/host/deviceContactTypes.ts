type Text = string | null;

/** A person in the phone's address book. */
export type DeviceContact = {
  /** The address book's own id; a contact that is not in it yet has none. */
  recordID?: string;
  /** The name as the address book shows it, with title and suffix. */
  displayName?: Text;
  givenName?: Text;
  middleName?: Text;
  familyName?: Text;
  company?: Text;
  jobTitle?: Text;
  emailAddresses?: { label?: string; email?: string }[];
  phoneNumbers?: { label?: string; number?: string }[];
  postalAddresses?: {
    label?: string;
    street?: string;
    city?: string;
    region?: string;
    country?: string;
    postCode?: string;
  }[];
  note?: Text;
  hasThumbnail?: boolean;
  /** A picture on the device or in the web. */
  thumbnailPath?: Text;
};

const SHORTEST_COMPARED = 7;
const digitsOf = (number = '') => number.replace(/\D/g, '');

/** Two numbers match if the longer ends with the shorter, which may lack the country code. */
function isSameNumber(one: string, other: string): boolean {
  const [shorter, longer] = one.length < other.length ? [one, other] : [other, one];
  return shorter === longer || (shorter.length >= SHORTEST_COMPARED && longer.endsWith(shorter));
}

export function contactsWithNumber(contacts: DeviceContact[], number: string): DeviceContact[] {
  const wanted = digitsOf(number);
  if (!wanted) return [];
  return contacts.filter(({ phoneNumbers }) =>
    phoneNumbers?.some((entry) => isSameNumber(digitsOf(entry.number), wanted)),
  );
}
