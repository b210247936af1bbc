import { call, put, select } from 'redux-saga/effects';
import { getAppointmentTypes } from '../appointments/appointmentsWriter';
import localDatabase from '../database/localDatabase';
import type { RootState } from '../state/access';
import { LEARNING_PROGRESS } from '../state/appReducer';
import { SessionActions } from '../state/SessionActions';
import { pick } from '../utils/objects';

const BY_USER = 'belongings-by-user';

/** What the store holds for the user rather than for the account. */
const belongingsOf = ({ app, conversationScreens, session }: RootState) => ({
  beacons: session.beacons,
  drafts: conversationScreens,
  learning: pick(app, LEARNING_PROGRESS),
});

type Belongings = ReturnType<typeof belongingsOf>;

/** Other users' texts must neither be lost nor be sent by this one. Another account's reset removes them. */
async function exchange(former: string, next: string, left: Belongings): Promise<Partial<Belongings>> {
  const { [next]: found = {}, ...others } =
    (await localDatabase.localStorage.get<Record<string, Partial<Belongings>>>(BY_USER)) ?? {};
  await localDatabase.localStorage.set(BY_USER, { ...others, [former]: left });
  return found;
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
