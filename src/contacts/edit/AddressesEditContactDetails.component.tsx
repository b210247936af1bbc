/*
 * Shows the addresses of a contact, one section per kind, and adds or clears them. The parent
 * component matches the three kinds with the form's entries by their field code and fills a gap
 * with an empty address. An edit travels from AddressInput up through onUpdate to setAddress,
 * which replaces the entry of the same field in the form. Countries, provinces and the key for
 * place suggestions come from the store and not from the form.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { FullStoryClasses } from '../../analytics/FullStoryService';
import AddressInput from '../../components/inputs/AddressInput.component';
import { translate } from '../../i18n/translate';
import { LocaleActions } from '../../locales/LocaleActions';
import { dispatch } from '../../state/access';
import { useAppSelector } from '../../state/hooks';
import type { AddressEntry } from '../contactEntries';
import { emptyAddress } from './editContactFormState';
import { replaceByCode, type SectionProps } from './formContact';
import { Clearable, FieldAdder, Fields, Section, SectionHeader } from './formParts';

const ADDRESS_KINDS = [
  { field: 'BILLING', title: 'billingAddress' },
  { field: 'SHIPPING', title: 'shippingAddress' },
  { field: 'OTHER', title: 'optionalAddress' },
] as const;

/**
 * Spread into the address that onClear sends, with the field code added. That object holds nothing
 * but these blank texts and the code, so other keys of the old address are not passed on. A new
 * text in the address needs a line here as well to be blanked.
 */
const CLEARED = {
  line1: '',
  line2: '',
  locality: '',
  region: '',
  postalCode: '',
  zipCode: '',
  countryCode: '',
};

interface AddressProps {
  address: AddressEntry;
  title: string;
  isNewContact: boolean;
  onUpdate: (address: AddressEntry) => void;
}

export function ContactDetailsAddressInput({
  value,
  handleOnUpdate,
}: {
  value: AddressEntry;
  handleOnUpdate: AddressProps['onUpdate'];
}) {
  const { countries, provinces } = useAppSelector(({ locales }) => locales);
  const placesKey = useAppSelector(({ session }) => session.googleApiInfo?.placesApiKey);
  const { field, countryCode } = value;

  // The flow skips the countries whose provinces it has.
  useEffect(() => {
    // Runs on mount and whenever the country changes. An address without a country, such as a
    // cleared one, asks for nothing.
    if (countryCode) dispatch(LocaleActions.listProvinces(countryCode));
  }, [countryCode]);

  // The field comes after the spread of the change, so the code read from the value wins over one
  // in the change. setAddress finds the entry to replace by this code, and an update without it
  // would match no kind.
  return (
    <AddressInput
      {...value}
      countries={countries}
      fsClass={FullStoryClasses.MASK}
      onChange={(change) => handleOnUpdate({ ...change, field })}
      placesAutoCompleteKey={placesKey}
      provinces={provinces}
    />
  );
}

export const ContactDetailsAddress = ({ address, title, isNewContact, onUpdate }: AddressProps) => (
  <Section>
    <Clearable
      isNewContact={isNewContact}
      label={title}
      onClear={() => onUpdate({ ...CLEARED, field: address.field })}
    >
      <View style={styles.header}>
        <SectionHeader title={title} />
      </View>
    </Clearable>
    <Fields>
      <ContactDetailsAddressInput handleOnUpdate={onUpdate} value={address} />
    </Fields>
  </Section>
);

/** The billing address always, the other two once the contact has them. */
export default function AddressesEditContactDetails({
  formContact,
  setFormContact,
  isNewContact,
}: SectionProps) {
  const setAddress = (address: AddressEntry) => setFormContact(replaceByCode('addresses', 'field', address));
  // Billing is present even without a stored entry and then shows an empty address. That address
  // is made for rendering alone: the form gets an entry when the user edits or clears it. Shipping
  // and other need a stored entry to show, which is what add creates.
  const kinds = ADDRESS_KINDS.map(({ field, title }) => {
    const address = formContact.addresses.find((entry) => entry.field === field);
    return {
      label: translate(title),
      address: address ?? emptyAddress(field),
      isPresent: Boolean(address) || field === 'BILLING',
      add: () => setAddress(emptyAddress(field)),
    };
  });

  return (
    <>
      {kinds
        .filter(({ isPresent }) => isPresent)
        .map(({ address, label }) => (
          <ContactDetailsAddress
            address={address}
            isNewContact={isNewContact}
            key={address.field}
            onUpdate={setAddress}
            title={label}
          />
        ))}
      <FieldAdder fields={kinds} label={translate('addAddress')} />
    </>
  );
}

const styles = StyleSheet.create({ header: { flexGrow: 1, justifyContent: 'center' } });
