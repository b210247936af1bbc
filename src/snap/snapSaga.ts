/*
 * Turns each TRANSCRIBE_CARD action into one mutation and reports the outcome as further actions.
 * The image passes from the action through a race and a request flow into the mutation; the answer
 * comes back as a transcription or as a failure.
 */
import { call, race, take, takeEvery } from 'redux-saga/effects';
import { requestFlow } from '../api/requestFlow';
import { requireField } from '../api/requireField';
import { VTGraphQL } from '../api/VTGraphQL';
import { checkEmptySnap } from '../formatting/checkEmptySnap';
import { transcribeCardMutation } from './snap.graphql';
import { SnapActions } from './SnapActions';
import type { Transcription } from './snapReducer';

export async function transcribeCard(data: string): Promise<Transcription> {
  const response = await VTGraphQL.mutate({
    mutation: transcribeCardMutation,
    variables: { image: { data } },
  });
  return requireField(response, 'transcribeCard');
}

const failure = (error: string) => ({ type: SnapActions.TRANSCRIBE_CARD_FAIL, errors: [error] });

function* transcribe(image: string) {
  yield* requestFlow('transcribeCardSaga', {
    pending: { type: SnapActions.TRANSCRIBE_CARD_PENDING },
    request: () => transcribeCard(image),
    // An answer that arrives can still count as a failure, if the check finds the transcription
    // empty.
    success: (transcription) =>
      checkEmptySnap(transcription)
        ? failure('no relevant text detected')
        : { type: SnapActions.TRANSCRIBE_CARD_SUCCESS, transcription },
    fail: failure('error transcribing card'),
  });
}

/** A clear ends the flow, so that the former card's outcome doesn't fill the form of a retake. */
export function* transcribeCardSaga({ image }: ReturnType<typeof SnapActions.transcribe>) {
  yield race([call(transcribe, image), take(SnapActions.CLEAR_TRANSCRIPTION)]);
}

export function* snapSaga() {
  // takeEvery doesn't cancel an earlier flow: two images sent in a row run side by side until a
  // clear ends both.
  yield takeEvery(SnapActions.TRANSCRIBE_CARD, transcribeCardSaga);
}
