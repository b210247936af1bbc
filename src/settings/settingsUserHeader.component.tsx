/*
 * Draws the header of the settings with the avatar, name and one contact line of the signed-in
 * user. The whole header can be pressed to open the business card, and a control at its end either
 * repeats that as a share button or leads to the profile. Two feature flags decide on that
 * control, and one of them also adds the tab's title on top. settingsUserHeader wraps this
 * component into options for the navigator, filling the left slot and leaving the title empty.
 */
import type { StackNavigationOptions } from '@react-navigation/stack';
import { StyleSheet } from 'react-native';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import Avatar from '../components/Avatar.component';
import ButtonWithIcon from '../components/ButtonWithIcon.component';
import Icon from '../components/Icon.component';
import Pressable from '../components/Pressable.component';
import { Column, Row } from '../components/RowOrColumn.component';
import { ifIOS } from '../device/appInfo';
import { FeatureFlags, isFeatureFlagEnabled } from '../flags/featureFlags';
import { formatAmericanVanityNumber, formatPhoneNumber } from '../formatting/phoneNumbers';
import { useAppWindow } from '../host/useAppWindow';
import { translate } from '../i18n/translate';
import { NavigationShortcuts } from '../navigation/NavigationShortcuts';
import { getUserDisplayName } from '../session/userHelpers';
import { getState } from '../state/access';
import type { CurrentUser } from '../state/sessionTypes';
import { colors, spacing } from '../theme/DesignSystem';
import { Typography } from '../theme/Typography';

const { SETTINGS, SHARE_NUMBER_SETTINGS } = AnalyticsEvents;

interface Props {
  currentUser?: CurrentUser | null;
  /** The business line's name in letters, and its number. */
  oblVanityName?: string | null;
  orvaPhoneNumber?: string | null;
}

/**
 * Takes the first that has text: the name in letters, the number, then the e-mail address. The
 * operator is || and not ??, so a formatter that returns empty text also passes the turn to the
 * next one.
 */
const subtitleOf = ({ currentUser, oblVanityName, orvaPhoneNumber }: Props) =>
  formatAmericanVanityNumber(oblVanityName, true) ||
  formatPhoneNumber(orvaPhoneNumber, false, true) ||
  currentUser?.email;

function TrailingControl({ opensProfile }: { opensProfile: boolean }) {
  // The header around it opens the business card, so this button is the one way from here to the
  // profile.
  if (opensProfile) {
    return (
      <ButtonWithIcon
        accessibilityLabel={translate('moreScreen.myProfile')}
        backgroundColor={colors.colorWhite}
        iconColor={colors.colorBlack}
        iconSize={40}
        name="chevron_right"
        onPress={NavigationShortcuts.showCurrentUserDetails}
      />
    );
  }
  // Leads to the same place as a press on the header, under the same trackId. The source in
  // trackMeta is what sets the two apart in the tracking.
  return (
    <Pressable
      onPress={NavigationShortcuts.showOrvaBusinessCard}
      shouldRipple
      style={styles.share}
      trackId={SHARE_NUMBER_SETTINGS}
      trackMeta={{ source: SETTINGS }}
    >
      <Row center="all" style={styles.shareContent}>
        <Icon color={colors.colorLink} name="contact_card" size={12} />
        <Typography.body2>{translate('banners.share')}</Typography.body2>
      </Row>
    </Pressable>
  );
}

function UserHeader(props: Props) {
  const { currentUser } = props;
  // The content sits in the header's left slot, so the column is given the window's width to span
  // the screen. The hook renders it again when the window changes.
  const { width } = useAppWindow();
  // Both flags are read from the state while rendering, without a subscription. A flag that
  // changes later takes effect at the next render.
  const hasNewNavigation = isFeatureFlagEnabled(getState(), FeatureFlags.BOTTOMNAV_NEW);
  const hasPipelines = isFeatureFlagEnabled(getState(), FeatureFlags.PIPELINES_WEBVIEW);
  // This may be undefined or empty when there is no line and no e-mail address. The line of text
  // is then left out instead of taking up space.
  const subtitle = subtitleOf(props);
  return (
    <Pressable onPress={NavigationShortcuts.showOrvaBusinessCard} trackId={SHARE_NUMBER_SETTINGS} type="none">
      {hasNewNavigation && (
        <Typography.header4 allowFontScaling={false} center strong style={styles.tabTitle}>
          {translate('tabBar.newNavMore')}
        </Typography.header4>
      )}
      <Column padding="0 s5 0 s4" style={{ width }}>
        <Avatar
          contact={{ ...currentUser, id: currentUser?.id ?? undefined }}
          hasDynamicUri
          size={70}
          uri={currentUser?.emailSignatureURL}
        />
        <Row center="vertical" justifyContent="space-between" margin="s1 0 0 0">
          <Column flex={1}>
            <Typography.header4 allowFontScaling={false} numberOfLines={1} strong>
              {getUserDisplayName(currentUser)}
            </Typography.header4>
            {subtitle ? <Typography.body1 allowFontScaling={false}>{subtitle}</Typography.body1> : null}
          </Column>
          <TrailingControl opensProfile={hasNewNavigation && hasPipelines} />
        </Row>
      </Column>
    </Pressable>
  );
}

/** The header of the settings: who is signed in, and the way to the business card. */
export const settingsUserHeader = (props: Props): StackNavigationOptions => ({
  // The props are fixed when the options are made, so a changed user or number shows once the
  // options are built again.
  headerLeft: () => <UserHeader {...props} />,
  // Returning null keeps the navigator from drawing a title of its own beside the content in the
  // left slot.
  headerTitle: () => null,
  headerStyle: { height: ifIOS(186, 150) },
  headerShadowVisible: false,
});

/**
 * The components above use these styles although they are declared last. That works because they
 * read them while rendering, after the module has loaded.
 */
const styles = StyleSheet.create({
  tabTitle: { marginTop: 2 },
  shareContent: { minHeight: 24, gap: spacing.s1 },
  share: {
    minWidth: 84,
    paddingHorizontal: spacing.s2,
    paddingVertical: spacing.s0,
    marginEnd: spacing.s1,
    borderWidth: 1,
    borderColor: 'rgba(0,0,0,0.29)',
    borderRadius: spacing.s1,
    backgroundColor: colors.colorWhite,
  },
});
