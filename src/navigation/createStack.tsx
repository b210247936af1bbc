import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import { navigatorScreenOptions } from './navigatorOptions';
import type { ScreenEntry } from './screenEntry.component';

export const Stack = createStackNavigator();

export const renderScreens = (entries: ScreenEntry[]) =>
  entries.map(({ name, getComponent, options }) => (
    <Stack.Screen getComponent={getComponent} key={name} name={name} options={options} />
  ));

/** It lists its screens, so that they can be reached before it has ever been rendered. */
export type StackComponent = ComponentType & { screens: ScreenEntry[] };

/** A stack navigator that starts at the first of its screens. */
export function createStack(
  screens: ScreenEntry[],
  screenOptions: StackNavigationOptions = navigatorScreenOptions,
): StackComponent {
  const ScreenStack = () => (
    <Stack.Navigator screenOptions={screenOptions}>{renderScreens(screens)}</Stack.Navigator>
  );
  return Object.assign(ScreenStack, { screens });
}
