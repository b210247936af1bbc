/*
 * Draws the explanation of the permissions from rows that its parent prepares, and keeps no state
 * itself. A row becomes a card whose toggle hands the new value to the row's `onChange`; the card
 * shows the change once the parent passes new rows. The lock and the security text follow the
 * cards, and the button at the end calls `onContinue`.
 */
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { eventName } from '../analytics/eventName';
import Button from '../components/Button.component';
import Divider from '../components/Divider.component';
import Icon from '../components/Icon.component';
import type { IconName } from '../components/iconGlyphMap';
import IconWithBadge from '../components/IconWithBadge.component';
import ListItem from '../components/listItem/ListItem.component';
import { Toggle } from '../components/listItem/ListItemParts';
import Page from '../components/Page.component';
import { Row } from '../components/RowOrColumn.component';
import { translate } from '../i18n/translate';
import { colors, spacing } from '../theme/DesignSystem';
import { Typography } from '../theme/Typography';

/**
 * The texts arrive translated. `enabled` belongs to the parent, so an `onChange` that stores
 * nothing leaves the toggle's value as it was.
 */
export interface PermissionRow {
  title: string;
  description: string;
  /**
   * Also serves as the React key of the card, so two rows must not share an icon.
   */
  iconName: IconName;
  hasBadge: boolean;
  enabled: boolean;
  /**
   * Gets the new value itself, not a request to flip the old one.
   */
  onChange: (enabled: boolean) => void;
}

/**
 * The title is also the toggle's accessibility label, so that a screen reader can tell which
 * permission the switch belongs to.
 */
const PermissionCard = ({ title, description, iconName, hasBadge, enabled, onChange }: PermissionRow) => (
  <View style={styles.card}>
    <ListItem
      leading={
        <View style={styles.icon}>
          <IconWithBadge color={colors.colorGray80} hasBadge={hasBadge} name={iconName} />
        </View>
      }
      numberOfLines={3}
      title={title}
      trailing={
        <Toggle accessibilityLabel={title} enabled={enabled} onChange={onChange} testID="toggle-test-id" />
      }
      transparent
    />
    <Typography.overline style={styles.description} type="subtle">
      {description}
    </Typography.overline>
  </View>
);

/**
 * With `flex: 1` the lines on both sides of the lock share the remaining width equally, which
 * keeps the icon in the middle.
 */
const Line = () => (
  <View style={styles.line}>
    <Divider />
  </View>
);

export const PermissionsScreen = ({
  rows,
  onContinue,
}: {
  rows: PermissionRow[];
  /**
   * Returns nothing to wait for, so a parent that starts asynchronous work here has to handle its
   * failures.
   */
  onContinue: () => void;
}) => (
  <Page isScrollView padded>
    <Typography.header6Alt strong style={styles.title}>
      {translate('permissionsPriming.title')}
    </Typography.header6Alt>
    {rows.map((row) => (
      <PermissionCard key={row.iconName} {...row} />
    ))}
    <Row center="vertical" margin="s4 0 s1">
      <Line />
      <Icon color={colors.colorGray70} name="locked-lock-filled" />
      <Line />
    </Row>
    <Typography.overline center type="disabled">
      {translate('permissionsPriming.securityText')}
    </Typography.overline>
    <Button
      grayscale
      onPress={onContinue}
      rightIcon={<Icon color={colors.colorWhite} name="arrow_long_right" size={20} />}
      round
      text={translate('continue')}
      trackId={eventName(AnalyticsEvents.PERMISSIONS_PAGE, AnalyticsEvents.CONTINUE)}
      verticalMargin={spacing.s5}
    />
  </Page>
);

const styles = StyleSheet.create({
  title: { marginVertical: spacing.s5 },
  card: {
    marginBottom: spacing.s3,
    paddingBottom: spacing.s3,
    borderRadius: spacing.s2,
    backgroundColor: colors.colorGray10,
  },
  icon: { alignSelf: 'center', marginTop: spacing.s1 },
  description: { paddingHorizontal: spacing.s3 },
  line: { flex: 1, paddingHorizontal: spacing.s2 },
});
