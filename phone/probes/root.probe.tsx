import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

let count = 0;

/** Returns the name under which the native side can render the component. */
export function registerRoot<Props extends object>(Component: ComponentType<Props>, props: Props): string {
  return AppRegistry.registerComponent(`probe-${(count += 1)}`, () => () => <Component {...props} />);
}
