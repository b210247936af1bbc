/*
 * Builds the bottom tab bar and picks the tab that opens first. A table holds the look of each
 * tab, getTabs decides which are shown and in what order, and their components come from
 * getScreens, so connectScreens must have run before the first render. A press on another tab is
 * held back and handed to the fade-out as a callback, which does the navigating; the focus that
 * follows starts the fade-in.
 */
import { createBottomTabNavigator, type BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import { use, useState, type ComponentType } from 'react';
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { FadeThroughContext } from '../components/FadeThroughProvider.component';
import type { IconName } from '../components/iconGlyphMap';
import IconWithBadge from '../components/IconWithBadge.component';
import { isPhoneAccountAllowed } from '../flags/lineChecks';
import { useIsMobileEdition } from '../flags/useIsMobileEdition';
import { translate, type TextKey } from '../i18n/translate';
import { useDeepLinkUrl } from '../state/appHooks';
import { useAppSelector } from '../state/hooks';
import { getInitialRouteName, getTabs } from './accountTabs';
import { getScreens } from './appScreens';
import MainNavFade from './MainNavFade.transition';
import { NavigationService } from './NavigationService';
import { getTabBarOptions } from './navigatorOptions';
import { Tabs, type TabName } from './routes';
import { withBoundary } from './ScreenBoundary.component';
import { CommunicationIcon, ConnectedMoreIcon } from './TabIcon.component';

const ICON_SIZE = 22;

interface TabLook {
  icon: IconName;
  /**
   * Left out, IconWithBadge is drawn without a count. The components set here read their own count
   * from the store.
   */
  Icon?: ComponentType<{ name: IconName; color: string; size: number; style: object }>;
  nudge?: { paddingTop?: number; paddingLeft?: number };
  title: TextKey;
  testID: string;
  label?: TextKey;
}

const besideSettings = { paddingTop: 1, paddingLeft: 1 };
const aside = { paddingLeft: 1 };

/**
 * The Record type demands an entry for each TabName, so a tab added to the routes won't compile
 * until it has a look here.
 */
const tabLooks: Record<TabName, TabLook> = {
  [Tabs.MORE]: {
    icon: 'settings',
    Icon: ConnectedMoreIcon,
    nudge: besideSettings,
    title: 'tabBar.settings',
    testID: 'testid-more-tab-id',
    label: 'tabBar.spoken.settings',
  },
  [Tabs.PIPELINES]: {
    icon: 'pipeline_empty',
    title: 'tabBar.pipeline',
    testID: 'pipelines bottom tab',
    label: 'tabBar.spoken.pipelines',
  },
  [Tabs.CONTACTS]: {
    icon: 'contacts_tabbar_inactive',
    nudge: aside,
    title: 'tabBar.contacts',
    testID: 'contacts bottom tab',
    label: 'tabBar.spoken.contacts',
  },
  [Tabs.COMMUNICATION]: {
    icon: 'messages_bubble',
    Icon: CommunicationIcon,
    nudge: aside,
    title: 'tabBar.communications',
    testID: 'testid-communication-tab-id',
    label: 'tabBar.spoken.communications',
  },
  [Tabs.APPOINTMENTS]: {
    icon: 'appointment',
    nudge: aside,
    title: 'tabBar.appointments',
    testID: 'testid-appointments-tab-id',
    label: 'tabBar.spoken.appointments',
  },
  [Tabs.TASKS]: {
    icon: 'checkmark_circle',
    nudge: aside,
    title: 'tabBar.tasks',
    testID: 'testid-tasks-tab-id',
    label: 'tabBar.spoken.tasks',
  },
  [Tabs.NEWNAVMORE]: {
    icon: 'more-horizontal',
    Icon: ConnectedMoreIcon,
    nudge: besideSettings,
    title: 'tabBar.newNavMore',
    testID: 'testid-newNavMore-tab-id',
    label: 'tabBar.spoken.more',
  },
  [Tabs.DIALER]: {
    icon: 'dialer',
    nudge: { paddingLeft: 4 },
    title: 'tabBar.dialer',
    testID: 'testid-dialer-tab-id',
  },
};

export function handleTabOptions({ name }: { name: string }): BottomTabNavigationOptions {
  // An unknown route name gets empty options, which leaves the navigator's defaults in place. The
  // check also has to come before the cast below, since destructuring a missing entry would throw.
  if (!(name in tabLooks)) return {};
  const { icon, Icon = IconWithBadge, nudge = {}, title, testID, label } = tabLooks[name as TabName];
  return {
    title: translate(title),
    // The navigator offers a size of its own, but ICON_SIZE is used instead, so that all the tab
    // icons match.
    tabBarIcon: ({ color }) => <Icon color={color} name={icon} size={ICON_SIZE} style={nudge} />,
    tabBarButtonTestID: testID,
    tabBarAccessibilityLabel: label && translate(label),
  };
}

const Tab = createBottomTabNavigator();

/** The tabs of the account's edition. */
export default function TabStack() {
  const { fadeIn, fadeOut } = use(FadeThroughContext);
  const deepLinkUrl = useDeepLinkUrl();
  const isAppointmentsEnabled = useAppSelector(({ session }) => session.isAppointmentsEnabled);
  // The result is dropped. getTabs reads the store through getState, which subscribes to nothing,
  // so a changed answer shows up only when something makes this component render again.
  useIsMobileEdition();
  // The conversations tab can depend on a line that is loaded or set up after the tabs have opened.
  useAppSelector(isPhoneAccountAllowed);

  // Timed before the first tab renders.
  const [initialRouteName] = useState(() => {
    const name = getInitialRouteName(deepLinkUrl);
    NavigationService.analyzeRoutePerformance(name);
    return name;
  });

  return (
    <Tab.Navigator
      backBehavior="history"
      initialRouteName={initialRouteName}
      safeAreaInsets={{ bottom: 0 }}
      screenListeners={({ navigation, route }) => ({
        focus: () => fadeIn?.(),
        tabPress: (event) => {
          // Tracked before the check below, so a press on the tab that is already open counts too.
          Analytics.trackClick(route.name, { source: AnalyticsEvents.TAB_BAR });
          const { routes, index } = navigation.getState();
          // The stack of the open tab goes back to its first screen by itself.
          if (routes[index].key === route.key) return;
          // Without this the navigator would switch at once, before the old tab has faded out. The
          // switch is then made by the callback given to fadeOut.
          event.preventDefault();
          fadeOut?.(() => NavigationService.navigate(route.name as TabName));
        },
      })}
      screenLayout={(props) => <MainNavFade>{withBoundary(props)}</MainNavFade>}
      screenOptions={({ route }) => ({ ...getTabBarOptions(), ...handleTabOptions(route) })}
    >
      {getTabs(isAppointmentsEnabled).map((name) => (
        <Tab.Screen component={getScreens().tabs[name]} key={name} name={name} />
      ))}
    </Tab.Navigator>
  );
}
