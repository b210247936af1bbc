import { hasLetter, isFreeText, isValidPhoneNumber, STAR_KEY } from '../../formatting/callNumbers';

export type InputMethod = 'Clipboard' | 'Dialed' | 'Recent' | 'Search Result';

/** What the new-call screen hands to either dialer. */
export interface DialerProps {
  contactQuery: string;
  /** `isChoice` marks a search result or a recent number, which brings the keypad back. */
  onUpdateContactQuery: (text: string, isChoice?: boolean, inputMethod?: InputMethod | null) => void;
  onSelectContactQuery: (text: string, kind?: 'call' | 'message') => void;
}

export type Selection = { start: number; end: number };

export const isWholeNumber = (text: string): boolean => !hasLetter(text) && isValidPhoneNumber(text);

/** Whether the text is kept when switching between the keypad and the search. */
export const isTypedNumber = (text: string): boolean => /^[\d\s()+-]*$/.test(text);

/** The plus of a foreign number goes last. */
export const deleteLastDigit = (text: string): string => text.replace(/[^\d+]/g, '').slice(0, -1);

/** The delete key of the improved dialer. */
export function deleteContactQuery(text: string, selection: Selection | null): string {
  if (selection && selection.end > selection.start)
    return text.slice(0, selection.start) + text.slice(selection.end);
  return isFreeText(text) ? text.slice(0, -1) : deleteLastDigit(text);
}

export const containsPhoneNumber = (text: string): boolean =>
  /(\d{3}|\(\d{3}\)?)[\s./-]?\d{3}[\s./-]?\d{4}/.test(text);

/** Our fonts have no full-width asterisk. */
export const forDisplay = (text: string): string => text.replaceAll(STAR_KEY, '*');
