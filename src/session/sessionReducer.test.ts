/*
 * Checks sessionReducer and accountDetailsReducer as plain functions: each test builds a state,
 * passes one or two actions and compares the result, with no store or saga involved. Many actions
 * are written with their literal type strings, so a renamed type shows up here as a failing test.
 */
import * as appInfo from '../device/appInfo';
import { SessionActions } from '../state/SessionActions';
import { accountDetailsReducer, initialAccountDetails } from './accountDetailsReducer';
import { sessionReducer } from './sessionReducer';
import { initialSession, type SessionState } from './sessionState';

/**
 * The merge is shallow: a nested object passed here replaces the initial one as a whole.
 */
const sessionWith = (changes: Partial<SessionState>): SessionState => ({ ...initialSession, ...changes });
const withLine = (details: object) => sessionWith({ phoneAccount: { phoneNumber: '+15035550110', details } });

test('a changed forwarding number moves to the end and keeps what the change leaves out', () => {
  const state = withLine({ callForwardingNumbers: [{ id: '1', name: 'Shop' }, { id: '2' }, { id: '3' }] });
  // The change has no name, so 'Shop' in the result can only come from the stored entry. Numbers 2
  // and 3 keep their order, and number 1 follows them.
  const action = {
    type: 'UPDATE_CALL_FORWARDING_NUMBER_PENDING',
    updatedCallForwardingNumber: { id: '1', enabled: false },
  };
  expect(sessionReducer(state, action).phoneAccount?.details?.callForwardingNumbers).toEqual([
    { id: '2' },
    { id: '3' },
    { id: '1', name: 'Shop', enabled: false },
  ]);
});

// Without a loaded line there are no details to merge into, so the reducer has to create each
// level down to the snooze reply.
test('an auto reply can be switched on before the line was ever loaded', () => {
  const action = { type: 'UPDATE_ACTIVE_REPLY', autoReplyType: 'snooze', active: true };
  expect(sessionReducer(initialSession, action).phoneAccount).toEqual({
    details: { autoReply: { snooze: { active: true } } },
  });
});

test('a load without a line keeps the known one', () => {
  const state = withLine({});
  const next = sessionReducer(state, { type: 'PHONE_ACCOUNT_LOAD_SUCCESS', phoneAccount: null });
  expect(next).toMatchObject({ phoneAccount: state.phoneAccount, phoneAccountLoaded: true });
});

test('a dismissed banner of another number stays dismissed', () => {
  const once = sessionReducer(initialSession, SessionActions.dismissBanner('blockedNumber', '1'));
  const twice = sessionReducer(once, SessionActions.dismissBanner('blockedNumber', '2'));
  expect(twice.dismissedBanners).toEqual({ blockedNumber: { 1: true, 2: true } });
});

// Each field starts with a value unlike the initial one, so one that the sign-out forgets to reset
// breaks the comparison. Only apiEnv and beacons may survive.
test('signing out forgets the person but not the device', () => {
  const state = sessionWith({
    account: { legacyId: 'a' },
    apiEnv: 'stge',
    beacons: { tour: true },
    fcmToken: 'push',
    isLoggedIn: true,
    phoneAccount: { phoneNumber: '1' },
    token: 'secret',
    tokenExpiration: 'soon',
  });
  expect(sessionReducer(state, { type: SessionActions.LOGOUT_SUCCESS })).toEqual(
    sessionWith({ apiEnv: 'stge', beacons: { tour: true }, fcmToken: null }),
  );
});

// The first three versions accept a request, and the unknown name 'nonsense' ends as 'prod'. With
// 4.12.0 the request is ignored and apiEnv stays null.
test.each([
  ['0.0.0', 'stage', 'stge'],
  ['pr-12', 'intg', 'intg'],
  ['2024.1105', 'nonsense', 'prod'],
  ['4.12.0', 'stage', null],
])('a build of version %s asked for "%s" uses %s', (version, asked, used) => {
  // The replacement comes after the reducer was imported, so it works only while the version is
  // read when the action arrives, not at module load.
  jest.spyOn(appInfo, 'getVersion').mockReturnValue(version);
  expect(sessionReducer(initialSession, { type: 'UPDATE_URL', apiEnv: asked }).apiEnv).toBe(used);
});

// A missing answer must count as rejected, never as passed or still open.
test.each([
  [{ passed: true }, 'passed'],
  [{ passed: false }, 'rejected'],
  [undefined, 'rejected'],
])('the verification answer %j means "%s"', (vettedUser, status) => {
  const next = sessionReducer(initialSession, { type: SessionActions.VERIFY_USER_SUCCESS, vettedUser });
  expect(next.verification.status).toBe(status);
});

describe('account details', () => {
  test('a flag set by hand comes first and once; the next load takes the service’s list again', () => {
    const loaded = { ...initialAccountDetails, featureFlags: ['a', 'b'] };
    // The flag 'b' is already in the list: it moves to the front and isn't repeated, which gives
    // ['b', 'a'].
    const overridden = accountDetailsReducer(loaded, { type: 'UPDATE_FEATURE_FLAGS', featureFlag: 'b' });
    expect(overridden.featureFlags).toEqual(['b', 'a']);
    const accountDetails = { casId: '7', featureFlags: ['a'] };
    expect(
      accountDetailsReducer(overridden, { type: 'ACCOUNT_DETAILS_SUCCESS', accountDetails }),
    ).toMatchObject({
      details: { casId: '7' },
      featureFlags: ['a'],
      featureFlagsOverridden: false,
    });
  });

  // The first row writes the same moment with and without milliseconds, so the ends must be
  // compared as times and not as text, and the line's spelling is the one that is stored. The last
  // two rows differ in the former state: a known snooze becomes null, while null becomes an empty
  // record.
  test.each([
    [
      'keeps the chosen window of the same end',
      { utcEndTime: '2026-03-02T08:00:00.000Z', endWindow: 2 },
      '2026-03-02T08:00:00Z',
      { utcEndTime: '2026-03-02T08:00:00Z', endWindow: 2 },
    ],
    ['drops the window of another end', { utcEndTime: 'old', endWindow: 2 }, 'new', { utcEndTime: 'new' }],
    ['ends a snooze that the line no longer has', { utcEndTime: 'old' }, null, null],
    ['leaves an empty record when nothing is known', null, null, {}],
  ])('a loaded line %s', (_name, snoozeSettings, snoozeEndTime, expected) => {
    const action = { type: 'PHONE_ACCOUNT_LOAD_SUCCESS', phoneAccount: { details: { snoozeEndTime } } };
    expect(
      accountDetailsReducer({ ...initialAccountDetails, snoozeSettings }, action).snoozeSettings,
    ).toEqual(expected);
  });
});
