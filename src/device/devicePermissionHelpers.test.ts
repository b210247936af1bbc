/*
 * Exercises the permission helpers against a simulated phone. One table holds the current statuses
 * and another the user's coming answers; a request copies an answer into the first, where later
 * checks find it. Each test starts with empty tables, a primed session and notifications granted.
 * The tests check the resulting status and also which permissions were asked for, since a needless
 * prompt would be an error too.
 */
import * as host from '../host/permissions';
import type { PermissionName, PermissionStatus } from '../host/permissionTypes';
import { connectStore } from '../state/access';
import { SessionActions } from '../state/SessionActions';
import {
  checkAndRequestContactPermission,
  checkAndRequestPhotoLibraryPermission,
  checkCameraPermission,
  checkContactPermission,
  checkSiriPermission,
  getDevicePermissionStatuses,
  getUnrequestedPermissions,
  requestNotificationPermission,
  shouldPrimePermissions,
} from './devicePermissionHelpers';

jest.mock('../host/permissions');
const phone = jest.mocked(host);

const dispatch = jest.fn();
let statuses: Partial<Record<PermissionName, PermissionStatus>>;
/** The user's response to the system prompt. */
let answers: typeof statuses;

/**
 * The store holds just the session and dispatch, which is all the helpers use; the cast lets this
 * partial store pass the type check.
 */
function openSession(session: { permissionsPrimed?: boolean; shouldSkipNextPermissionRequest?: boolean }) {
  connectStore({ getState: () => ({ session }), dispatch } as never);
}

beforeEach(() => {
  // Forgets the calls but keeps implementations, which is why those that tests replace are set
  // again below.
  jest.clearAllMocks();
  statuses = {};
  answers = {};
  // Primed by default, because contacts aren't requested while the priming screen is still due.
  openSession({ permissionsPrimed: true });
  phone.checkPermission.mockImplementation(async (name) => statuses[name] ?? 'denied');
  // A status already in the table wins over the answer, so a request can't lift "blocked".
  // Otherwise the answer, or "denied" without one, is stored and returned.
  phone.requestPermission.mockImplementation(async (name) => (statuses[name] ??= answers[name] ?? 'denied'));
  phone.checkNotifications.mockResolvedValue('granted');
  phone.requestNotifications.mockResolvedValue('granted');
});

test('contacts need reading, then writing; a refusal ends the questions', async () => {
  statuses = { READ_CONTACTS: 'granted' };
  // Reading is granted but writing isn't in the table and so reads as "denied"; a group has the
  // status of its first permission that isn't granted.
  expect(await checkContactPermission()).toBe('denied');
  answers = { WRITE_CONTACTS: 'granted' };
  expect(await checkAndRequestContactPermission()).toBe(true);
  // The request walks the whole group again, including the permission to read that was already
  // granted.
  expect(phone.requestPermission.mock.calls).toEqual([['READ_CONTACTS'], ['WRITE_CONTACTS']]);

  statuses = { READ_CONTACTS: 'blocked' };
  phone.checkPermission.mockClear();
  expect(await checkContactPermission()).toBe('blocked');
  expect(phone.checkPermission.mock.calls).toEqual([['READ_CONTACTS']]);
});

// Only "denied" leads to a question. "blocked" and "limited" are final here, and neither counts as
// usable.
test.each([
  ['granted', true, 0],
  ['denied', true, 1],
  ['blocked', false, 0],
  ['limited', false, 0],
] as const)('photo library %s: usable %s after %d questions', async (status, usable, questions) => {
  phone.checkPermission.mockResolvedValue(status);
  answers = { WRITE_EXTERNAL_STORAGE: 'granted' };
  expect(await checkAndRequestPhotoLibraryPermission()).toBe(usable);
  expect(phone.requestPermission).toHaveBeenCalledTimes(questions);
});

test('a failing platform reads as unavailable and is logged', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation(() => {});
  phone.checkPermission.mockRejectedValue(new Error('no activity'));
  expect(await checkCameraPermission()).toBe('unavailable');
  expect(log).toHaveBeenCalledWith(expect.stringContaining('Error checking camera permission'));
  // The snapshot asks the host without the guard of the single checks, so the same failure reaches
  // its caller.
  await expect(getDevicePermissionStatuses()).rejects.toThrow('no activity');
  // Clearing mocks before the next test wouldn't remove this spy, so it is restored by hand.
  log.mockRestore();
});

// The group has no permission names, so nothing is asked and the initial status is returned.
test('a permission that Android lacks is unavailable', async () => {
  expect(await checkSiriPermission()).toBe('unavailable');
});

// Both contact rows write to the same key. The later one, "blocked", replaces the value, while the
// key keeps its place before "photo".
test('the snapshot takes the contacts from the permission to write them', async () => {
  statuses = { CAMERA: 'granted', READ_CONTACTS: 'granted', WRITE_CONTACTS: 'blocked' };
  expect(Object.entries(await getDevicePermissionStatuses())).toEqual([
    ['notification', 'granted'],
    ['camera', 'granted'],
    ['callPhone', 'denied'],
    ['contacts', 'blocked'],
    ['photo', 'denied'],
  ]);
  expect(await getUnrequestedPermissions()).toEqual(['callPhone', 'photo']);
});

test('priming is due once, and only for what can still be asked', async () => {
  expect(await shouldPrimePermissions()).toBe(false);
  // The primed flag settles the matter before any status is read.
  expect(phone.checkPermission).not.toHaveBeenCalled();

  openSession({ permissionsPrimed: false });
  expect(await shouldPrimePermissions()).toBe(true);
  expect(await checkAndRequestContactPermission()).toBe(false);
  // While priming is due, the contact request resolves to false without a prompt, leaving the
  // question to the priming screen.
  expect(phone.requestPermission).not.toHaveBeenCalled();

  statuses = {
    CAMERA: 'blocked',
    CALL_PHONE: 'granted',
    READ_CONTACTS: 'granted',
    WRITE_CONTACTS: 'granted',
  };
  // Photos are still "denied" here, but they aren't among the kinds that the priming screen
  // covers.
  expect(await shouldPrimePermissions()).toBe(false);
});

test('one notification request can be skipped', async () => {
  const session = { shouldSkipNextPermissionRequest: true };
  openSession(session);
  // Merging the action into the session does the reducer's work: the flag is cleared, so the
  // second request reaches the phone.
  dispatch.mockImplementation((action) => Object.assign(session, action));
  expect(await requestNotificationPermission()).toBe('unavailable');
  expect(dispatch).toHaveBeenCalledWith(SessionActions.skipPermissionPrompt(false));
  expect(await requestNotificationPermission()).toBe('granted');
});
