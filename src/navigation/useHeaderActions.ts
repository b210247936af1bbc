import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useLayoutEffect, useRef } from 'react';
import { setParams } from './setParams';

type Values = Record<string, unknown>;
type Handler = (...args: unknown[]) => unknown;

/**
 * Publishes what the screen's header reads as route parameters: `rightAction`, `disabled` and the like.
 * A published function always calls the handler of the latest render, so handlers need no memoizing. Other
 * values are compared by identity. If somebody navigates to the open screen and replaces its parameters, the
 * values are published again.
 */
export function useHeaderActions(values: Values): void {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<Record<string, Values | undefined>>>();
  const latest = useRef(values);
  const handlers = useRef<Record<string, Handler>>({});

  useLayoutEffect(() => {
    latest.current = values;
    const stableHandler = (name: string) =>
      (handlers.current[name] ??= (...args) => (latest.current[name] as Handler | undefined)?.(...args));
    const changed = Object.entries(values)
      .map(([name, value]) => [name, typeof value === 'function' ? stableHandler(name) : value] as const)
      .filter(([name, value]) => !Object.is(params?.[name], value));
    if (changed.length > 0) setParams(navigation)(Object.fromEntries(changed))();
  });
}
