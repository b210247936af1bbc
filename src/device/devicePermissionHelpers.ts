import * as host from '../host/permissions';
import type { PermissionName } from '../host/permissionTypes';
import { dispatch, getState } from '../state/access';
import { SessionActions } from '../state/SessionActions';
import { logError } from '../utils/logError';
import { DevicePermissions, type DevicePermission } from './DevicePermissions';

type Ask = () => Promise<DevicePermission>;

/** A failure of the platform never reaches the caller: it is logged and reads as "unavailable". */
async function guarded(ask: Ask, failure: string): Promise<DevicePermission> {
  try {
    return await ask();
  } catch (error) {
    logError(failure, error);
    return DevicePermissions.UNAVAILABLE;
  }
}

/** Asks for one permission after the other, as long as each is granted. */
async function askInOrder(
  names: PermissionName[],
  ask: (name: PermissionName) => Promise<DevicePermission>,
): Promise<DevicePermission> {
  let status: DevicePermission = DevicePermissions.UNAVAILABLE;
  for (const name of names) {
    status = await ask(name);
    if (status !== DevicePermissions.GRANTED) break;
  }
  return status;
}

/** Builds the check and the request for a group of permissions; `word` names it in the log. */
const kind = (word: string, ...names: PermissionName[]): { check: Ask; request: Ask } => ({
  check: () => guarded(() => askInOrder(names, host.checkPermission), `Error checking ${word} permission`),
  request: () =>
    guarded(() => askInOrder(names, host.requestPermission), `Error requesting ${word} permission`),
});

export const { check: checkCameraPermission, request: requestCameraPermission } = kind('camera', 'CAMERA');

export const { check: checkContactPermission, request: requestContactPermission } = kind(
  'contacts',
  'READ_CONTACTS',
  'WRITE_CONTACTS',
);

export const { check: checkPhotoLibraryPermission, request: requestPhotoLibraryPermission } = kind(
  'photo library',
  'WRITE_EXTERNAL_STORAGE',
);

export const {
  check: checkAudioRecordOrMicrophonePermission,
  request: requestAudioRecordOrMicrophonePermission,
} = kind('audio record or microphone', 'RECORD_AUDIO');

export const { check: checkCallPermission, request: requestCallPermission } = kind('call', 'CALL_PHONE');

export const { check: checkReadPhoneStatePermission, request: requestReadPhoneStatePermission } = kind(
  'read phone state',
  'READ_PHONE_STATE',
);

/** Android has no such permission: the result is "unavailable". */
export const { check: checkSiriPermission, request: requestSiriPermission } = kind('siri');

/** Unlike the other checks this one rejects when the platform fails. */
export const checkNotificationPermission = (): Promise<DevicePermission> => host.checkNotifications();

/** The priming screen can ask for one request to be skipped; the next one prompts again. */
export async function requestNotificationPermission(): Promise<DevicePermission> {
  if (getState().session.shouldSkipNextPermissionRequest) {
    dispatch(SessionActions.skipPermissionPrompt(false));
    return DevicePermissions.UNAVAILABLE;
  }
  return guarded(host.requestNotifications, 'Error requesting notification permission');
}

export type PermissionKind = 'notification' | 'camera' | 'callPhone' | 'contacts' | 'photo';

const SNAPSHOT: readonly (readonly [PermissionName, PermissionKind])[] = [
  ['CAMERA', 'camera'],
  ['CALL_PHONE', 'callPhone'],
  ['READ_CONTACTS', 'contacts'],
  ['WRITE_CONTACTS', 'contacts'],
  ['READ_EXTERNAL_STORAGE', 'photo'],
];

/** The status of every kind; of the two permissions for contacts, the later row counts. */
export async function getDevicePermissionStatuses(): Promise<Record<PermissionKind, DevicePermission>> {
  const statuses = await Promise.all(SNAPSHOT.map(([name]) => host.checkPermission(name)));
  const entries = SNAPSHOT.map(([, field], index) => [field, statuses[index]] as const);
  return Object.fromEntries([['notification', await checkNotificationPermission()], ...entries]) as Record<
    PermissionKind,
    DevicePermission
  >;
}

export async function getUnrequestedPermissions(): Promise<PermissionKind[]> {
  const statuses = await getDevicePermissionStatuses();
  return (Object.keys(statuses) as PermissionKind[]).filter(
    (field) => statuses[field] === DevicePermissions.DENIED,
  );
}

const PRIMED: readonly PermissionKind[] = ['camera', 'contacts', 'callPhone', 'notification'];

/** Whether the permission priming screen still has to be shown. */
export async function shouldPrimePermissions(): Promise<boolean> {
  if (getState().session.permissionsPrimed) return false;
  const unrequested = await getUnrequestedPermissions();
  return unrequested.some((field) => PRIMED.includes(field));
}

async function checkThenRequest(check: Ask, request: Ask): Promise<boolean> {
  const status = await check();
  const answer = status === DevicePermissions.DENIED ? await request() : status;
  return answer === DevicePermissions.GRANTED;
}

export const checkAndRequestPhotoLibraryPermission = (): Promise<boolean> =>
  checkThenRequest(checkPhotoLibraryPermission, requestPhotoLibraryPermission);

export const checkAndRequestContactPermission = async (): Promise<boolean> =>
  !(await shouldPrimePermissions()) && checkThenRequest(checkContactPermission, requestContactPermission);

/** Asks for several permissions in one request of the system. */
export const requestMultiplePermissions = (names: PermissionName[]): Promise<void> =>
  host.requestPermissions(names);
