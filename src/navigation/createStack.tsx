import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import { navigatorScreenOptions } from './navigatorOptions';
import { withBoundary } from './ScreenBoundary.component';
import type { ScreenEntry } from './screenEntry.component';

export const Stack = createStackNavigator();

const getIdFrom =
  (names: string[]) =>
  ({ params = {} }: { params?: object }): string =>
    JSON.stringify(names.map((name) => params[name as keyof typeof params]));

export const renderScreens = (entries: ScreenEntry[]) =>
  entries.map(({ name, getComponent, options, recordParams }) => (
    <Stack.Screen
      getComponent={getComponent}
      getId={recordParams && getIdFrom(recordParams)}
      key={name}
      name={name}
      options={options}
    />
  ));

/** It lists its screens, so that they can be reached before it has ever been rendered. */
export type StackComponent = ComponentType & { screens: ScreenEntry[] };

/** A stack navigator that starts at the first of its screens. */
export function createStack(
  screens: ScreenEntry[],
  screenOptions: StackNavigationOptions = navigatorScreenOptions,
): StackComponent {
  const ScreenStack = () => (
    <Stack.Navigator screenLayout={withBoundary} screenOptions={screenOptions}>
      {renderScreens(screens)}
    </Stack.Navigator>
  );
  return Object.assign(ScreenStack, { screens });
}
