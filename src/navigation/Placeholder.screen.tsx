import { useRoute } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import Page from '../components/Page.component';
import { translate } from '../i18n/translate';
import { Typography } from '../theme/Typography';
import GlobalFab from './fab/GlobalFab.component';
import { navigatorScreenOptions } from './navigatorOptions';
import { RouteNames, type RouteName } from './routes';
import type { StackEntry } from './screenEntry.component';

/** Tab roots carry the global action button, each under its name. */
const roots: Record<string, string | undefined> = {
  [RouteNames.COMMUNICATION]: AnalyticsEvents.COMMS,
  [RouteNames.APPOINTMENTS]: AnalyticsEvents.APPOINTMENTS,
  [RouteNames.TASKS]: AnalyticsEvents.TASKS,
};

/** Stands where a capability's screen will be: it says so, and names the route. */
export function PlaceholderScreen() {
  const { name } = useRoute();
  return (
    <Page padded style={{ alignItems: 'center', justifyContent: 'center' }}>
      <Typography.header4 center>{translate('placeholderScreen.title')}</Typography.header4>
      <Typography.body2 center testID={`placeholder:${name}`} type="subtle">
        {translate('placeholderScreen.description', { route: name })}
      </Typography.body2>
      {roots[name] && <GlobalFab trackMeta={{ source: roots[name] }} />}
    </Page>
  );
}

const Stack = createStackNavigator();

/** A stack that starts with the first of the names. Placeholders stand for the screens that are not built yet. */
export function placeholderStack(names: readonly RouteName[], built: StackEntry[] = []): ComponentType {
  const screens = new Map(built.map((entry) => [entry.name, entry]));
  return function PlaceholderStack() {
    return (
      <Stack.Navigator screenOptions={navigatorScreenOptions}>
        {names.map((name) => (
          <Stack.Screen
            getComponent={screens.get(name)?.getComponent ?? (() => PlaceholderScreen)}
            key={name}
            name={name}
            options={screens.get(name)?.options}
          />
        ))}
      </Stack.Navigator>
    );
  };
}
