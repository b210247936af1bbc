import { useMemo, useState } from 'react';
import type { TextInputChangeEvent, TextInputProps, TextInputSelectionChangeEvent } from 'react-native';
import { getCaret } from '../../host/textField';
import { placeCaret, type TypedText } from './caretPlace';

type Handlers = Pick<TextInputProps, 'onChange' | 'onSelectionChange'>;

/** Keeps the caret in its place where typed text comes back laid out. Otherwise it would jump to the end. */
export function useSteadyCaret(
  value: string,
  { onChange, onSelectionChange }: Handlers = {},
): TextInputProps {
  const [typed, setTyped] = useState<TypedText>();
  const selection = useMemo(() => {
    const place = typed && placeCaret(typed, value);
    return place === undefined ? undefined : { start: place, end: place };
  }, [typed, value]);
  return {
    selection,
    onChange: (event: TextInputChangeEvent) => {
      setTyped({ text: event.nativeEvent.text, caret: getCaret(event) });
      onChange?.(event);
    },
    onSelectionChange: (event: TextInputSelectionChangeEvent) => {
      // Android also reports where typing has left the caret, before it is placed.
      if (event.nativeEvent.selection.end !== typed?.caret) setTyped(undefined);
      onSelectionChange?.(event);
    },
  };
}
