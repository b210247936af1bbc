/*
 * Plays the system's part for notifications in a browser: they appear in a shade, pushes come in
 * through `receive`, and presses come back through `press`. While the app is active and not
 * closed, a push goes to the foreground listener; otherwise one without a notification goes to the
 * background listener and the rest are shown. After `closeApp`, a press that opens the app is kept
 * in session storage across the restart, and `getLaunchPress` hands it over.
 */
import { getAppState, setAppState } from './appState.web';
import { exposeControls } from './controls';
import { randomUuid } from './digest';
import { NotificationShade, type ShownNotification } from './notificationShade';
import type {
  LocalNotification,
  NotificationCategory,
  NotificationChannel,
  NotificationListeners,
  NotificationPress,
  PushMessage,
} from './notificationTypes';
import { checkNotifications } from './permissions.web';
import { receivePushes } from './push.web';
import { restartApp } from './restart.web';
import { appendButton, appendElement, CHOICE } from './systemDialog';

const LAUNCH_PRESS_KEY = 'orva.launchPress';
const CATEGORIES_KEY = 'orva.notificationCategories';
const HOME_SCREEN = 'position:fixed;inset:0;z-index:99997;display:grid;place-items:center;background:#33475b';

const channels = new Map<string, NotificationChannel>();
const shade = new NotificationShade(press);
let listeners: NotificationListeners | null = null;
let isAppClosed = false;

// Like the system, the twin knows the categories before the app has set them again.
const readCategories = (): NotificationCategory[] => JSON.parse(localStorage.getItem(CATEGORIES_KEY) ?? '[]');

async function show(
  notification: Omit<ShownNotification, 'id' | 'actions'>,
  category: string | undefined,
): Promise<void> {
  // Without the permission the notification is dropped silently, and the caller's promise still
  // resolves.
  if ((await checkNotifications()) !== 'granted') return;
  const actions = readCategories().find(({ id }) => id === category)?.actions ?? [];
  shade.add({ ...notification, id: randomUuid(), actions });
}

function press({ id, data, isPush, actions }: ShownNotification, actionId: string): void {
  const pressed: NotificationPress = { notificationId: id, actionId, data, isPush };
  // A press on the notification itself matches no action and so opens the app; a button decides by
  // its own `opensApp`.
  const opensApp = actions.find((action) => action.id === actionId)?.opensApp ?? true;
  shade.remove(id);
  shade.setOpen(false);
  // Returns before `onPress`, so the restarted app gets the press from `getLaunchPress` alone.
  if (opensApp && isAppClosed) {
    sessionStorage.setItem(LAUNCH_PRESS_KEY, JSON.stringify(pressed));
    return restartApp();
  }
  // A button with `opensApp: false` reaches `onPress` even while the home screen is up, and the
  // app state stays as it is.
  if (opensApp) setAppState('active');
  listeners?.onPress(pressed);
}

async function receive(message: PushMessage): Promise<void> {
  const { data = {}, notification, category } = message;
  if (getAppState() === 'active' && !isAppClosed) await listeners?.onForegroundMessage(message);
  else if (!notification) await listeners?.onBackgroundMessage(message);
  else await show({ title: '', body: '', ...notification, data, isPush: true }, category);
}

/** Covers the app with a home screen. Opening it again, by its icon or by a notification, is a cold start. */
function closeApp(): void {
  isAppClosed = true;
  setAppState('background');
  const homeScreen = appendElement(document.body, 'div', HOME_SCREEN);
  appendButton(homeScreen, 'Open Orva', restartApp, `${CHOICE};width:160px;font:16px sans-serif`);
}

exposeControls('notifications', {
  channels,
  getShown: () => shade.shown,
  openShade: () => shade.setOpen(true),
  /** Delivers a push without the service. */
  receive,
  closeApp,
});

export async function getLaunchPress(): Promise<NotificationPress | null> {
  const stored = sessionStorage.getItem(LAUNCH_PRESS_KEY);
  // Removed on reading, so that a later reload does not report the press again.
  sessionStorage.removeItem(LAUNCH_PRESS_KEY);
  return JSON.parse(stored ?? 'null');
}

export async function listenToNotifications(given: NotificationListeners): Promise<void> {
  // Set before the await, so a push that arrives while `receivePushes` is still pending finds its
  // listeners.
  listeners = given;
  await receivePushes(receive);
}

export const displayNotification = ({
  channelId,
  title,
  body,
  data,
  category,
}: LocalNotification): Promise<void> =>
  show({ title, body, data, sound: channels.get(channelId)?.sound, isPush: false }, category);

export const cancelNotification = async (id: string): Promise<void> => shade.remove(id);

export const cancelAllNotifications = async (): Promise<void> =>
  shade.shown.forEach(({ id }) => shade.remove(id));

export async function createChannel(channel: NotificationChannel): Promise<void> {
  channels.set(channel.id, channel);
}

export async function deleteChannel(id: string): Promise<void> {
  channels.delete(id);
}

export async function setCategories(categories: NotificationCategory[]): Promise<void> {
  // Replaces the whole stored list: a category that is left out gives no actions to notifications
  // shown from then on.
  localStorage.setItem(CATEGORIES_KEY, JSON.stringify(categories));
}
