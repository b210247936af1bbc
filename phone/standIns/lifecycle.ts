import type { Android } from '../runtime/Android.ts';
import { recorded } from '../runtime/NativeModules.ts';

/** The app's state, the back key and links. */
export function installLifecycle(android: Android) {
  const { modules, timers, views } = android;
  let state = 'active';
  let launchLink: string | null = null;

  modules.turbo('AppState', {
    getConstants: () => ({ initialAppState: state }),
    getCurrentAppState: (done: (current: object) => void) => done({ app_state: state }),
  });
  modules.turbo('IntentAndroid', {
    ...recorded('openURL'),
    getInitialURL: () => launchLink,
    canOpenURL: () => true,
  });

  return {
    get isInBackground() {
      return state === 'background';
    },
    /** Before the start, 'background' gives a process without a screen, as a push does. */
    setState(next: 'active' | 'background') {
      state = next;
      timers.setPaused(next === 'background');
      if (android.hasStarted) android.emit('appStateDidChange', { app_state: next });
    },
    /** A native modal takes the key for itself. */
    pressBack() {
      const modal = views.shown().findLast(({ name }) => name.endsWith('ModalHostView'));
      if (modal) views.send(modal, 'topRequestClose');
      else android.emit('hardwareBackPress');
    },
    /** Before the start. */
    launchWithLink(url: string) {
      launchLink = url;
    },
    /** What the scripts would be given if they restarted now. */
    get launchLink() {
      return launchLink;
    },
    forgetLaunchLink() {
      launchLink = null;
    },
    openLink: (url: string) => android.emit('url', { url }),
  };
}

export type Lifecycle = ReturnType<typeof installLifecycle>;
