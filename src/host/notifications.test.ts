/*
 * Drives `listenToNotifications` through the callbacks it hands to the Expo mocks: a test takes a
 * handler out of the recorded calls, invokes it as the system would, and checks what reaches
 * `listeners`. Registration is repeated before each test on cleared mocks, so index 0 is the
 * current test's handler. The set of reported presses lives in the tested module and is not reset
 * between tests, so the tests that report a press need different ones.
 */
import * as Expo from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { getAppState } from './appState';
import { getLaunchPress, listenToNotifications } from './notifications';

jest.mock('./appState');

const listeners = { onForegroundMessage: jest.fn(), onBackgroundMessage: jest.fn(), onPress: jest.fn() };
/**
 * The messages that the listeners get must contain neither `dataString` nor a null `notification`.
 */
const remoteMessage = { data: { type: 'smsMessage', dataString: null }, notification: null };

const notification = (identifier: string, trigger: object) =>
  ({
    date: 1,
    request: { identifier, trigger, content: { data: { type: 'smsMessage' } } },
  }) as unknown as Expo.Notification;
const push = notification('push', { type: 'push', remoteMessage });
const local = notification('local', { type: 'channel', channelId: 'main' });

const runTask = (data: object) =>
  jest
    .mocked(defineTask)
    .mock.calls[0][1]({ data, error: null, executionInfo: { eventId: '1', taskName: '' } });

beforeEach(() => {
  jest.clearAllMocks();
  return listenToNotifications(listeners);
});

test('a foreground push is reported once and left to the app to show', async () => {
  jest.mocked(getAppState).mockReturnValue('active');
  await runTask(remoteMessage);
  // The task has reported nothing while the app is active, and `local` carries no remote message,
  // so only `push` yields a call.
  [push, local].forEach(jest.mocked(Expo.addNotificationReceivedListener).mock.calls[0][0]);
  expect(listeners.onForegroundMessage.mock.calls).toEqual([[{ data: { type: 'smsMessage' } }]]);
  expect(listeners.onBackgroundMessage).not.toHaveBeenCalled();

  const { handleNotification } = jest.mocked(Expo.setNotificationHandler).mock.calls[0][0]!;
  expect(await handleNotification(push)).toMatchObject({ shouldShowBanner: false, shouldShowList: false });
  expect(await handleNotification(local)).toMatchObject({ shouldShowBanner: true, shouldShowList: true });
});

test('the background task lasts until the listener has finished', async () => {
  jest.mocked(getAppState).mockReturnValue('background');
  const handled: unknown[] = [];
  listeners.onBackgroundMessage.mockImplementation(async (message) => {
    // Finishes a macrotask later: if the task did not await the listener, `handled` would still be
    // empty at the check.
    await new Promise(setImmediate);
    handled.push(message);
  });
  await runTask(remoteMessage);
  expect(handled).toEqual([{ data: { type: 'smsMessage' } }]);
});

test('a press that arrives as task, event and launch response counts once', async () => {
  const response = { actionIdentifier: 'markAsComplete', notification: local };
  // The task takes the press from this getter rather than from its own data.
  jest.mocked(Expo.getLastNotificationResponse).mockReturnValue(response);
  await runTask(response);
  jest.mocked(Expo.addNotificationResponseReceivedListener).mock.calls[0][0](response);
  expect(await getLaunchPress()).toBeNull();
  expect(listeners.onPress.mock.calls).toEqual([
    [{ notificationId: 'local', actionId: 'markAsComplete', data: { type: 'smsMessage' }, isPush: false }],
  ]);
});

test('a tap on a push that launched the app has the default action', async () => {
  const response = { actionIdentifier: Expo.DEFAULT_ACTION_IDENTIFIER, notification: push };
  jest.mocked(Expo.getLastNotificationResponse).mockReturnValue(response);
  expect(await getLaunchPress()).toMatchObject({ actionId: 'default', isPush: true });
});
