/*
 * Runs Expo's prebuild for Android in throwaway copies of the project and checks the manifest,
 * Gradle file, main activity and resources that come out. One release project is generated while
 * the module loads, before the first test is registered, and most tests read from it. The test of
 * plain HTTP generates a second project with local settings. The checks compare generated text
 * with expected values and never run Gradle, so signing and permissions are judged by what the
 * files say.
 */
import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import {
  cpSync,
  existsSync,
  globSync,
  mkdtempSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, test } from 'node:test';
import configPlugins, { type AndroidConfig } from 'expo/config-plugins';
import { ROOT } from './build.ts';

type Manifest = AndroidConfig.Manifest.AndroidManifest;

const { readAndroidManifestAsync, getMainActivityOrThrow, getMainApplicationOrThrow } =
  configPlugins.AndroidConfig.Manifest;

/** Every permission that the app holds, with what needs it. */
const PERMISSIONS = {
  ACCESS_NETWORK_STATE: 'knowing whether the phone is online',
  ACCESS_WIFI_STATE: 'knowing whether the phone is online',
  CALL_PHONE: 'calls over the business line',
  CAMERA: 'photos and business cards',
  INTERNET: 'the service',
  MODIFY_AUDIO_SETTINGS: 'playing through the earpiece',
  POST_NOTIFICATIONS: 'notifications',
  READ_CONTACTS: 'importing the address book',
  READ_EXTERNAL_STORAGE: 'attachments on older versions of Android',
  READ_PHONE_STATE: 'noticing the end of a call',
  RECEIVE_BOOT_COMPLETED: 'scheduled notifications after a restart',
  RECORD_AUDIO: 'voicemail greetings',
  USE_BIOMETRIC: 'biometric sign-in',
  USE_FINGERPRINT: 'biometric sign-in, up to Android 8',
  VIBRATE: 'haptic feedback',
  WAKE_LOCK: 'turning the screen off at the ear',
  WRITE_CONTACTS: 'saving to the address book',
  WRITE_EXTERNAL_STORAGE: 'saving pictures on older versions of Android',
};

/**
 * Each prebuild makes its copy inside this folder, so the one removal after the tests clears them
 * all.
 */
const workspace = mkdtempSync(join(tmpdir(), 'orva-prebuild-'));
after(() => rmSync(workspace, { recursive: true }));

/** Generates the Android project in a temporary copy, with only the given build settings. */
async function prebuild(settings: Record<string, string>) {
  const copy = mkdtempSync(join(workspace, 'copy-'));
  for (const name of ['app.json', 'app.config.ts', 'package.json', 'assets', 'plugins'])
    cpSync(join(ROOT, name), join(copy, name), { recursive: true });
  // The link saves copying the packages, and the recursive removal at the end deletes the link
  // without following it.
  symlinkSync(join(ROOT, 'node_modules'), join(copy, 'node_modules'));
  // Only these two variables pass through from the caller. A GOOGLE_SERVICES_FILE set on the
  // machine therefore cannot change what is generated; it has to come in through `settings`.
  const { HOME, PATH } = process.env;
  // Throws when the command exits with an error, so a failed prebuild never reaches the
  // assertions.
  execFileSync('expo', ['prebuild', '--platform', 'android', '--no-install'], {
    cwd: copy,
    stdio: 'pipe',
    env: {
      HOME,
      PATH,
      NODE_ENV: 'production',
      CI: '1',
      EXPO_OFFLINE: '1',
      EXPO_NO_TELEMETRY: '1',
      ...settings,
    },
  });
  const path = (name: string) => join(copy, 'android', name);
  return {
    manifest: await readAndroidManifestAsync(path('app/src/main/AndroidManifest.xml')),
    has: (name: string) => existsSync(path(name)),
    read: (name: string) => readFileSync(path(name), 'utf8'),
  };
}

/** What Gradle would merge from the app's manifest and the native packages'. Maven libraries can add more. */
async function mergedPermissions(app: Manifest): Promise<string[]> {
  // The patterns cover local modules, plain packages and scoped ones. Matches are relative to
  // ROOT, which is why it is joined on again below.
  const packages = globSync(
    ['{modules,node_modules}/*', 'node_modules/@*/*'].map(
      (at) => `${at}/android/src/main/AndroidManifest.xml`,
    ),
    { cwd: ROOT },
  );
  const libraries = await Promise.all(packages.map((file) => readAndroidManifestAsync(join(ROOT, file))));
  const entries = [app, ...libraries].flatMap(({ manifest }) => manifest['uses-permission'] ?? []);
  const names = new Set(entries.map(({ $ }) => $['android:name']));
  // Removal comes after all names are collected. A permission that the app marks with
  // `tools:node="remove"` thus disappears even if a library asks for it.
  for (const { $ } of entries) if ($['tools:node'] === 'remove') names.delete($['android:name']);
  // 'android.permission.CAMERA' becomes 'CAMERA'; a name without that prefix stays whole.
  return [...names].map((name) => name.replace('android.permission.', '')).sort();
}

