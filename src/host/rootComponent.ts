import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

/** The name under which the Android host starts the app. */
const ROOT_NAME = 'orva';

export const registerRoot = (root: ComponentType): void => {
  AppRegistry.registerComponent(ROOT_NAME, () => root);
};
