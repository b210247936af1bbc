/*
 * Draws the settings list in two groups, with the logo below. useOptions decides which rows there
 * are, from the edition, the alerts, the voicemail greetings and the two callbacks that it is
 * given. Cards for snooze and for learning the basics come first, but only with a phone line and
 * the old navigation. The navigation flag is read once per mount, so a change to it has no effect
 * on a screen that is already open.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { SnoozeButton } from '../businessLine/callSettings/snooze/SnoozeButton.component';
import ListItem from '../components/listItem/ListItem.component';
import { Divider } from '../components/listItem/ListItemParts';
import { Logo } from '../components/Logo.component';
import Page from '../components/Page.component';
import { FeatureFlags, isFeatureFlagEnabled } from '../flags/featureFlags';
import { useIsMobileEdition } from '../flags/useIsMobileEdition';
import LearnBasicsComponent from '../learning/LearnButton.component';
import { RouteNames } from '../navigation/routes';
import { usePerformance } from '../navigation/tracking/usePerformance';
import { dispatch, getState } from '../state/access';
import { useAppSelector } from '../state/hooks';
import { SessionActions } from '../state/SessionActions';
import { spacing } from '../theme/DesignSystem';
import { hasBusinessLineOption, type SettingsOption } from './settingsOptions';
import { useHeaderUser, useIsOrvaPhoneSetUp, useOptions, useSettings } from './useSettings';

const LOGO_SIZE = 48;

/**
 * Defined outside the component, so the function stays the same between renders; void drops what
 * dispatch returns.
 */
const logout = (): void => void dispatch(SessionActions.logout());
const setFtuAlert = (alert: string): void => void dispatch(SessionActions.setFtuAlert(alert));

/**
 * The key is taken out of the row, since React wants it passed explicitly and doesn't hand it on
 * as a prop. Everything else in an option goes to ListItem unchanged.
 */
const Options = ({ options }: { options: SettingsOption[] }) =>
  options.map(({ key, ...row }) => <ListItem key={key} {...row} />);

/** The settings list, with sign-out. */
export function SettingsV2() {
  const { isCommunicationsEnabled, isDevToolsEnabled } = useSettings(useHeaderUser());
  const isObl = useIsOrvaPhoneSetUp();
  usePerformance(RouteNames.MORE);
  // The new navigation has both in its More hub.
  const [hasNewNavigation] = useState(() => isFeatureFlagEnabled(getState(), FeatureFlags.BOTTOMNAV_NEW));
  const trackMeta = { source: AnalyticsEvents.SETTINGS };
  // The hooks among these arguments run on every render and in this order, so they must not become
  // conditional. Each selector takes one slice of the state, so unrelated changes don't render the
  // list again.
  const { upperOptions, bottomOptions } = useOptions({
    isDevToolsEnabled,
    isMobileOrFreemium: useIsMobileEdition(),
    logout,
    setFtuAlert,
    ftuAlerts: useAppSelector(({ session }) => session.ftuAlerts),
    voicemailGreetings: useAppSelector(({ voicemailGreetings }) => voicemailGreetings.data),
  });
  // The learning card needs communications to be enabled in addition to the conditions for the
  // cards as a whole, so it can't appear without the snooze button. The divider depends on
  // hasBusinessLineOption, not on whether either group has rows.
  return (
    <Page isScrollView testID="test-id-settings-v2-screen">
      {isObl && !hasNewNavigation && (
        <View style={styles.cards}>
          <SnoozeButton trackMeta={trackMeta} />
          {isCommunicationsEnabled && <LearnBasicsComponent trackMeta={trackMeta} />}
        </View>
      )}
      <Options options={upperOptions} />
      {hasBusinessLineOption() && <Divider fullWidth hasLeadingPadding />}
      <Options options={bottomOptions} />
      <View style={styles.logo}>
        <Logo size={LOGO_SIZE} />
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  cards: { gap: spacing.s2, marginHorizontal: spacing.s4, marginVertical: spacing.s2 },
  logo: { alignItems: 'center', marginTop: spacing.s6, marginBottom: spacing.s5 },
});
