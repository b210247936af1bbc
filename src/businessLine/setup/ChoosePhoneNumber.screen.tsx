/*
 * Draws the number step in two layouts, which differ in the part above the list and in one flag
 * for the vanity search. Both go through NumberChooser, which shows either that search or a paged
 * list. Paging is local: a count says how much of the loaded list is visible, and the parent is
 * asked for more when the next page might not fill. The numbers, the selection and the mode belong
 * to the parent and arrive as props.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import Button from '../../components/Button.component';
import Chip from '../../components/Chip.component';
import { formatPhoneNumber } from '../../formatting/phoneNumbers';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { SHORT_WINDOW, useOpeningHeight } from '../useOpeningHeight';
import {
  CenteredPage,
  ErrorBlock,
  NumberRow,
  PendingBlock,
  type ChoosePhoneNumberProps,
} from './numberListParts.component';
import { MAX_NUMBERS } from './setupConstants';
import { StepTitle } from './stepParts.component';
import { VanitySearch } from './VanitySearch.component';

type Paging = { pageSize: number; visibleCount: number; displayMoreNumbers: () => void };

/**
 * The quantity drives both the notice and the button. With a page size of 5, 12 numbers give just
 * the load-more button, 8 give the notice and load-more, and 4 give the notice and the way back to
 * another area code.
 */
function NumberList(props: ChoosePhoneNumberProps & Paging) {
  // Load-more is disabled once no new numbers come. Having reached the maximum is not enough by
  // itself, since loaded numbers may still be hidden; `visibleCount` must have reached MAX_NUMBERS
  // too.
  const { availableNumbers, noNewNumbers, pageSize, selectedNumber, visibleCount } = props;
  const quantity = availableNumbers.length;
  // Leaves out the notice and the buttons along with the rows.
  if (props.error || quantity === 0) return null;
  return (
    <>
      {quantity <= 2 * pageSize && (
        <Chip
          color={colors.colorOrangeLightest}
          customTextColor={colors.colorGray110}
          shouldCenterChip
          style={styles.chip}
          text={translate('messagingSetupScreen.fewLeft', { quantity })}
        />
      )}
      <View role="radiogroup">
        {availableNumbers.slice(0, visibleCount).map(({ phoneNumber, isFromPool }) => {
          // The formatter may return nothing, while the row needs a string.
          const label = formatPhoneNumber(phoneNumber, false, true) ?? '';
          // Compares the raw numbers, as the selection holds the unformatted one.
          const isSelected = phoneNumber === selectedNumber;
          return (
            <NumberRow
              isSelected={isSelected}
              key={phoneNumber}
              label={label}
              onPress={() => props.onSelectNumber(phoneNumber, isFromPool)}
            >
              <Typography.monoNumberHeader4 type={isSelected ? 'link' : 'normal'}>
                {label}
              </Typography.monoNumberHeader4>
            </NumberRow>
          );
        })}
      </View>
      {quantity > pageSize ? (
        <Button
          allowFontScaling={false}
          disabled={noNewNumbers || (props.isMaxNumbers && visibleCount >= MAX_NUMBERS)}
          loading={props.pending}
          onPress={props.displayMoreNumbers}
          secondary
          text={translate(noNewNumbers ? 'messagingSetup.noMore' : 'loadMore')}
          trackId={eventName(AnalyticsEvents.CHOOSE_PHONE_NUMBER, AnalyticsEvents.LOAD_MORE)}
        />
      ) : (
        <Button
          onPress={props.navigateBack}
          secondary
          text={translate('messagingSetup.tryAnother')}
          trackId={eventName(AnalyticsEvents.CHOOSE_PHONE_NUMBER, AnalyticsEvents.TRY_ANOTHER)}
        />
      )}
    </>
  );
}

/**
 * `top` goes above the list and isn't drawn in vanity mode; `hasParentheses` is used in vanity
 * mode alone.
 */
