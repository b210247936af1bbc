import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

const ROOT_NAME = 'orva';

/** In a browser nothing starts the component, so it is run at once on the root element. */
export const registerRoot = (root: ComponentType): void => {
  AppRegistry.registerComponent(ROOT_NAME, () => root);
  const page = { rootTag: document.getElementById('root') };
  AppRegistry.runApplication(ROOT_NAME, page as unknown as Parameters<typeof AppRegistry.runApplication>[1]);
};
