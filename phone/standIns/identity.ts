/*
 * Registers modules that describe one fixed phone, plus hashing, random ids and haptics. Apart
 * from the package name, read from `app.json`, and the time zone, the facts are constants.
 */
import { createHash, randomUUID } from 'node:crypto';
import app from '../../app.json' with { type: 'json' };
import type { Android } from '../runtime/Android.ts';
import { recorded } from '../runtime/NativeModules.ts';

/** Facts about the app and the phone, and small services without state. */
export function installIdentity({ modules }: Android): void {
  modules.expo('ExpoApplication', {
    applicationId: app.expo.android.package,
    applicationName: 'Orva',
    nativeApplicationVersion: '1.0.0',
    nativeBuildVersion: '1',
    androidId: '0123456789abcdef',
  });
  modules.expo('ExpoDevice', {
    isDevice: true,
    osName: 'Android',
    osVersion: '16',
    deviceName: 'Phone',
    modelName: 'Phone 9',
    designName: 'phone9',
    platformApiLevel: 36,
  });
  modules.expo('ExpoLocalization', {
    getLocales: () => [{ languageTag: 'en-US', languageCode: 'en', regionCode: 'US' }],
    // The time zone is that of the Node process, so it matches what `Date` uses.
    getCalendars: () => [{ timeZone: Intl.DateTimeFormat().resolvedOptions().timeZone }],
  });
  modules.expo('ExpoCellular', {
    getCarrierNameAsync: () => 'Sample Mobile',
    getIsoCountryCodeAsync: () => 'us',
    // The codes are strings because their leading zeros count.
    getMobileCountryCodeAsync: () => '001',
    getMobileNetworkCodeAsync: () => '01',
  });
  modules.expo('ExpoCrypto', {
    randomUUID: () => randomUUID(),
    // Node wants the name without the hyphen: `SHA-256` becomes `SHA256`. The digest comes back as
    // text in the chosen encoding.
    digestStringAsync: (algorithm: string, text: string, { encoding }: { encoding: 'hex' | 'base64' }) =>
      createHash(algorithm.replace('-', '')).update(text).digest(encoding),
  });
  modules.expo('ExpoLocalAuthentication', {
    // Level 0 means that no screen lock is enrolled, which agrees with the `not_enrolled` error
    // below.
    getEnrolledLevelAsync: () => 0,
    authenticateAsync: () => ({ success: false, error: 'not_enrolled' }),
  });
  modules.expo('ExpoHaptics', recorded('performHapticsAsync'));
}
