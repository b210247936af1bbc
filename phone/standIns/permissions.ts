import type { Android } from '../runtime/Android.ts';

const shortName = (permission: string) => permission.replace('android.permission.', '');

/** The user grants every request, unless a test has denied the permission. */
export function installPermissions({ disk: { permissions }, modules }: Android) {
  function request(name: string): string {
    if (!permissions.has(name)) permissions.set(name, 'granted');
    return permissions.get(name) ?? 'denied';
  }

  function describe(name: string) {
    const status = permissions.get(name) ?? 'undetermined';
    return { status, granted: status === 'granted', canAskAgain: true, expires: 'never' };
  }

  modules.turbo('PermissionsAndroid', {
    checkPermission: (permission: string) => describe(shortName(permission)).granted,
    requestPermission: (permission: string) => request(shortName(permission)),
    requestMultiplePermissions: (list: string[]) =>
      Object.fromEntries(list.map((permission) => [permission, request(shortName(permission))])),
    shouldShowRequestPermissionRationale: () => false,
  });

  return {
    /** By its short name, such as "CAMERA". */
    deny: (name: string) => void permissions.set(name, 'denied'),
    grant: (name: string) => void permissions.set(name, 'granted'),
    describe,
    /** The pair of functions by which an Expo module offers a permission. */
    expoFunctions: (name: string, infix = '') => ({
      [`get${infix}PermissionsAsync`]: () => describe(name),
      [`request${infix}PermissionsAsync`]() {
        request(name);
        return describe(name);
      },
    }),
  };
}

export type Permissions = ReturnType<typeof installPermissions>;
