/*
 * Logs what reaches the app from outside, such as calls, shared texts, shortcuts and
 * notifications, and offers trials that set such events off. The listeners are registered once for
 * the module and write through a replaceable log function, which the mounted event list points at
 * its own state. Trials either call the host functions directly or use the simulator object found
 * on globalThis. What they cause comes back through the listeners and appears as a line of text.
 */
import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { onShareReceived, takeSharedText } from '../../src/host/incomingShare';
import {
  createChannel,
  displayNotification,
  getLaunchPress,
  listenToNotifications,
  setCategories,
} from '../../src/host/notifications';
import type { NotificationPress, PushMessage } from '../../src/host/notificationTypes';
import { requestNotifications, requestPermission } from '../../src/host/permissions';
import { onCallEvent, openAndroidIntent, setProximityEnabled } from '../../src/host/phone';
import { AndroidIntent } from '../../src/host/phoneTypes';
import { onShortcut, popInitialAction, setShortcutItems } from '../../src/host/quickActions';
import type { Section } from '../section';
import { trialExamples } from '../Trial';

/**
 * Must be created before a notification is displayed, because display refers to it by id.
 */
const CHANNEL = { id: 'gallery', name: 'Gallery', description: 'Gallery', sound: 'complete.mp3' };
const CATEGORY = {
  id: 'call',
  actions: [
    { id: 'callBack', title: 'Call Back', opensApp: true },
    { id: 'ignore', title: 'Ignore', opensApp: false },
  ],
};
const MISSED_CALL = {
  data: { type: 'callMissed' },
  notification: { title: 'Missed call', body: 'Dana Reyes, (480) 555-0142' },
  category: CATEGORY.id,
};

/** Simulates events from outside the app. */
const phoneControls = () =>
  Reflect.get(globalThis, 'orvaHost') as {
    phone: { ring: (number: string) => void };
    incomingShare: { send: (text: string) => void };
    quickActions: { showMenu: () => void };
    notifications: { receive: (message: PushMessage) => void; closeApp: () => void };
  };

/**
 * Blank title and body are defaults that the message's notification overrides. The channel id
 * comes after the spread, so a message cannot replace it.
 */
const display = ({ data = {}, notification, category }: PushMessage) =>
  displayNotification({ title: '', body: '', ...notification, channelId: CHANNEL.id, data, category });

const describePress = ({ actionId, data, isPush }: NotificationPress) =>
  `${actionId} on ${isPush ? 'push' : 'local'} ${data.type}`;

/**
 * Lines logged before the event list mounts are dropped.
 */
let log: (line: string) => void = () => {};
/**
 * Holds the one setup run, so that mounting the list again does not register the listeners twice.
 */
let started: Promise<void> | undefined;

/**
 * Serves both the share event and the check at startup; null means that no text is waiting.
 */
function logSharedText(): void {
  const text = takeSharedText();
  if (text !== null) log(`shared: ${text}`);
}

/**
 * Subscribes to calls, shares and shortcuts before the first await, so events during the slower
 * setup are not missed. Channel and categories follow, ahead of the notification listeners whose
 * messages rely on them.
 */
async function listenToPhone(): Promise<void> {
  onCallEvent((event) => log(`call: ${event}`));
  onShareReceived(logSharedText);
  onShortcut(({ type }) => log(`shortcut: ${type}`));
  await setShortcutItems([{ type: 'add.task', title: 'Add task' }]);
  await createChannel(CHANNEL);
  await setCategories([CATEGORY]);
  await listenToNotifications({
    onForegroundMessage: (message) => {
      log(`foreground: ${message.data?.type}`);
      return message.notification && display(message);
    },
    onBackgroundMessage: ({ data }) => log(`background: ${data?.type}`),
    onPress: (press) => log(`press: ${describePress(press)}`),
  });
  // Picks up a text that was shared before the listener existed.
  logSharedText();
  const [shortcut, press] = await Promise.all([popInitialAction(), getLaunchPress()]);
  if (shortcut) log(`launch: ${shortcut.type}`);
  if (press) log(`launch: ${describePress(press)}`);
  log('ready');
}

function EventLog() {
  const [lines, setLines] = useState<string[]>([]);
  useEffect(() => {
    // The updater form appends to the latest lines, although this closure dates from the first
    // render.
    log = (line) => setLines((earlier) => [...earlier, line]);
    started ??= listenToPhone();
  }, []);
  return <Text testID="events">{lines.join('\n')}</Text>;
}

const trials: Record<string, () => unknown> = {
  'Place a call': async () => {
    await requestPermission('CALL_PHONE');
    await openAndroidIntent(AndroidIntent.CALL, 'tel:4805550142');
  },
  'Open the dialer': () => openAndroidIntent(AndroidIntent.DIAL, 'tel:*67%234805550142'),
  'Receive a call': () => phoneControls().phone.ring('4805550142'),
  'Enable the proximity sensor': () => setProximityEnabled(true),
  'Share a text with the app': () => phoneControls().incomingShare.send('See you at ten'),
  'Hold the app icon': () => phoneControls().quickActions.showMenu(),
  'Show a notification': async () => {
    await requestNotifications();
    await display(MISSED_CALL);
  },
  'Close the app and receive a push': async () => {
    await requestNotifications();
    // Has to come before receive, so that the push arrives while the app counts as closed.
    phoneControls().notifications.closeApp();
    phoneControls().notifications.receive(MISSED_CALL);
  },
};

const section: Section = {
  title: 'Calls, shares and notifications',
  examples: [{ name: 'Events that reached the app', element: <EventLog /> }, ...trialExamples(trials)],
};
export default section;
