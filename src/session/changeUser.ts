import { call, put, select } from 'redux-saga/effects';
import { getAppointmentTypes } from '../appointments/appointmentsWriter';
import type { MessageInput } from '../conversations/timelineTypes';
import localDatabase from '../database/localDatabase';
import { storedEntries } from '../database/storedEntries';
import { getState, type RootState } from '../state/access';
import { LEARNING_PROGRESS } from '../state/appReducer';
import { SessionActions } from '../state/SessionActions';
import { pick } from '../utils/objects';

/** What the store holds for the user rather than for the account. */
const belongingsOf = ({ app, conversationScreens, session }: RootState) => ({
  beacons: session.beacons,
  drafts: conversationScreens,
  learning: pick(app, LEARNING_PROGRESS),
});

type Belongings = ReturnType<typeof belongingsOf>;

/** By user, as each of them left the account. Another user must neither lose nor send these texts. */
const leftBelongings = storedEntries<Belongings>('belongings-by-user');

async function exchange(former: string, next: string, left: Belongings): Promise<Partial<Belongings>> {
  await leftBelongings.set(former, left);
  return (await leftBelongings.read())[next] ?? {};
}

/** The drafts of all users of the account. */
export async function getAllDrafts(): Promise<MessageInput[]> {
  const state = getState();
  const left = { ...(await leftBelongings.read()) };
  delete left[state.app.storedSessionInfo?.userId ?? ''];
  return [state.conversationScreens, ...Object.values(left).map(({ drafts }) => drafts)]
    .flatMap((drafts) => Object.values(drafts))
    .flatMap((screen) => screen?.messageInput ?? []);
}

/** A type's booking link leads to its user's calendar. The account's details are followed by a fetch of the types. */
const deleteBookingLinks = (): Promise<void> =>
  localDatabase.write(async () => {
    const types = await getAppointmentTypes().fetch();
    await localDatabase.batch(types.map((type) => type.prepareDestroyPermanently()));
  }, 'deleteBookingLinks');

/** Puts the former user's belongings aside when another one has signed in to the account. */
export function* changeUser(userId: string) {
  const state: RootState = yield select();
  const former = state.app.storedSessionInfo?.userId;
  if (former === userId) return;
  let belongings: Partial<Belongings> | undefined;
  if (former) {
    yield call(deleteBookingLinks);
    belongings = yield call(exchange, former, userId, belongingsOf(state));
  }
  yield put({ type: SessionActions.USER_SET, userId, belongings });
}
