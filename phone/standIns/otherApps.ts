/*
 * Stands in for the modules through which the app meets other apps, all registered on one
 * `Android` object. Closure variables hold the user's side of each exchange: the functions
 * returned to a test write them, and the module functions read them when the app calls. The
 * address book works apart from this, with one map shared between the returned value and the
 * `Contact` class.
 */
import { randomUUID } from 'node:crypto';
import type { Android } from '../runtime/Android.ts';
import { recorded } from '../runtime/NativeModules.ts';
import { SharedObject } from '../runtime/sharedObjects.ts';

type QuickAction = { id: string; title: string; params?: object };
type Details = Record<string, unknown>;

/** Intents, sharing in both directions, the clipboard and the launcher's shortcuts. */
export function installOtherApps(android: Android) {
  const { modules } = android;
  // Does nothing until the app starts an activity. Each start puts the newest promise's resolver
  // here, so an earlier promise that is still open can no longer be resolved.
  let finishActivity = () => {};
  let sharedPayloads: object[] = [];
  let launchAction: QuickAction | null = null;
  let clipboard = '';

  modules.expo('ExpoIntentLauncher', {
    // Android returns the result only when the user comes back.
    startActivity: () => new Promise((resolve) => (finishActivity = () => resolve({ resultCode: 0 }))),
  });
  modules.turbo('ShareModule', { share: () => ({ action: 'sharedAction' }) });
  modules.expo('ExpoSharing', {
    shareAsync: (address: string) => void android.disk.readFile(address),
    getSharedPayloads: () => sharedPayloads,
    clearSharedPayloads: () => void (sharedPayloads = []),
  });
  modules.expo('ExpoQuickActions', {
    ...recorded('setItems'),
    isSupported: () => true,
    maxCount: 4,
    // A getter reads the variable on access, whereas a plain property would keep the null from
    // installation.
    get initial() {
      return launchAction;
    },
  });
  modules.expo('ExpoClipboard', {
    getStringAsync: () => clipboard,
    setStringAsync(text: string) {
      clipboard = text;
      return true;
    },
  });

  return {
    /** The user returns from the activity that the app started last. */
    finishActivity: () => finishActivity(),
    shareText(value: string) {
      // Replaces the former payload, and does so before the event, so a listener that asks at once
      // gets the new text.
      sharedPayloads = [{ value, shareType: 'text', mimeType: 'text/plain' }];
      android.emit('url', { url: 'orva://expo-sharing' });
    },
    /** Before the start. */
    launchWithQuickAction: (action: QuickAction) => void (launchAction = action),
    pickQuickAction: (action: QuickAction) => modules.emit('ExpoQuickActions', 'onQuickAction', action),
    get clipboard() {
      return clipboard;
    },
    copy: (text: string) => void (clipboard = text),
  };
}

/** The phone's contacts, by id, in the shape that expo-contacts uses. */
export function installAddressBook({ modules }: Android): Map<string, Details> {
  const entries = new Map<string, Details>();

  class Contact extends SharedObject {
    readonly id: string;

    constructor(id: string) {
      super();
      this.id = id;
    }

    static getAllDetails() {
      // The defaults come first, so stored details override them: a contact saved with only a name
      // still reports empty lists.
      return [...entries].map(([id, details]) => ({ id, emails: [], phones: [], addresses: [], ...details }));
    }

    static create(details: Details) {
      const id = randomUUID();
      entries.set(id, details);
      return new Contact(id);
    }

    patch(details: Details) {
      // An undefined value keeps the old one, while null or an empty list overwrites it.
      const changes = Object.entries(details).filter(([, value]) => value !== undefined);
      entries.set(this.id, { ...entries.get(this.id), ...Object.fromEntries(changes) });
    }

    delete() {
      entries.delete(this.id);
    }
  }

  modules.expo('ExpoContactsNext', { Contact });
  return entries;
}
