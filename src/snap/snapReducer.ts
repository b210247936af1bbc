/*
 * Keeps the state of one card's transcription: running, read or failed. The handlers return only
 * the fields they change, except for success and clearing, which start again from idle.
 */
import { ContactActions } from '../contacts/ContactActions';
import type { Schema } from '../generated/operations.generated';
import { patchReducer } from '../state/patchReducer';
import { SnapActions } from './SnapActions';

export type Transcription = Schema['CardTranscription'];

export interface SnapState {
  errors: string[] | null;
  isTranscribing: boolean;
  transcription: Transcription | null;
}

const idle: SnapState = { errors: null, isTranscribing: false, transcription: null };

export const snapReducer = patchReducer(idle, {
  [SnapActions.TRANSCRIBE_CARD_PENDING]: () => ({ errors: null, isTranscribing: true }),
  // Starting from idle also ends the loading state and drops earlier errors.
  [SnapActions.TRANSCRIBE_CARD_SUCCESS]: ({ transcription }: Pick<SnapState, 'transcription'>) => ({
    ...idle,
    transcription,
  }),
  [SnapActions.TRANSCRIBE_CARD_FAIL]: ({ errors }: Pick<SnapState, 'errors'>) => ({
    errors,
    isTranscribing: false,
  }),
  [SnapActions.CLEAR_TRANSCRIPTION]: () => idle,
  // Touches only the errors, so a transcription in use stays.
  [ContactActions.UPDATE_FAIL]: ({ errors }: Pick<SnapState, 'errors'>) => ({ errors }),
});
