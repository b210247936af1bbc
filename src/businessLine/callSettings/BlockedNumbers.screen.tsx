/*
 * Lets the user block a number by typing it and unblock numbers from a list. Both actions go
 * through the prompts of `blockedNumbers`, which ask for confirmation and then start the request.
 * Nothing is passed between the form and the list: the list observes the local table and changes
 * when a request has written to it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { FullStoryClasses } from '../../analytics/FullStoryService';
import Button from '../../components/Button.component';
import Icon from '../../components/Icon.component';
import { PhoneNumberInput } from '../../components/inputs/PhoneInput.component';
import ListItem from '../../components/listItem/ListItem.component';
import Page from '../../components/Page.component';
import Pressable from '../../components/Pressable.component';
import { Row } from '../../components/RowOrColumn.component';
import SectionDivider from '../../components/SectionDivider.component';
import { isValidPhoneNumber } from '../../formatting/callNumbers';
import { formatPhoneNumber } from '../../formatting/phoneNumbers';
import { toWrittenNumber } from '../../formatting/transactionalNumber';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';
import { colors } from '../../theme/palette';
import { Typography } from '../../theme/Typography';
import { useRunOnce } from '../../utils/useRunOnce';
import { promptCreateBlockedNumber, promptDeleteBlockedNumber, useBlockedNumbers } from './blockedNumbers';
import { TextLink } from './settingsParts';

/**
 * Starts as a link and turns into a form when pressed. Both states live here rather than in the
 * form's markup, so they outlast the switch between the two.
 */
function AddBlockedNumber() {
  // Closing the form with the cancel link leaves this text alone, so it is there again when the
  // form is reopened.
  const [typed, setTyped] = useState('');
  const [isOpen, setIsOpen] = useState(false);

  const block = useRunOnce(async () => {
    // Resolves when the user has answered the confirmation, not when the service has responded. A
    // failed request is reported by `blockedNumbers` and doesn't reach this form.
    await promptCreateBlockedNumber(typed, AnalyticsEvents.BLOCKED_NUMBERS_MANAGEMENT);
    // The field is emptied after either answer, while the form stays open for the next entry.
    setTyped('');
    // Another number may follow.
    return false;
  });

  if (!isOpen) {
    return (
      <Row padding="s1 s4">
        <TextLink onPress={() => setIsOpen(true)} text={translate('blockedNumbersScreen.addBlockedNumber')} />
      </Row>
    );
  }
  return (
    <View style={styles.form}>
      <PhoneNumberInput
        autoFocus
        maxLength={17}
        onChangeText={setTyped}
        title={translate('blockedNumbersScreen.phoneNumber')}
        value={typed}
      />
      <Button
        disabled={!isValidPhoneNumber(typed)}
        onPress={block}
        small
        text={translate('blockedNumbersScreen.block')}
      />
      <TextLink onPress={() => setIsOpen(false)} text={translate('cancel')} />
    </View>
  );
}

/**
 * Draws one row for each stored number, with a button that asks before unblocking it. The row
 * stays until the deletion has reached the table.
 */
function BlockedNumbersList() {
  // Rows hold plain strings, which are turned into the written form that the formatter and the
  // prompt work with. The writer stores a number once, which lets it serve as the React key.
  const numbers = useBlockedNumbers().blockedNumbers.map((row) => toWrittenNumber(row.phoneNumber));
  return numbers.map((phoneNumber) => (
    <ListItem
      key={phoneNumber}
      title={
        <Typography.monoNumber fsClass={FullStoryClasses.MASK}>
          {formatPhoneNumber(phoneNumber)}
        </Typography.monoNumber>
      }
      trailing={
        <Pressable
          accessibilityLabel={translate('blockedNumbersScreen.clear', { phoneNumber })}
          onPress={() =>
            void promptDeleteBlockedNumber(phoneNumber, AnalyticsEvents.BLOCKED_NUMBERS_MANAGEMENT)
          }
          style={styles.clear}
          type="opacity"
        >
          <Icon color={colors.colorGray90} name="clear" size={18} />
        </Pressable>
      }
    />
  ));
}

/**
 * The form sits above the list, so a long list doesn't push it out of reach.
 */
export const BlockedNumbersScreen = () => (
  <Page isScrollView>
    <SectionDivider description={translate('blockedNumbersScreen.blockedNumbersDescription')} />
    <AddBlockedNumber />
    <BlockedNumbersList />
  </Page>
);

const styles = StyleSheet.create({
  form: { flexDirection: 'row', alignItems: 'center', gap: spacing.s1, paddingHorizontal: spacing.s4 },
  clear: { justifyContent: 'center', paddingLeft: spacing.s5 },
});
