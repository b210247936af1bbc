import type { TextInputChangeEvent, TextInputProps } from 'react-native';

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