type Variant = { top: ReactNode; hasParentheses?: boolean };

/** What the experiment's variants share. */
function NumberChooser({ top, hasParentheses = false, ...props }: ChoosePhoneNumberProps & Variant) {
  // A window of exactly SHORT_WINDOW still counts as short and gets 4 rows.
  const pageSize = useOpeningHeight() > SHORT_WINDOW ? 5 : 4;
  // useState takes the page size on the first render only, so the count doesn't follow a later
  // change of it.
  const [visibleCount, setVisibleCount] = useState(pageSize);

  const displayMoreNumbers = () => {
    // With a page size of 5 and 5 visible, 8 loaded numbers are fewer than 10, so more are
    // requested. With 10 loaded the next page is already there and is just revealed.
    if (props.availableNumbers.length < visibleCount + pageSize) props.requestAvailableNumbers();
    // The count may run ahead of the loaded list; slice then returns what there is, and new
    // numbers show as they arrive.
    setVisibleCount(visibleCount + pageSize);
  };

  // Must stay below the hooks, which have to run in the same order on each render. The count is
  // kept here and not in NumberList, so it isn't lost when the list gives way to the search.
  if (props.isInVanityMode) return <VanitySearch {...props} hasParentheses={hasParentheses} />;
  return (
    <CenteredPage>
      {top}
      <PendingBlock {...props} />
      <NumberList
        {...props}
        displayMoreNumbers={displayMoreNumbers}
        pageSize={pageSize}
        visibleCount={visibleCount}
      />
      <ErrorBlock {...props} />
    </CenteredPage>
  );
}

/**
 * Button props that both layouts share; each spreads them and adds its own size. `as const` keeps
 * values such as 'search' as literal types instead of widening them to string.
 */
const lookupButton = ({ setMode }: ChoosePhoneNumberProps) =>
  ({
    grayscale: true,
    iconName: 'search',
    // Only asks the parent to change the mode; the search appears when `isInVanityMode` comes back
    // as true.
    onPress: () => setMode(true),
    outline: true,
    round: true,
    text: translate('messagingSetup.uniqueNumber'),
    trackId: eventName(AnalyticsEvents.CHOOSE_PHONE_NUMBER, AnalyticsEvents.UNIQUE_NUMBER_LOOKUP),
  }) as const;

/**
 * The layout that leads with the ordinary list and offers the lookup as a small button beneath the
 * title.
 */
export const ChoosePhoneNumberScreen = (props: ChoosePhoneNumberProps) => (
  <NumberChooser
    {...props}
    top={
      <>
        <StepTitle>{translate('messagingSetupScreen.selectNumber')}</StepTitle>
        <View style={styles.orUse}>
          <View style={styles.rule} />
          <Typography.body2 strong>{translate('messagingSetup.orUse')}</Typography.body2>
          <View style={styles.rule} />
        </View>
        <Button {...lookupButton(props)} small />
      </>
    }
  />
);

/** The variant that leads with the vanity lookup. */
export const HighlightVanityScreen = (props: ChoosePhoneNumberProps) => (
  <NumberChooser
    {...props}
    hasParentheses
    top={
      <>
        <Button {...lookupButton(props)} boldHeavy iconSize={24} medium verticalMargin={spacing.s5} />
        <Typography.body2 type="subtle">{translate('or')}</Typography.body2>
        <Typography.title accessibilityRole="header" strong style={styles.below}>
          {translate('messagingSetupScreen.selectNumberBelow')}
        </Typography.title>
      </>
    }
  />
);

/**
 * `rule` is the thin bar drawn on both sides of the text in the `orUse` row.
 */
const styles = StyleSheet.create({
  chip: { marginVertical: spacing.s1 },
  orUse: { flexDirection: 'row', alignItems: 'center', gap: spacing.s1 },
  rule: { width: spacing.s6, height: 1, backgroundColor: colors.colorGray50 },
  below: { marginVertical: spacing.s3 },
});
