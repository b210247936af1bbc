/*
 * Keeps track of which devices are open on which account, and of each user's notification
 * preferences. A device is recorded twice: its token is in one account's `pushTokens`, and
 * `state.devices` maps the token to the user's e-mail address. Registering and removing both go
 * through `forget`, which keeps the two records in step. `sendPush` reads both to find the devices
 * and their users' preferences.
 */
import type { Schema } from '../../../src/generated/operations.generated.ts';
import type { Context } from '../../context.ts';
import type { ServiceModule } from '../../serviceModule.ts';
import type { ServiceState } from '../../state.ts';

type Preference = Schema['NotificationPreference'];

declare module '../../state.ts' {
  interface AccountData {
    /** The devices on which this account is open. */
    pushTokens: Set<string>;
    /** By the user's e-mail address, then by the preference's key. */
    notificationPreferences: Map<string, Map<string, Preference>>;
  }
}

/**
 * Goes through the accounts because `state.devices` knows the user of a token but not the account.
 * Deleting a token that isn't there does nothing, so an unknown token is harmless.
 */
function forget(state: ServiceState, token: string): void {
  state.devices.delete(token);
  for (const { pushTokens } of state.accounts.values()) pushTokens.delete(token);
}

const operations = {
  registerDevice: (
    { device }: { device: Schema['NotificationDeviceRegisterInput'] },
    { account, state, user }: Context,
  ): Schema['NotificationDevice'] => {
    // Has to run before the token is added, or it would remove the new entry too. It also moves a
    // device: a token registered under another account leaves that account and stops getting its
    // pushes.
    forget(state, device.fcm_token);
    account().pushTokens.add(device.fcm_token);
    state.devices.set(device.fcm_token, user.email);
    return { fcm_token: device.fcm_token };
  },

  removeDevice: (
    { device }: { device: Schema['NotificationDeviceRemoveInput'] },
    { state }: Context,
  ): Schema['NotificationDevice'] => {
    forget(state, device.fcm_token);
    return { fcm_token: device.fcm_token };
  },

  notificationPreferenceList: (
    _: unknown,
    { account, user }: Context,
  ): Schema['NotificationPreferenceList'] => ({
    notificationPreferences: [...(account().notificationPreferences.get(user.email)?.values() ?? [])],
  }),

  updateNotificationPreference: (
    { preference }: { preference?: Preference | null },
    { account, user }: Context,
  ): Preference => {
    // Merges the change over what is stored, so fields the caller leaves out keep their values.
    // Without a key it goes under the empty key, which is where `sendPush` looks for the sound. A
    // user's first change creates their map.
    const { notificationPreferences } = account();
    const own = notificationPreferences.get(user.email) ?? new Map<string, Preference>();
    const key = preference?.key ?? '';
    const changed = { ...own.get(key), ...preference };
    notificationPreferences.set(user.email, own.set(key, changed));
    return changed;
  },
};

export const devicesModule: ServiceModule = {
  operations,
  // Makes new collections on each call, so accounts don't share tokens or preferences.
  seed: () => ({ pushTokens: new Set(), notificationPreferences: new Map() }),
  outside: {
    'An in-app message with a link is pushed': {
      fields: { link: 'intercom.orva://tasks/new?campaign=tips' },
      run: ({ link }, { account, state }) => {
        const notification = { title: 'A tip from Orva', body: 'Tap to try it.' };
        for (const token of account().pushTokens)
          state.push.send(token, { data: { uri: link }, notification });
      },
    },
  },
};
