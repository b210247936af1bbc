/*
 * Draws the area-code step from its props and reports edits and choices through two callbacks. The
 * value of `error` picks what appears below the field: a short text for an invalid code, the
 * nearby alternates for a sold-out one, or the general error block. Whether numbers were found
 * decides between the continue button and the separate spinner. The one thing it tracks itself is
 * the delay before the field appears.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Button from '../../components/Button.component';
import Chip from '../../components/Chip.component';
import Divider from '../../components/Divider.component';
import Form from '../../components/Form.component';
import Input from '../../components/inputs/Input.component';
import ListItem from '../../components/listItem/ListItem.component';
import { LeadingIcon } from '../../components/listItem/ListItemParts';
import { Column } from '../../components/RowOrColumn.component';
import { translate } from '../../i18n/translate';
import { CanadianFlag, UsFlag } from '../../static/images/linePictures';
import { colors, spacing } from '../../theme/DesignSystem';
import { useTheme } from '../../theme/ThemeContext';
import { Typography } from '../../theme/Typography';
import { useHasElapsed } from '../../utils/timerHooks';
import type { AreaCodeResult } from './areaCodeSearch';
import type { AvailableAreaCode } from './numbersGql';
import {
  AREA_CODE_LENGTH,
  GENERIC_ERROR,
  INVALID_AREA_CODE,
  showKeyboardDelay,
  UNAVAILABLE_AREA_CODE,
} from './setupConstants';
import { GenericError, StepTitle } from './stepParts.component';

/**
 * Extends the search result so that the container can spread that result straight into the props.
 */
interface Props extends AreaCodeResult {
  areaCode: string;
  /**
   * Shows in one of two places. A repeated search keeps its numbers on show, so the continue
   * button carries the spinner; a first search has none yet, so the indicator at the bottom does.
   */
  pending: boolean;
  /**
   * Gets the whole text on every edit, complete or not; the parent decides when to search.
   */
  onChangeAreaCode: (text: string) => void;
  /** Without an argument it chooses the searched code. */
  onSelectAreaCode: (alternate?: AvailableAreaCode) => void;
}

const FLAG_SIZE = 12;
/**
 * The `undefined` in the type makes callers handle a country that isn't listed.
 */
const COUNTRIES: Record<string, { label: string; Flag: typeof UsFlag } | undefined> = {
  US: { label: 'USA', Flag: UsFlag },
  CA: { label: 'CAN', Flag: CanadianFlag },
};

/**
 * Location 'Austin' with country 'US' gives 'Austin, USA' and the flag. With neither a location
 * nor an error it shows the search prompt.
 */
function LocationLine({ country, error, location }: Props) {
  // An error without a location leaves the line out, so that the prompt doesn't stand above the
  // error.
  if (!location && error) return null;
  // A missing country is looked up as an empty string, finds no entry and so draws no flag.
  const known = COUNTRIES[country ?? ''];
  return (
    <View style={styles.location}>
      <Typography.caption type="subtle">
        {location ? `${location}, ${known?.label ?? ''}` : translate('messagingSetup.searchLocal')}
      </Typography.caption>
      {known && <known.Flag size={FLAG_SIZE} />}
    </View>
  );
}

/**
 * The heading appears only when there are alternates to list. Pressing a row passes the whole
 * alternate, because the container takes the numbers from it instead of searching again. Rows are
 * keyed by area code, so a code must not occur twice in the list.
 */
function SoldOut({ alternateAreaCodes, onSelectAreaCode }: Props) {
  return (
    <>
      <Chip
        color={colors.colorOrangeLightest}
        customTextColor={colors.colorGray110}
        shouldCenterChip
        text={translate('errors.areaCode.unavailable')}
      />
      {alternateAreaCodes.length > 0 && (
        <Typography.body1 accessibilityRole="header" strong style={styles.nearby}>
          {translate('errors.areaCode.availableNearby')}
        </Typography.body1>
      )}
      {alternateAreaCodes.map((alternate) => (
        <View key={alternate.areaCode}>
          <ListItem
            description={alternate.location}
            leading={<LeadingIcon name="location" />}
            onPress={() => onSelectAreaCode(alternate)}
            title={alternate.areaCode}
            trailing={
              <Column center="all">
                <Typography.body2 type="link">{translate('select')}</Typography.body2>
              </Column>
            }
          />
          <Divider style={styles.divider} />
        </View>
      ))}
    </>
  );
}

export function ChooseAreaCodeScreen(props: Props) {
  const { error, pending } = props;
  // Not enough for the continue button on its own, which also needs `error` to be empty.
  const isAreaCodeAvailable = props.initialAvailableNumbers.length > 0;
  // The field focuses itself when it mounts, so holding back the mount also holds back the
  // keyboard.
  const isFieldShown = useHasElapsed(showKeyboardDelay);
  const theme = useTheme();

  // The view around the errors stays mounted while it is empty. As a polite live region it lets
  // Android read out an error that appears in it, once current speech has ended.
  return (
    <Form padded>
      <StepTitle>{translate('messagingSetup.findNumber')}</StepTitle>
      <View style={styles.fieldBox}>
        {isFieldShown && (
          <Input
            accessibilityLabel={translate('messagingSetup.searchLocal')}
            allowFontScaling={false}
            autoFocus
            center
            inputFontSize={24}
            keyboardType="phone-pad"
            maxLength={AREA_CODE_LENGTH}
            noMarginVertical
            onChangeText={props.onChangeAreaCode}
            style={styles.field}
            value={props.areaCode}
          />
        )}
      </View>
      <LocationLine {...props} />
      {isAreaCodeAvailable && !error && (
        <Button
          grayscale
          loading={pending}
          onPress={() => props.onSelectAreaCode()}
          round
          text={translate('continue')}
        />
      )}
      <View accessibilityLiveRegion="polite" style={styles.error}>
        {error === INVALID_AREA_CODE && (
          <Typography.caption center type="error">
            {translate('messagingSetup.invalidAreaCode')}
          </Typography.caption>
        )}
        {error === UNAVAILABLE_AREA_CODE && <SoldOut {...props} />}
        {error === GENERIC_ERROR && <GenericError />}
      </View>
      {!isAreaCodeAvailable && pending && <ActivityIndicator color={theme.colors.primary} />}
    </Form>
  );
}

/**
 * `fieldBox` has a fixed size because it is drawn before the field is. It keeps the place free, so
 * the lines below don't jump when the field mounts.
 */
const styles = StyleSheet.create({
  fieldBox: { alignSelf: 'center', width: 86, height: 60 },
  field: { flex: 1 },
  location: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.s0,
    marginVertical: spacing.s2,
  },
  error: { marginTop: spacing.s2 },
  nearby: { marginTop: spacing.s5, marginBottom: spacing.s1 },
  divider: { marginLeft: spacing.s8 },
});
