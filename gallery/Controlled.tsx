import { useState, type ReactNode } from 'react';

type Props<Value> = { start: Value; children: (value: Value, change: (value: Value) => void) => ReactNode };

/** Holds a controlled field's value, as a screen would. */
export function Controlled<Value>({ start, children }: Props<Value>) {
  const [value, setValue] = useState(start);
  return children(value, setValue);
}
