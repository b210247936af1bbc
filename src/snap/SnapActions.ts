/**
 * Defines the strings that tell the transcription's actions apart and builds the two that the
 * camera flow dispatches; snapReducer uses the same strings as its keys.
 */
const types = {
  CLEAR_TRANSCRIPTION: 'CLEAR_TRANSCRIPTION',
  TRANSCRIBE_CARD: 'TRANSCRIBE_CARD',
  TRANSCRIBE_CARD_FAIL: 'TRANSCRIBE_CARD_FAIL',
  TRANSCRIBE_CARD_PENDING: 'TRANSCRIBE_CARD_PENDING',
  TRANSCRIBE_CARD_SUCCESS: 'TRANSCRIBE_CARD_SUCCESS',
} as const;

export const SnapActions = {
  ...types,
  clearTranscription: () => ({ type: types.CLEAR_TRANSCRIPTION }),
  /** The photo in base64. */
  transcribe: (image: string) => ({ type: types.TRANSCRIBE_CARD, image }),
};
