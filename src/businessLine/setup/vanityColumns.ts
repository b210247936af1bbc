import { formatAmericanVanityNumber, formatPhoneNumber } from '../../formatting/phoneNumbers';
import type { AvailableNumber } from './numbersGql';
import { AREA_CODE_LENGTH } from './setupConstants';

export interface VanityColumn {
  character: string;
  /** The key to dial for the character; absent when the number has no vanity name. */
  digit?: string;
  isMatch: boolean;
}

/** A search result character by character, with the searched term marked where it stands after the area code. */
export function vanityColumns(
  { friendlyName, vanityName }: AvailableNumber,
  term: string,
  hasParentheses: boolean,
): VanityColumn[] {
  const digits = formatPhoneNumber(friendlyName, false, hasParentheses) ?? '';
  const shown = formatAmericanVanityNumber(vanityName, hasParentheses) || digits;
  const positions = [...shown.matchAll(/[a-z0-9]/gi)].map(({ index }) => index).slice(AREA_CODE_LENGTH);
  const start = positions
    .map((position) => shown[position])
    .join('')
    .indexOf(term);
  const matches = start < 0 ? [] : positions.slice(start, start + term.length);
  return [...shown].map((character, position) => ({
    character,
    digit: vanityName ? digits[position] : undefined,
    isMatch: matches.includes(position),
  }));
}
