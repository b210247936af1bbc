import { formatUrl, isValidUrl } from '../../device/webAddresses';
import { isValidPhoneNumber } from '../../formatting/callNumbers';
import { getLocationType } from '../locationTypes';

export interface BookableType {
  id: string;
  bookingLink: string | null;
  locationType: string | null;
}

/** The state of the type step. */
export interface TypeChoice {
  type: BookableType | null;
  /** The text of the type's location input. */
  location: string;
  /** The type needs no location, or the one that was entered has been validated. */
  isComplete: boolean;
  hasError: boolean;
}

export type TypeEvent =
  | { kind: 'rowPressed'; type: BookableType }
  | { kind: 'typed'; text: string }
  | { kind: 'validate' }
  | { kind: 'errorShown' }
  | { kind: 'addressChosen'; text: string };

const NO_CHOICE: TypeChoice = { type: null, location: '', isComplete: false, hasError: false };

export const selectType = (type?: BookableType): TypeChoice =>
  type ? { ...NO_CHOICE, type, isComplete: !getLocationType(type).input } : NO_CHOICE;

/**
 * The field displays the scheme that it adds. It must not duplicate a typed scheme or restore one that is being
 * deleted.
 */
function completeLink(text: string, before: string): string {
  if (text.length < before.length && 'http://'.startsWith(text)) return '';
  return formatUrl(text).replace(/^http:\/\/(?=https?:\/\/)/i, '');
}

export function chooseType(choice: TypeChoice, event: TypeEvent): TypeChoice {
  const { input } = getLocationType(choice.type);
  switch (event.kind) {
    case 'rowPressed':
      // While an input is open, a press on any row only closes it.
      if (input || choice.type?.id === event.type.id) return NO_CHOICE;
      return selectType(event.type);
    case 'typed': {
      const location = input?.kind === 'link' ? completeLink(event.text, choice.location) : event.text;
      return { ...choice, location, isComplete: false };
    }
    case 'validate': {
      const isValid =
        input?.kind === 'link' ? isValidUrl(choice.location) : isValidPhoneNumber(choice.location);
      return { ...choice, isComplete: isValid, hasError: !isValid };
    }
    case 'errorShown':
      return { ...choice, location: '', isComplete: false, hasError: false };
    case 'addressChosen':
      return { ...choice, location: event.text, isComplete: event.text.trim() !== '' };
  }
}
