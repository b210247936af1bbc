import type { ComponentRef } from 'react';
import type { TextInput, TextInputChangeEvent, TextInputProps } from 'react-native';

export type FieldStatus = {
  /** Says that the field must be filled. */
  requirement?: string;
  error?: string | null;
  /** The id of the line under the field. */
  messageId?: string;
};

/** What a screen reader tells about a field beside its name. Android has one hint for all of it. */
export const describeStatus = ({ requirement, error }: FieldStatus): TextInputProps => ({
  accessibilityHint: [requirement, error].filter(Boolean).join('. ') || undefined,
});

/** Where the caret stands after a change. */
export const getCaret = ({ nativeEvent }: TextInputChangeEvent): number | undefined =>
  nativeEvent.selection?.end;

export type Selection = { start: number; end: number };
type Field = ComponentRef<typeof TextInput>;

/**
 * Call it with a field that has just taken the focus, and the result once the field shows another text. What was
 * selected then stays so; `placeOf` finds a place of the old text in the new one. Android has told the selection.
 */
export const holdSelection =
  (field: Field, told?: Selection) =>
  (placeOf: (place: number) => number): void => {
    if (told) field.setSelection(placeOf(told.start), placeOf(told.end));
  };
