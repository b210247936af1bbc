import { formatAsTyped } from '../../formatting/phoneNumbers';
import { getPhoneTypeName } from '../../formatting/phoneTypeName';
import type { SelectOption } from './SelectOption';

const countCharacters = (text: string): number => text.replace(/[^a-zA-Z0-9]/g, '').length;

/** Formats a number while it is typed. Text that doesn't fit the format stays as typed. */
export function layOutTypedNumber(text: string | null | undefined): string {
  const typed = text ?? '';
  const formatted = formatAsTyped(typed);
  return countCharacters(formatted) < countCharacters(typed) ? typed : formatted;
}

/**
 * The text of a phone field after an edit. A text with letters stays as typed, and so does one from which only a
 * separator was deleted: formatting would put the separator back.
 */
export function editPhoneText(shown: string, typed: string): string {
  if (/[a-z]/i.test(typed)) return typed;
  const formatted = layOutTypedNumber(typed);
  return formatted === shown ? typed : formatted;
}

const toOption = (type: string): SelectOption => ({ value: type, label: getPhoneTypeName(type) });

/** The offered types and the present one, which may be stored in other letter case. */
export function getTypeChoices(types: readonly string[], present?: string | null) {
  const options = types.map(toOption);
  const offered = options.find(({ label }) => label === getPhoneTypeName(present));
  return { options, selected: present ? (offered ?? toOption(present)) : undefined };
}
