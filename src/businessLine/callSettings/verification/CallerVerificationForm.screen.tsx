/*
 * Draws the caller verification form from the values it is given and keeps no state of its own. An
 * edit goes up through onChange as a partial change, and the new values come back as props, from
 * which the errors and the selected options are worked out again on each render. Small builders
 * make the shared props of the text and select fields, so that value, change handler and tracking
 * id stay tied to one field name. The registration number is the exception with its own
 * formatting: it is stored as digits and shown with dashes.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { AnalyticsEvents, type AnalyticsLabel } from '../../../analytics/AnalyticsEvents';
import { FullStoryClasses } from '../../../analytics/FullStoryService';
import Divider from '../../../components/Divider.component';
import Form from '../../../components/Form.component';
import AddressInput from '../../../components/inputs/AddressInput.component';
import Input from '../../../components/inputs/Input.component';
import PhoneField from '../../../components/inputs/PhoneField.component';
import Select from '../../../components/inputs/Select.component';
import type { SelectOption } from '../../../components/inputs/SelectOption';
import { Column } from '../../../components/RowOrColumn.component';
import { ContactDetailsUrlInput } from '../../../contacts/edit/ContactDetailsUrlInput.component';
import { stripNonNumeric } from '../../../formatting/transactionalNumber';
import type { TextKey } from '../../../i18n/textKeys';
import { translate } from '../../../i18n/translate';
import { colors, spacing } from '../../../theme/DesignSystem';
import { Typography } from '../../../theme/Typography';
import { InfoBox } from '../../InfoBox.component';
import {
  formatRegistrationNumber,
  getRegistrationNumberLength,
  getRegistrationNumberPlaceholder,
} from './registrationNumber';
import { getErrors, type VerificationValues } from './verificationForm';
import {
  getBusinessIndustryOptions,
  getBusinessTypeOptions,
  getRegistrationIdenfierOptions,
} from './verificationOptions';

/**
 * Without a type annotation the constant keeps its literal type, so a key built from it can be
 * checked against TextKey.
 */
const TEXTS = 'callerVerificationSettings';

/**
 * The parent owns the values. A field shows an edit only after the parent has merged the change
 * and rendered again.
 */
interface Props {
  values: VerificationValues;
  /**
   * Takes the edited fields alone; fields left out must keep their values.
   */
  onChange: (change: Partial<VerificationValues>) => void;
  /**
   * Turns the subtitle under the first heading into an error text. The container sets it for a
   * rejected request as well as for a draft.
   */
  isDraft: boolean;
  addressOptions: Pick<
    ComponentProps<typeof AddressInput>,
    'countries' | 'provinces' | 'placesAutoCompleteKey'
  >;
}

/** Every field is masked in session recordings. */
const tagged = (name: AnalyticsLabel) => ({
  fsClass: FullStoryClasses.MASK,
  trackId: `${AnalyticsEvents.CALLER_VERIFICATION}-${AnalyticsEvents[name]}`,
});

/**
 * The header role lets screen readers announce the text as a heading and move between headings.
 */
const Heading = ({ text }: { text: TextKey }) => (
  <Column margin="s3 0 s0 0">
    <Typography.header4 accessibilityRole="header" strong>
      {translate(text)}
    </Typography.header4>
  </Column>
);

