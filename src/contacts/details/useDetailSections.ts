/*
 * Gathers a contact's related rows and turns them into the titled sections of the details page.
 * Hooks read the related tables, the getters of contactDetailRows turn the results into rows, and
 * the returned array fixes the order on the screen. The hooks run unconditionally, before any
 * section is built, so their order stays the same on each render.
 */
import type { Contact } from '../../database/models/Contact';
import { useRows, useTableRows } from '../../database/useRows';
import type { TextKey } from '../../i18n/translate';
import {
  getAdditionalInfo,
  getAddress,
  getCustomFields,
  getGeneralDetails,
  getPhoneAndEmail,
  type ContactDetailRow,
} from '../contactDetailRows';
import { buildCustomFields } from '../customFields/CustomFields';

interface DetailSection {
  title: TextKey;
  rows: ContactDetailRow[];
  sectionType?: 'address';
}

const ADDRESSES: [TextKey, string][] = [
  ['billingAddress', 'BILLING'],
  ['shippingAddress', 'SHIPPING'],
  ['optionalAddress', 'OTHER'],
];

/** The contact's sections that have at least one row, kept current. */
export function useDetailSections(record: Contact): DetailSection[] {
  const users = useTableRows('Users');
  // A plain copy of the raw record with its user added; user is undefined when no userId matches.
  const contact = { ...record._raw, user: users.find(({ userId }) => userId === record.userId) };
  const addresses = useRows(record.addresses);
  const general = { contact, companies: useRows(record.companies), tags: useRows(record.tags) };
  const phoneAndEmail = {
    contact,
    phoneNumbers: useRows(record.phoneNumbers),
    faxNumbers: useRows(record.faxNumbers),
    emailAddresses: useRows(record.emailAddresses),
  };
  const customFields = buildCustomFields(useRows(record.customFieldRelations), useTableRows('CustomFields'));
  const socialAccounts = useRows(record.socialAccounts);

  // Gives an array of one section or none, so that the results can be spread. A getter has to
  // return null to leave its section out: an empty array would still produce a title.
  const section = (title: TextKey, rows: ContactDetailRow[] | null, sectionType?: 'address') =>
    rows ? [{ title, rows, sectionType }] : [];
  return [
    ...section('general', getGeneralDetails(general)),
    ...section('phoneEmail', getPhoneAndEmail(phoneAndEmail)),
    ...ADDRESSES.flatMap(([title, type]) => section(title, getAddress({ type, addresses }), 'address')),
    ...section('customFields', getCustomFields({ customFields, users })),
    ...section('additionalInfo', getAdditionalInfo({ contact, socialAccounts })),
  ];
}
