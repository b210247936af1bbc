/*
 * Simulates Android's permission system in a browser, with a dialog for the question and local
 * storage for the answers. The app's permission names are mapped to groups, and `check` and
 * `request` work on groups, so an answer for one name holds for the others in its group.
 * `setAnswer` stores first and then calls the listeners, so a listener that checks its permission
 * sees the new state.
 */
import { setAppState } from './appState.web';
import { exposeControls } from './controls';
import type { PermissionName, PermissionStatus } from './permissionTypes';
import { askInSystemDialog } from './systemDialog';

// The system asks once for all permissions of a group.
const GROUPS = {
  camera: 'take pictures and record video',
  contacts: 'access your contacts',
  microphone: 'record audio',
  notifications: 'send you notifications',
  phone: 'make and manage phone calls',
  photos: 'access photos and videos on this device',
};
type Group = keyof typeof GROUPS;

const GROUP_OF: Record<PermissionName, Group> = {
  CAMERA: 'camera',
  CALL_PHONE: 'phone',
  READ_PHONE_STATE: 'phone',
  READ_CONTACTS: 'contacts',
  WRITE_CONTACTS: 'contacts',
  READ_EXTERNAL_STORAGE: 'photos',
  WRITE_EXTERNAL_STORAGE: 'photos',
  RECORD_AUDIO: 'microphone',
};

const KEY = 'orva.permissions';
/**
 * 'refused' marks a first denial: it is stored as such, but `check` reports it as "denied".
 */
type Answers = Partial<Record<Group, PermissionStatus | 'refused'>>;

const readAnswers = (): Answers => JSON.parse(localStorage.getItem(KEY) ?? '{}');
const listeners = new Set<() => void>();

function setAnswer(group: Group, answer: Answers[Group]): void {
  localStorage.setItem(KEY, JSON.stringify({ ...readAnswers(), [group]: answer }));
  listeners.forEach((listener) => listener());
}

function check(group: Group): PermissionStatus {
  // A group without a stored answer reads as "denied", which is what lets `request` ask.
  const answer = readAnswers()[group] ?? 'denied';
  return answer === 'refused' ? 'denied' : answer;
}

/** As on Android, a second denial blocks the permission. */
async function request(group: Group): Promise<PermissionStatus> {
  // Only "denied" leads to a question; a granted or blocked group returns its status without a
  // dialog.
  if (check(group) !== 'denied') return check(group);
  const answer = await askInSystemDialog(`Allow Orva to ${GROUPS[group]}?`, {
    granted: 'Allow',
    refused: 'Don’t allow',
  });
  // The first refusal stores 'refused'; the second finds it there and stores "blocked", after
  // which no dialog appears.
  setAnswer(group, answer === 'refused' && readAnswers()[group] === 'refused' ? 'blocked' : answer);
  return check(group);
}

exposeControls('permissions', {
  get: check,
  set: setAnswer,
  setAll: (status: PermissionStatus) =>
    (Object.keys(GROUPS) as Group[]).forEach((group) => setAnswer(group, status)),
  reset: () => localStorage.removeItem(KEY),
});

/** For the browser twins of services that start once their permission is granted. */
export function onPermissionChange(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

export const isGranted = (name: PermissionName): boolean => check(GROUP_OF[name]) === 'granted';

export const checkPermission = async (name: PermissionName): Promise<PermissionStatus> =>
  check(GROUP_OF[name]);
export const requestPermission = (name: PermissionName): Promise<PermissionStatus> => request(GROUP_OF[name]);

export async function requestPermissions(names: PermissionName[]): Promise<void> {
  // One at a time, so the dialogs don't overlap, and a group granted for one name is not asked
  // about for the next.
  for (const name of names) await requestPermission(name);
}

export const checkNotifications = async (): Promise<PermissionStatus> => check('notifications');
export const requestNotifications = (): Promise<PermissionStatus> => request('notifications');

/** Stands in for the app's page in the system settings, where everything refused can still be allowed. */
export async function openSettings(): Promise<void> {
  // Includes blocked groups, which `request` would no longer ask about.
  const refused = (Object.keys(GROUPS) as Group[]).filter((group) => check(group) !== 'granted');
  const choices = Object.fromEntries(refused.map((group) => [group, `Allow: ${group}`]));
  setAppState('background');
  const chosen = await askInSystemDialog('Settings: permissions of Orva', { ...choices, close: 'Close' });
  if (chosen !== 'close') setAnswer(chosen as Group, 'granted');
  setAppState('active');
}
