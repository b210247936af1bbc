/*
 * Tests calls, sharing, shortcuts, pushes and notifications against the host object `orvaHost`,
 * which plays the phone around the app. `launch` starts the app anew for each test; after that a
 * test acts through buttons on the page, through `host` or by a push from the service. The app
 * writes what reaches it to an event log, and `expectEvents` compares that log in full, so
 * missing, extra and misplaced entries all fail.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { open, type Session } from './harness.ts';
import { press as pressOn } from './steps.ts';

let session: Session;
before(async () => {
  session = await open({ target: 'gallery', goto: false });
});
after(async () => {
  await session.close();
  assert.deepEqual(session.pageErrors, []);
});

/**
 * The text is appended to "orvaHost." and evaluated in the page, so it may be a method call or a
 * plain property.
 */
const host = <Result>(call: string) => session.page.evaluate<Result>(`orvaHost.${call}`);
const press = (name: string) => pressOn(session.page, name);

/** Waits for the last of the events, then compares the whole log. */
async function expectEvents(...expected: string[]): Promise<void> {
  const log = session.page.getByTestId('events');
  // The log has one event per line, but Playwright treats line breaks as blanks when matching
  // text, so the events are joined with blanks here.
  await log.filter({ hasText: expected.join(' ') }).waitFor();
  assert.deepEqual((await log.innerText()).split('\n'), expected);
}

async function launch(query = ''): Promise<void> {
  // Going from one address to another that differs only after the # would not reload the page. The
  // blank page in between forces a cold start.
  await session.page.goto('about:blank');
  await session.page.goto(`${session.service.url}/${query}#/phone`);
  await session.page.getByTestId('events').filter({ hasText: 'ready' }).waitFor();
  // Everything is granted once the app is ready, so a test that needs a refusal must set it after
  // `launch`.
  await host('permissions.setAll("granted")');
}

async function sendPush(type: string, title?: string): Promise<void> {
  const message = {
    data: { type },
    category: 'call',
    ...(title && { notification: { title, body: 'Dana' } }),
  };
  // The token is read for each push, so one sent after a renewal goes to the new token.
  session.service.state.push.send(await host('push.getToken()'), message);
}

test('a call is dialled, answered and ended, and another is missed', async () => {
  await launch();
  await press('Place a call');
  await session.page.getByRole('dialog', { name: 'Phone' }).getByText('4805550142').waitFor();
  await session.shot('phone-call');
  await press('Answer');
  assert.deepEqual(await host('phone.getCall()'), { number: '4805550142', status: 'Connected' });
  await press('Hang up');
  await press('Receive a call');
  // This call is hung up without being answered and therefore ends as missed, while the answered
  // one ended as disconnected.
  await host('phone.hangUp()');
  await expectEvents('ready', 'call: Offhook', 'call: Disconnected', 'call: Incoming', 'call: Missed');
});

test('the dialer places no call by itself, and a call needs its permission', async () => {
  await launch();
  await host('permissions.set("phone", "blocked")');
  await press('Open the dialer');
  await session.page.getByText('*67#4805550142').waitFor();
  await press('Close');
  await press('Place a call');
  await session.page.getByText('Permission denied').waitFor();
  // The log still holds only the start: neither the dialer nor the refused call may have produced
  // a call event.
  await expectEvents('ready');
  await press('Enable the proximity sensor');
  assert.equal(await host('phone.isProximityEnabled'), true);
});

test('shared text and shortcuts arrive at a cold start, once, and while the app runs', async () => {
  await launch('?share=Hello%20there&quickAction=snap');
  // What the app was started with is reported before it is ready. After the reload the same text
  // and shortcut must not arrive again.
  await expectEvents('shared: Hello there', 'launch: snap', 'ready');
  await session.page.reload();
  await expectEvents('ready');
  await press('Share a text with the app');
  await press('Hold the app icon');
  await press('Add task');
  await expectEvents('ready', 'shared: See you at ten', 'shortcut: add.task');
});

test('pushes from the service reach the foreground and the background, also with a new token', async () => {
  await launch();
  await sendPush('callMissed', 'Missed call');
  await session.page.getByRole('button', { name: 'Call Back' }).waitFor();
  // By itself the notification is shown for only a few seconds.
  await host('notifications.openShade()');
  await session.shot('phone-notification');
  await press('Call Back');
  await host('push.renewToken()');
  // In the foreground the press was on a local notification. From here on, pushes are logged as
  // background events or as presses on the push itself.
  await host('appState.set("background")');
  await sendPush('silent');
  await sendPush('voicemail', 'New voicemail');
  await session.page.getByRole('button', { name: /New voicemail/ }).click();
  await expectEvents(
    'ready',
    'foreground: callMissed',
    'press: callBack on local callMissed',
    'background: silent',
    'press: default on push voicemail',
  );
});

test('a notification cold-starts the closed app, once', async () => {
  await launch();
  await press('Close the app and receive a push');
  await press('Hide notifications');
  await session.shot('phone-closed');
  await press('Notifications: 1');
  await press('Call Back');
  // A press that starts the app is logged as a launch ahead of ready, not as a press, and the
  // reload must not repeat it.
  await expectEvents('launch: callBack on push callMissed', 'ready');
  await session.page.reload();
  await expectEvents('ready');
});

test('nothing is shown without the permission', async () => {
  await launch();
  await host('permissions.set("notifications", "blocked")');
  await press('Show a notification');
  // The list is read only after the attempt is done, since it would also be empty before anything
  // had happened.
  await session.page.getByTestId('Show a notification').getByText('done').waitFor();
  assert.deepEqual(await host('notifications.getShown()'), []);
});
