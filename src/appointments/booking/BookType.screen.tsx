/*
 * Lists the appointment types as radio rows and opens a location field under the selected one.
 * What a type asks for comes from getLocationType, which determines both the row's description and
 * the kind of field. The text lives in choice, and each press or edit is sent as an event, so the
 * rows and fields keep nothing themselves.
 */
import { StyleSheet, View } from 'react-native';
import Divider from '../../components/Divider.component';
import Icon from '../../components/Icon.component';
import type { AddressChange } from '../../components/inputs/addressFields';
import AddressInput from '../../components/inputs/AddressInput.component';
import Input from '../../components/inputs/Input.component';
import PhoneField from '../../components/inputs/PhoneField.component';
import Page from '../../components/Page.component';
import Pressable from '../../components/Pressable.component';
import type { AppointmentType } from '../../database/models/AppointmentType';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { getLocationType } from '../locationTypes';
import type { TypeChoice, TypeEvent } from './typeChoice';

interface Props {
  appointmentTypes: AppointmentType[];
  choice: TypeChoice;
  /**
   * Only the address field uses it.
   */
  placesAutoCompleteKey?: string | null;
  send: (event: TypeEvent) => void;
}

/**
 * The business name counts only together with a street line: both give the translated pair, a line
 * alone gives that line, and a name alone gives an empty string.
 */
const formatAddress = ({ name, line1 }: AddressChange): string =>
  name && line1 ? translate('addressWithBusiness', { name, address: line1 }) : (line1 ?? '');

function LocationInput({ choice, placesAutoCompleteKey, send }: Props) {
  // Sent by the icon and by the keyboard's submit key, so both check the text in the same way.
  const validate = () => send({ kind: 'validate' });
  // Shared by the phone and link fields. The address field takes none of it, since it reports a
  // whole address and not typed text.
  const field = {
    error: choice.hasError ? translate('appointments.locationInvalid') : undefined,
    iconAction: validate,
    iconColor: choice.isComplete ? colors.colorGreenOrva : colors.colorLink,
    iconLabel: translate('confirm'),
    iconSize: 20,
    isErrorHidden: true,
    isIconLeading: true,
    onChangeText: (text: string) => send({ kind: 'typed', text }),
    onSubmitEditing: validate,
  };
  switch (getLocationType(choice.type).input?.kind) {
    case 'address':
      return (
        <AddressInput
          isOneLine
          line1={choice.location}
          onChange={(address) => send({ kind: 'addressChosen', text: formatAddress(address) })}
          placeholder={translate('appointments.locationFieldPlaceholder')}
          placesAutoCompleteKey={placesAutoCompleteKey}
          shouldHideFloatingLabel
          shouldShowIcon
          shouldUseAddressString
        />
      );
    case 'phone':
      return (
        <PhoneField
          {...field}
          autoComplete="tel"
          iconName="phone_filled"
          placeholder={translate('appointments.phoneFieldPlaceholder')}
          value={choice.location}
        />
      );
    // Capitals or corrections added by the keyboard would change the link, so both are off.
    case 'link':
      return (
        <Input
          {...field}
          autoCapitalize="none"
          autoCorrect={false}
          iconName="desktop-filled"
          maxLength={null}
          placeholder={translate('appointments.urlFieldPlaceholder')}
          value={choice.location}
        />
      );
    // Types that ask for nothing get no field, although LocationInput is rendered for them when
    // selected.
    default:
      return null;
  }
}

function TypeRow({ type, ...props }: Props & { type: AppointmentType }) {
  const { describeBooking, input } = getLocationType(type);
  // Compared by id, so the row stays selected when the types are read again as new objects.
  const isSelected = props.choice.type?.id === type.id;
  // A type that asks for a location shows the requirement, in italics; the others describe their
  // own location, if they have a description at all.
  const description = input ? translate(input.requirement) : describeBooking?.(type.location ?? '');
  // The field exists only under the selected row. Choosing another type unmounts it, which loses
  // no text because the value is in choice.
  return (
    <>
      <Pressable
        accessibilityRole="radio"
        aria-checked={isSelected}
        onPress={() => props.send({ kind: 'rowPressed', type })}
        style={styles.row}
        type="highlight"
      >
        <Icon color={isSelected ? colors.colorLink : colors.colorGray40} name="checkmark" size={32} />
        <View style={styles.texts}>
          <Typography.body1>{type.title}</Typography.body1>
          {description && <Typography.caption italic={Boolean(input)}>{description}</Typography.caption>}
        </View>
      </Pressable>
      {isSelected && (
        <View style={styles.input}>
          <LocationInput {...props} />
        </View>
      )}
      <Divider />
    </>
  );
}

export const BookTypeScreen = (props: Props) => (
  <Page isScrollView>
    {props.appointmentTypes.map((type) => (
      <TypeRow {...props} key={type.id} type={type} />
    ))}
  </Page>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.s3, padding: spacing.s3 },
  texts: { flex: 1 },
  input: { width: '90%', alignSelf: 'center' },
});
