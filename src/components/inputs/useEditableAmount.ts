import { useEffectEvent, useLayoutEffect, useRef, useState, type ComponentRef } from 'react';
import type { TextInput, TextInputSelectionChangeEvent } from 'react-native';
import { toEditableText } from '../../formatting/amounts';
import { getCountryCode } from '../../formatting/currency';
import { holdSelection, type Selection } from '../../host/textField';

const toEditable = (formatted: string): string => toEditableText(formatted, getCountryCode());

/** The text of a focused amount: the formatted one as it can be edited, and from the first key on what was typed. */
export function useEditableAmount(value: string) {
  const [isUntouched, setIsUntouched] = useState(false);
  const field = useRef<ComponentRef<typeof TextInput>>(null);
  const selection = useRef<Selection>(undefined);
  const restoreSelection = useRef<ReturnType<typeof holdSelection>>(undefined);

  const restore = useEffectEvent(() =>
    restoreSelection.current?.((place) => toEditable(value.slice(0, place)).length),
  );
  useLayoutEffect(() => {
    if (isUntouched) restore();
  }, [isUntouched]);

  return {
    text: isUntouched ? toEditable(value) : value,
    field,
    /** The selection is known only after the event that tells of the focus. */
    begin: () =>
      queueMicrotask(() => {
        if (!field.current || toEditable(value) === value) return;
        restoreSelection.current = holdSelection(field.current, selection.current);
        setIsUntouched(true);
      }),
    end: () => setIsUntouched(false),
    onSelectionChange: ({ nativeEvent }: TextInputSelectionChangeEvent) => {
      selection.current = nativeEvent.selection;
    },
  };
}
