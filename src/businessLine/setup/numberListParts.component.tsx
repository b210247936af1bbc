/*
 * Supplies the shared pieces of the number lists: a selectable row, the waiting and error blocks
 * and a centred scrolling page. The blocks take the full props of the number choice and decide for
 * themselves whether to show anything, so a list can place them without conditions of its own. The
 * selection and the error are held by the parent, and nothing here keeps state.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import Button from '../../components/Button.component';
import Icon from '../../components/Icon.component';
import Page from '../../components/Page.component';
import Pressable from '../../components/Pressable.component';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { useTheme } from '../../theme/ThemeContext';
import { Typography } from '../../theme/Typography';
import type { AvailableNumber } from './numbersGql';
import { GENERIC_ERROR, UNAVAILABLE_AREA_CODE, type NumberChoiceError } from './setupConstants';
import { GenericError } from './stepParts.component';

export interface ChoosePhoneNumberProps {
  areaCode: string;
  /** The numbers of the current mode. */
  availableNumbers: AvailableNumber[];
  /**
   * Null when nothing failed; ErrorBlock tells the other values apart.
   */
  error: NumberChoiceError | null;
  isInVanityMode: boolean;
  isMaxNumbers: boolean;
  noNewNumbers: boolean;
  pending: boolean;
  /**
   * Compared with the phoneNumber of each entry to find the selected row, so the format must be
   * identical.
   */
  selectedNumber: string | null;
  navigateBack: () => void;
  /** A null number forgets the choice. */
  onSelectNumber: (phoneNumber: string | null, isFromPool?: boolean, vanityName?: string | null) => void;
  requestAvailableNumbers: () => void;
  /**
   * VanitySearch sends a term of two to five letters or digits in upper case.
   */
  requestAvailableVanityNumbers: (term: string) => void;
  setMode: (isInVanityMode: boolean) => void;
}

type RowProps = { label: string; isSelected: boolean; onPress: () => void; children: ReactNode };

/**
 * The label replaces the children for screen readers, so it must contain the full number. The row
 * acts as a radio button and belongs inside a radiogroup.
 */
export const NumberRow = ({ label, isSelected, onPress, children }: RowProps) => (
  <Pressable
    accessibilityLabel={label}
    accessibilityRole="radio"
    aria-checked={isSelected}
    onPress={onPress}
    style={styles.row}
    type="opacity"
  >
    <View style={[styles.ring, isSelected && styles.selectedRing]}>
      {isSelected && <View style={styles.dot} />}
    </View>
    {children}
  </Pressable>
);

/**
 * The spinner needs both an empty list and a pending request, so loading more numbers does not put
 * it above those already shown.
 */
export function PendingBlock({ availableNumbers, pending }: ChoosePhoneNumberProps) {
  const theme = useTheme();
  return (
    availableNumbers.length === 0 &&
    pending && <ActivityIndicator color={theme.colors.primary} style={styles.block} />
  );
}

/**
 * An unavailable area code gets an explanation that names the code, without a button.
 */
export function ErrorBlock({ areaCode, error, navigateBack }: ChoosePhoneNumberProps) {
  if (error === UNAVAILABLE_AREA_CODE)
    return (
      <View role="alert" style={styles.block}>
        <Icon color={colors.colorRed} name="not_available" size={40} />
        <Typography.body1 center type="error">
          {translate('errors.areaCode.unavailable')}
        </Typography.body1>
        <Typography.body2 center>{translate('errors.areaCode.description', { areaCode })}</Typography.body2>
      </View>
    );
  // Null and INVALID_AREA_CODE both end here and show nothing. A generic error goes on to offer
  // the way back to the search.
  if (error !== GENERIC_ERROR) return null;
  return (
    <>
      <GenericError />
      <Button
        onPress={navigateBack}
        text={translate('messagingSetup.searchAgain')}
        trackId={eventName(AnalyticsEvents.CHOOSE_PHONE_NUMBER, AnalyticsEvents.SEARCH_AGAIN)}
        wide
      />
    </>
  );
}

export const CenteredPage = ({ children }: { children: ReactNode }) => (
  <Page contentContainerStyle={styles.page} isScrollView>
    {children}
  </Page>
);

/**
 * The ring is 22 wide with a border of 2, which leaves 18 inside; the dot of 12 therefore has a
 * gap of 3 on each side. Each radius is half the width, which makes both shapes circles, so change
 * them together.
 */
const styles = StyleSheet.create({
  page: { alignItems: 'center', padding: spacing.s3, paddingTop: 0 },
  block: { alignItems: 'center', gap: spacing.s2, marginVertical: spacing.s5 },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.s3, minHeight: 52, padding: spacing.s1 },
  ring: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 22,
    height: 22,
    borderRadius: 11,
    borderWidth: 2,
    borderColor: colors.colorGray60,
  },
  selectedRing: { borderColor: colors.colorLink },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: colors.colorLink },
});
