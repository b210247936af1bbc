import { getPermissionsAsync, requestPermissionsAsync } from 'expo-notifications';
import { Linking, PermissionsAndroid, Platform, type Permission } from 'react-native';
import type { PermissionName, PermissionStatus } from './permissionTypes';

const { PERMISSIONS, RESULTS } = PermissionsAndroid;
const FIRST_VERSION_WITH_SCOPED_STORAGE = 30;

/**
 * From Android 11 on the storage permissions count as granted: an app may always add pictures to the library, and
 * the system's picker hands over what the user chooses.
 */
const permissionsFor = (name: PermissionName): Permission[] =>
  name.endsWith('_EXTERNAL_STORAGE') && Number(Platform.Version) >= FIRST_VERSION_WITH_SCOPED_STORAGE
    ? []
    : [PERMISSIONS[name]];

/** Android only reveals a block in response to a request, so a blocked permission reads as "denied" here. */
export async function checkPermission(name: PermissionName): Promise<PermissionStatus> {
  const granted = await Promise.all(
    permissionsFor(name).map((permission) => PermissionsAndroid.check(permission)),
  );
  return granted.every(Boolean) ? 'granted' : 'denied';
}

export async function requestPermission(name: PermissionName): Promise<PermissionStatus> {
  const permissions = permissionsFor(name);
  const answers = await PermissionsAndroid.requestMultiple(permissions);
  const results = permissions.map((permission) => answers[permission]);
  if (results.every((result) => result === RESULTS.GRANTED)) return 'granted';
  return results.includes(RESULTS.NEVER_ASK_AGAIN) ? 'blocked' : 'denied';
}

/** One request of the system for the whole list. */
export async function requestPermissions(names: PermissionName[]): Promise<void> {
  await PermissionsAndroid.requestMultiple(names.flatMap(permissionsFor));
}

const notificationStatus = ({
  granted,
  canAskAgain,
}: {
  granted: boolean;
  canAskAgain: boolean;
}): PermissionStatus => (granted ? 'granted' : canAskAgain ? 'denied' : 'blocked');

export const checkNotifications = async (): Promise<PermissionStatus> =>
  notificationStatus(await getPermissionsAsync());

export const requestNotifications = async (): Promise<PermissionStatus> =>
  notificationStatus(await requestPermissionsAsync());

/** Opens the app's page in the system settings. */
export const openSettings = (): Promise<void> => Linking.openSettings();