export function CallerVerificationFormScreen({ values, onChange, isDraft, addressOptions }: Props) {
  const { identifier } = values;
  // Covers the values as they are now, not just the fields already touched. With an identifier
  // chosen and no digits typed, the number field has its error at once.
  const errors = getErrors(values);

  // Builds the props of a plain text field. The union of names limits it to values that are
  // required strings, so the input stays controlled.
  const textField = (
    field: 'businessName' | 'firstName' | 'lastName' | 'email',
    title: TextKey,
    name: AnalyticsLabel,
  ) => ({
    ...tagged(name),
    title: translate(title),
    value: values[field],
    // The computed key makes a change of one field: typing in the email field yields { email: text
    // }.
    onChangeText: (text: string) => onChange({ [field]: text }),
    trim: true,
  });
  // Builds the props of a select. The values hold the option's value alone, so the whole option is
  // looked up again for display; without a match nothing is selected.
  const selectField = (
    field: 'businessType' | 'industry' | 'identifier',
    label: TextKey,
    name: AnalyticsLabel,
    options: SelectOption[],
  ) => ({
    ...tagged(name),
    label: translate(label),
    options,
    selected: options.find(({ value }) => value === values[field]),
    // Without an option the field becomes undefined, which canSubmit counts as missing. Choosing
    // another identifier leaves the typed digits in place: 12-3456789 as an EIN becomes
    // 12-345-6789 as a DUNS.
    onSelect: (option?: SelectOption) => onChange({ [field]: option?.value }),
  });

  // The number input appears once an identifier is chosen, because its length, placeholder and
  // grouping depend on it. Its text makes a round trip: with 12 stored, typing 3 gives 123, which
  // is stored as digits and shown as 12-3. Deleting the 3 leaves 12-, which is stored as 12 and
  // shown without the dash, so the dash can't block deleting. An address edit replaces the whole
  // address object, unlike the other fields.
  return (
    <Form>
      <Divider />
      <Column padding="0 s3 s3 s3">
        <Heading text={`${TEXTS}.businessDetails`} />
        <Typography.body2 style={styles.subtitle} type={isDraft ? 'error' : 'subtle'}>
          {translate(`${TEXTS}.formSubtitle`)}
        </Typography.body2>
        <Input {...textField('businessName', 'businessName', 'SIGNUP_NAME')} />
        <Select {...selectField('businessType', 'businessType', 'BUSINESS_TYPE', getBusinessTypeOptions())} />
        <Select
          {...selectField('industry', `${TEXTS}.industry`, 'BUSINESS_INDUSTRY', getBusinessIndustryOptions())}
        />
        <Select
          {...selectField(
            'identifier',
            `${TEXTS}.registrationIdentifier`,
            'BUSINESS_IDENTIFIER',
            getRegistrationIdenfierOptions(),
          )}
        />
        {identifier && (
          <Input
            {...tagged('REGISTERED_NUMBER')}
            error={errors.registrationNumber}
            keyboardType="number-pad"
            maxLength={getRegistrationNumberLength(identifier)}
            onChangeText={(text) => onChange({ registrationNumber: stripNonNumeric(text) })}
            placeholder={getRegistrationNumberPlaceholder(identifier)}
            title={translate(`${TEXTS}.registrationNumber`)}
            value={formatRegistrationNumber(values.registrationNumber, identifier)}
          />
        )}
        <ContactDetailsUrlInput
          {...tagged('URL')}
          handleOnUpdate={(website) => onChange({ website })}
          isNewContact
          label={translate('website')}
          value={values.website}
        />
        <Heading text={`${TEXTS}.businessAddress`} />
        <AddressInput
          {...addressOptions}
          {...values.address}
          fsClass={FullStoryClasses.MASK}
          isISO2
          onChange={(address) => onChange({ address })}
        />
      </Column>
      <Divider />
      <Column padding="0 s3 s3 s3" style={styles.contact}>
        <Heading text={`${TEXTS}.contactInformation`} />
        <Typography.body2 style={styles.subtitle} type="subtle">
          {translate(`${TEXTS}.contactInformationSubtitle`)}
        </Typography.body2>
        <Input {...textField('firstName', 'firstName', 'FIRST_NAME')} />
        <Input {...textField('lastName', 'lastName', 'LAST_NAME')} />
        <Input
          {...textField('email', 'email.email', 'EMAIL')}
          autoCapitalize="none"
          error={errors.email}
          keyboardType="email-address"
        />
        <PhoneField
          error={errors.phoneNumber}
          onChangeText={(phoneNumber) => onChange({ phoneNumber })}
          title={translate('phone')}
          // Existing reports know the field by this id, brace included.
          trackId={`${tagged('PHONE').trackId}}`}
          value={values.phoneNumber}
        />
        <InfoBox>
          <Typography.body2 type="subtle">{translate(`${TEXTS}.formFooter`)}</Typography.body2>
        </InfoBox>
      </Column>
    </Form>
  );
}

/**
 * Created once at module level, so the style objects stay the same between renders.
 */
const styles = StyleSheet.create({
  subtitle: { marginBottom: spacing.s1 },
  contact: { backgroundColor: colors.colorGray10 },
});
