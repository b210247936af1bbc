import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

export const ROOT_NAME = 'orva';

/**
 * A covered screen keeps its layout, as it does on a phone. The navigators hide it with `display: none`, under
 * which a recycling list measures its rows as zero high and mounts all of them to fill its window.
 */
const COVERED_SCREENS = `
  #root div[hidden] { display: flex !important; }
  #root div[hidden], #root div[hidden] * { visibility: hidden !important; }`;

/** No host starts a page's component: it is run at once on the page's root element. */
export const registerRoot = (root: ComponentType): void => {
  document.head.append(Object.assign(document.createElement('style'), { textContent: COVERED_SCREENS }));
  AppRegistry.registerComponent(ROOT_NAME, () => root);
  const page = { rootTag: document.getElementById('root') };
  AppRegistry.runApplication(ROOT_NAME, page as unknown as Parameters<typeof AppRegistry.runApplication>[1]);
};
