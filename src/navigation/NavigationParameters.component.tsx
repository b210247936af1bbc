import { useIsFocused, useRoute, type RouteProp } from '@react-navigation/native';
import type { ComponentType, ReactNode } from 'react';

type Route = RouteProp<Record<string, object | undefined>>;

/** Hands the current route to its only child, a function. */
export function NavigationParameters({ children }: { children: (route: Route) => ReactNode }) {
  return children(useRoute<Route>());
}

/** Gives a screen its route's parameters as properties; its own properties win. */
export function routeParams<P extends object>(Screen: ComponentType<P>): ComponentType<Partial<P>> {
  return function WithRouteParams(props) {
    return (
      <NavigationParameters>
        {(route) => <Screen {...({ ...route.params, ...props } as P)} />}
      </NavigationParameters>
    );
  };
}

/** Gives a screen its route and nothing else. */
export function withRoute(Screen: ComponentType<{ route: Route }>): ComponentType {
  return function WithRoute() {
    return <NavigationParameters>{(route) => <Screen route={route} />}</NavigationParameters>;
  };
}

/** Tells a screen whether it is focused, and renders it again when that changes. */
export function withFocus<P extends { isNavFocused: boolean }>(
  Screen: ComponentType<P>,
): ComponentType<Omit<P, 'isNavFocused'>> {
  return function WithFocus(props) {
    const isNavFocused = useIsFocused();
    return <Screen {...({ isNavFocused, ...props } as P)} />;
  };
}