/**
 * Turns each intent filter of the main activity into one line of attribute values: actions first,
 * then categories, then data. 'android.intent.action.MAIN' with 'android.intent.category.LAUNCHER'
 * gives 'MAIN LAUNCHER'.
 */
const describeIntentFilters = (manifest: Manifest): string[] =>
  (getMainActivityOrThrow(manifest)['intent-filter'] ?? []).map(({ action = [], category = [], data = [] }) =>
    [...action, ...category, ...data]
      .flatMap(({ $ }) => Object.values($))
      .join(' ')
      .replaceAll(/android\.intent\.\w+\./g, ''),
  );

const googleServicesFile = join(workspace, 'google-services.json');
// An empty object is enough, because the tests only ask whether the file arrives in the project.
writeFileSync(googleServicesFile, '{}');
const release = await prebuild({
  GOOGLE_SERVICES_FILE: googleServicesFile,
  EXPO_PUBLIC_CRASH_REPORTING_DSN: 'https://key@crashes.example.com/1',
});

test('the app is built under the id of its store listing', () => {
  assert.match(release.read('app/build.gradle'), /applicationId ['"]com\.vantorel\.mobile\.zelo['"]/);
});

test('the launcher, the three link schemes and shared text open the app, and nothing else does', () => {
  assert.deepEqual(describeIntentFilters(release.manifest).sort(), [
    'MAIN LAUNCHER',
    'SEND DEFAULT text/plain',
    // The sharing plugin always adds this filter. Without a content type no share matches it.
    'SEND_MULTIPLE DEFAULT',
    'VIEW DEFAULT BROWSABLE orva vantorel intercom.orva',
  ]);
});

test("a release is signed with the owner's key, not with the one of the template", () => {
  const gradle = release.read('app/build.gradle');
  // The search starts at `buildTypes`, so the `release` block under `signingConfigs` before it is
  // not mistaken for the build type. `[^}]` keeps the match from running past a closing brace into
  // another block. Without a match `signing` is undefined and the next assertion fails.
  const [, signing] = /buildTypes \{[^]*?release \{[^}]*?signingConfig (\S+)/.exec(gradle) ?? [];
  assert.equal(signing, 'signingConfigs.release');
  assert.match(
    gradle,
    /signingConfigs \{\s*release \{\s*def path = System\.getenv\('RELEASE_KEYSTORE_FILE'\)/,
  );
});

test('the main activity checks each intent before the packages read it', () => {
  const activity = release.read('app/src/main/java/com/vantorel/mobile/zelo/MainActivity.kt');
  // The pattern wants the call on the line right after the opening brace, so a statement slipped
  // in before the check fails the test.
  for (const method of ['onCreate', 'onNewIntent'])
    assert.match(
      activity,
      new RegExp(
        `override fun ${method}\\(.*\\{\n *com\\.orva\\.phone\\.ActivityIntents\\.${method}\\(this, `,
      ),
    );
});

test('the app has the permissions that it uses, and no others', async () => {
  // The comparison includes order. The merged names are sorted, so the keys of PERMISSIONS must
  // stay in alphabetical order.
  assert.deepEqual(await mergedPermissions(release.manifest), Object.keys(PERMISSIONS));
});

test('push and crash reporting are set up from the environment', () => {
  assert.ok(release.has('app/google-services.json'));
  assert.match(release.read('app/build.gradle'), /com\.google\.gms\.google-services/);
  assert.match(release.read('app/build.gradle'), /sentry\.gradle/);
});

test('only a build for the local service allows plain HTTP, and only to the loopback hosts', async () => {
  const { $: released } = getMainApplicationOrThrow(release.manifest);
  // Both attributes must be absent, since either one could open the way for plain HTTP.
  assert.equal(released['android:networkSecurityConfig'], undefined);
  assert.equal(released['android:usesCleartextTraffic'], undefined);

  const local = await prebuild({ EXPO_PUBLIC_API_ENV: 'local' });
  const { $: application } = getMainApplicationOrThrow(local.manifest);
  assert.equal(application['android:networkSecurityConfig'], '@xml/network_security_config');
  const config = local.read('app/src/main/res/xml/network_security_config.xml');
  assert.match(config, /<base-config cleartextTrafficPermitted="false"/);
  assert.deepEqual(config.match(/[^>]+(?=<\/domain>)/g), ['localhost', '127.0.0.1', '10.0.2.2']);
});
