/*
 * Translates a field's status into ARIA attributes and reads the caret from the DOM input itself.
 * The error's text is not passed on: `messageId` must name the element that shows it.
 */
import type { TextInputChangeEvent, TextInputProps } from 'react-native';
import type { FieldStatus } from './textField';

export const describeStatus = ({ requirement, error, messageId }: FieldStatus): TextInputProps =>
  ({
    'aria-required': Boolean(requirement),
    'aria-invalid': Boolean(error),
    'aria-describedby': messageId,
  }) as TextInputProps;

/** Fields for e-mail addresses don't tell their selection. */
export const getCaret = ({ target }: TextInputChangeEvent): number | undefined =>
  (target as unknown as HTMLInputElement).selectionEnd ?? undefined;
