/*
 * Shows tiles for appointments, settings and getting started, with a snooze button above them for
 * accounts whose phone line is set up. The screen also writes the user's details into the
 * navigation header. Where the appointments tile leads depends on the routes of the parent
 * navigator.
 */
import { useNavigation } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { SnoozeButton } from '../businessLine/callSettings/snooze/SnoozeButton.component';
import Icon from '../components/Icon.component';
import type { IconName } from '../components/iconGlyphMap';
import Page from '../components/Page.component';
import Pressable from '../components/Pressable.component';
import { Row } from '../components/RowOrColumn.component';
import { translate, type TextKey } from '../i18n/translate';
import { NavigationShortcuts } from '../navigation/NavigationShortcuts';
import { Tabs } from '../navigation/routes';
import { colors, spacing } from '../theme/DesignSystem';
import { Typography } from '../theme/Typography';
import { settingsUserHeader } from './settingsUserHeader.component';
import { useHeaderUser, useIsOrvaPhoneSetUp } from './useSettings';

const ICON_SIZE = 22;

/**
 * The functions are taken off the object and called without it, so they must not rely on this.
 */
const { apptsNavigate, gettingStartedNavigate, settingsNavigate, showAppointmentList } = NavigationShortcuts;

/**
 * Appointments may or may not be a tab. With the tab the tile switches to it; without it the tile
 * opens the list by another shortcut. The label doubles as the React key, so two tiles can't share
 * one.
 */
const getTiles = (hasAppointmentsTab: boolean): [icon: IconName, label: TextKey, onPress: () => void][] => [
  ['appointment', 'tabBar.appointments', hasAppointmentsTab ? apptsNavigate : showAppointmentList],
  ['settings', 'tabBar.settings', settingsNavigate],
  ['lightbulb', 'tabBar.gettingStarted', gettingStartedNavigate],
];

/** The destinations that don't fit in the new navigation's tab bar. */
export function NewNavMore() {
  const navigation = useNavigation<StackNavigationProp<Record<string, undefined>>>();
  const { currentUser, oblVanityName, orvaPhoneNumber } = useHeaderUser();
  const isObl = useIsOrvaPhoneSetUp();
  // A layout effect sets the header before the screen is painted, so the user doesn't see it
  // change. The values are listed one by one, so that a new object from useHeaderUser with the
  // same contents doesn't set the options again.
  useLayoutEffect(
    () => navigation.setOptions(settingsUserHeader({ currentUser, oblVanityName, orvaPhoneNumber })),
    [currentUser, navigation, oblVanityName, orvaPhoneNumber],
  );
  // Without a parent navigator the optional chain gives undefined, and Boolean turns that into
  // false. The state is read during the render without a subscription, so a change in the parent's
  // routes shows up only with the next render.
  const hasAppointmentsTab = Boolean(
    navigation.getParent()?.getState().routeNames.includes(Tabs.APPOINTMENTS),
  );
  return (
    <Page contentContainerStyle={styles.page} isScrollView testID="test-id-settings-v2-new-bottom-nav-screen">
      {isObl && (
        <View style={styles.snooze}>
          <SnoozeButton testID="test-id-snooze" />
        </View>
      )}
      <Row justifyContent="center" style={styles.tiles}>
        {getTiles(hasAppointmentsTab).map(([icon, label, onPress]) => (
          <Pressable key={label} onPress={onPress} shouldRipple style={styles.tile}>
            <Icon name={icon} size={ICON_SIZE} />
            <Typography.caption center numberOfLines={1} strong>
              {translate(label)}
            </Typography.caption>
          </Pressable>
        ))}
      </Row>
    </Page>
  );
}

/**
 * Three tiles of 100 ask for 300 units plus two gaps and the side margins. In a narrower row
 * flexShrink lets them give way evenly, and the labels, limited to one line, are cut off rather
 * than wrapped.
 */
const styles = StyleSheet.create({
  page: { paddingTop: spacing.s2 },
  snooze: { marginHorizontal: spacing.s4, marginBottom: spacing.s2 },
  tiles: { gap: spacing.s2, marginTop: 5, marginHorizontal: spacing.s2 },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.s0,
    flexShrink: 1,
    width: 100,
    height: 60,
    borderRadius: 10,
    backgroundColor: colors.colorGray20,
  },
});
