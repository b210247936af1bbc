import { useRoute } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import Page from '../components/Page.component';
import { Typography } from '../theme/Typography';
import { navigatorScreenOptions } from './navigatorOptions';
import type { RouteName } from './routes';

/** Stands where a capability's screen will be, and names the route. */
export function PlaceholderScreen() {
  const { name } = useRoute();
  return (
    <Page padded style={{ alignItems: 'center', justifyContent: 'center' }}>
      <Typography.body1 center testID={`placeholder:${name}`} type="subtle">
        {name}
      </Typography.body1>
    </Page>
  );
}

const Stack = createStackNavigator();

/** A stack of placeholders, starting with the first of the names. */
export function placeholderStack(names: readonly RouteName[]): ComponentType {
  return function PlaceholderStack() {
    return (
      <Stack.Navigator screenOptions={navigatorScreenOptions}>
        {names.map((name) => (
          <Stack.Screen component={PlaceholderScreen} key={name} name={name} />
        ))}
      </Stack.Navigator>
    );
  };
}
