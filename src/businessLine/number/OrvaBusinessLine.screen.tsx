/*
 * Shows the business number with a link to change it, followed by notes about what a change means.
 * The screen only displays its two props and holds no state. A press on the link does not change
 * anything yet: it opens the screen where the change is confirmed.
 */
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Divider from '../../components/Divider.component';
import ListItem from '../../components/listItem/ListItem.component';
import { LeadingIcon } from '../../components/listItem/ListItemParts';
import Page from '../../components/Page.component';
import Pressable from '../../components/Pressable.component';
import { formatPhoneNumber } from '../../formatting/phoneNumbers';
import { translate } from '../../i18n/translate';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { InfoBox } from '../InfoBox.component';

/**
 * The number may be absent, as the account may have no line or not have loaded one. The permission
 * is required, so a caller has to decide it.
 */
type Props = { oblNumber?: string | null; canResetOrvaBusinessLine: boolean };

/**
 * `canChange` governs three things that must agree: whether the link can be pressed, whether it
 * looks like a link or disabled, and whether the note about an earlier change appears. The info
 * box is shown in either case. `hitSlop` widens the touch area around the short word without
 * moving the layout.
 */
export const OrvaBusinessLineScreen = ({ oblNumber, canResetOrvaBusinessLine: canChange }: Props) => (
  <Page isScrollView>
    <Typography.body2 style={styles.blurb}>{translate('OrvaBusinessLineScreen.blurb')}</Typography.body2>
    <ListItem
      leading={<LeadingIcon name="hash" />}
      renderTitle={() => (
        <View>
          <Typography.caption type="subtle">{translate('orvaBusinessLine')}</Typography.caption>
          <Typography.body1>{formatPhoneNumber(oblNumber, false, true)}</Typography.body1>
        </View>
      )}
      trailing={
        <Pressable
          disabled={!canChange}
          style={styles.change}
          hitSlop={20}
          onPress={NavigationShortcuts.showChangeNumber}
          trackId={AnalyticsEvents.CHANGE_OBL_NUMBER}
        >
          <Typography.body2 type={canChange ? 'link' : 'disabled'}>{translate('change')}</Typography.body2>
        </Pressable>
      }
    />
    <Divider />
    <View style={styles.notes}>
      {!canChange && (
        <Typography.caption type="subtle">
          {translate('OrvaBusinessLineScreen.numberAlreadyChanged')}
        </Typography.caption>
      )}
      <InfoBox iconSize={16}>
        <Typography.body2>
          <Typography.body2 strong>{translate('OrvaBusinessLineScreen.headsUp')}</Typography.body2>{' '}
          {translate('OrvaBusinessLineScreen.headsUpDescription')}
        </Typography.body2>
      </InfoBox>
    </View>
  </Page>
);

/**
 * The blurb carries its own padding so that its grey background reaches the edges of the page.
 */
const styles = StyleSheet.create({
  blurb: { padding: spacing.s3, backgroundColor: colors.colorGray10 },
  change: { justifyContent: 'center' },
  notes: { paddingHorizontal: spacing.s3, paddingVertical: spacing.s1 },
});
