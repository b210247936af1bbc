export const GENERIC_ERROR = 'generic';
export const INVALID_AREA_CODE = 'invalidAreaCode';
export const UNAVAILABLE_AREA_CODE = 'unavailableAreaCode';

export type NumberChoiceError =
  typeof GENERIC_ERROR | typeof INVALID_AREA_CODE | typeof UNAVAILABLE_AREA_CODE;

export const AREA_CODE_LENGTH = 3;

/** The number list stops requesting more once it holds this many. */
export const MAX_NUMBERS = 60;

/** In milliseconds. A screen's only field appears this late, so that the keyboard opens after the transition. */
export const showKeyboardDelay = 500;
