/*
 * Runs the app against a test service and checks that both agree on read marks, stars and
 * deletions when requests fail. Each test begins with `start`, which connects the app, loads the
 * list and then the elements of one conversation. Faults are set through `service.control`, an
 * action is dispatched, and `untilQuiet` lets the traffic settle before anything is compared. The
 * helpers ending in `Here` and `There` count the unread elements in the app's storage and in the
 * service's state.
 */
import { startApp } from '../../jest/startApp';
import type { Fault } from '../../service/control.ts';
import type { Service } from '../../service/index.ts';
import { startForTests, untilQuiet } from '../../service/testClient.ts';
import type * as Snackbars from '../components/overlays/SnackbarUtil';
import { TimelineActions } from './TimelineActions';
import type * as Lookups from './timelineLookups';

// Replaced by a function that does nothing, so changes of the unread count do not reach the
// launcher.
jest.mock('../host/launcherBadge', () => ({ setLauncherBadge: async () => {} }));

/**
 * Either outcome ends the wait for the list, so a failed fetch does not leave `start` hanging.
 */
const LIST_ENDS = [TimelineActions.FETCH_SUCCESS, TimelineActions.FETCH_FAILURE];

let service: Service;

/**
 * A function and not a constant, because `service` is replaced before each test.
 */
const bakery = () => service.state.accounts.get('harborbakery')!;

/** The app with a conversation of messages and calls, whose last incoming element is not an answered call. */
async function start() {
  const app = await startApp(service);
  // Just the types are imported at the top. The modules come from `app.load`, and the spy below is
  // placed on the copy obtained there.
  const lookups = app.load<typeof Lookups>('conversations/timelineLookups');
  const { SnackbarUtil } = app.load<typeof Snackbars>('components/overlays/SnackbarUtil');
  const said = jest.spyOn(SnackbarUtil, 'showSnackbar').mockImplementation(() => undefined);
  app.setConnected(true);
  await app.run(TimelineActions.fetch(), ...LIST_ENDS);
  // Both kinds are required because the deletion test removes messages and calls separately.
  const conversation = [...bakery().conversations.values()].find(({ elements }) =>
    ['message', 'call_log'].every((type) => elements.some((element) => element.type === type)),
  )!;
  const { id } = conversation;
  app.dispatch(TimelineActions.fetchElements(id));
  await untilQuiet(service);
  return {
    ...app,
    id,
    said,
    conversation,
    // Reads the stored rows of all conversations and keeps those whose number equals this
    // conversation's id.
    elements: async () =>
      lookups.queryElements().then((rows) => rows.filter(({ phoneNumber }) => phoneNumber === id)),
    unreadHere: async () => (await lookups.findTimeline(id))?.unreadCount,
    // Counts on the service's side what should be unread: incoming elements from the read time on,
    // without answered calls. An element created at exactly the read time counts. ISO times in one
    // format can be compared as strings.
    unreadThere: () =>
      conversation.elements.filter(
        ({ outgoing, data, createTime }) =>
          !outgoing && data.callType !== 'incoming' && createTime >= conversation.readTime,
      ).length,
    refresh: async () => {
      app.dispatch(TimelineActions.refresh());
      await untilQuiet(service);
    },
  };
}

beforeEach(async () => {
  // The tests provoke failures on purpose, and the errors logged for them would clutter the
  // output.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  service = await startForTests();
});
afterEach(async () => {
  // Also removes the spy that `start` puts on the snackbar, so recorded calls do not carry over.
  jest.restoreAllMocks();
  await service.close();
});

const OFFLINE: Fault = { drop: true };
const GENERIC = "Oh no! That didn't go as planned.\n Let's try again.";

test('texts that were read without a connection are not unread again with the next one', async () => {
  const app = await start();
  // Such an early read time makes the older incoming elements unread again. The count is then
  // above 1, and a later count of 1 can be told apart from it.
  app.conversation.readTime = '2000-01-01T00:00:00.000Z';
  service.play('A text arrives', { from: app.id });
  await app.refresh();
  expect(await app.unreadHere()).toBeGreaterThan(1);

  // This read mark does not get through. After the second text both sides must still show 1: the
  // mark has then reached the service and covers the older elements, but not the text that came
  // after it.
  service.control.fail(OFFLINE);
  app.dispatch(TimelineActions.markRead(app.id));
  await untilQuiet(service);
  service.play('A text arrives', { from: app.id });
  service.control.clear();
  await app.refresh();
  expect([await app.unreadHere(), app.unreadThere()]).toEqual([1, 1]);

  service.control.fail(OFFLINE);
  app.dispatch(TimelineActions.markRead(app.id));
  await untilQuiet(service);
  service.control.clear();
  // There is no refresh this time. Reporting the connection again has to be enough for the pending
  // mark to be sent, which brings both counts to 0.
  app.setConnected(true);
  await untilQuiet(service);
  expect([await app.unreadHere(), app.unreadThere()]).toEqual([0, 0]);
});

test('a text that is read while an older read mark is sent again stays read', async () => {
  const app = await start();
  service.control.fail(OFFLINE);
  app.dispatch(TimelineActions.markRead(app.id));
  await untilQuiet(service);
  service.control.clear();
  // The text arrives after the failed mark and before the next one. If the older mark prevailed in
  // the end, the service would count 1 instead of 0.
  service.play('A text arrives', { from: app.id });
  await app.run(TimelineActions.fetchElements(app.id), TimelineActions.FETCH_ELEMENTS_SUCCESS);
  app.dispatch(TimelineActions.markRead(app.id));
  await untilQuiet(service);
  expect([await app.unreadHere(), app.unreadThere()]).toEqual([0, 0]);
});

// An outage keeps the change and says nothing, so 1 stays unread. A refusal takes it back to 0 and
// tells the user.
test.each([
  ['message', 'an outage', OFFLINE, 1, []],
  ['message', 'a refusal', { errorStatus: 403 }, 0, [[GENERIC]]],
  ['call_log', 'an outage', OFFLINE, 1, []],
  ['call_log', 'a refusal', { errorStatus: 403 }, 0, [[GENERIC]]],
])('a %s that is marked unread during %s', async (elementType, _name, fault: Fault, unread, said) => {
  const app = await start();
  app.dispatch(TimelineActions.markRead(app.id));
  await untilQuiet(service);
  // The newest incoming element is chosen, so marking it unread gives a count of exactly 1.
  const { id } = app.conversation.elements.findLast(({ outgoing }) => !outgoing)!;
  service.control.fail(fault);
  const element = { timelineId: app.id, timelineElementId: id, elementType, isLastIncoming: true };
  app.dispatch(TimelineActions.markUnread(element));
  await untilQuiet(service);
  expect([await app.unreadHere(), app.said.mock.calls]).toEqual([unread, said]);
  service.control.clear();
  await app.refresh();
  await app.refresh();
  // With the fault gone, both sides must agree: the mark made during the outage has been delivered
  // late, and the refused one has not come back.
  expect([await app.unreadHere(), app.unreadThere()]).toEqual([unread, unread]);
});

// In the last case the service applies the change and just its answer is lost. The star must
// therefore stay, although the user sees the same message as after a real failure.
test.each<[string, Fault, boolean]>([
  ['is refused', { errorStatus: 403 }, false],
  ['fails', OFFLINE, false],
  ['arrives without a response', { loseAnswer: true, times: 1 }, true],
])('a star that %s is what the service has', async (_name, fault, starred) => {
  const app = await start();
  const { id } = app.conversation.elements.at(-1)!;
  // The fault is limited to the request that updates an element, so other requests still get
  // through.
  service.control.fail({ contains: 'updateTimelineElement', ...fault });
  app.dispatch(TimelineActions.starTimelineElement(app.id, id, true));
  await untilQuiet(service);
  const row = (await app.elements()).find(({ timelineElementId }) => timelineElementId === id);
  expect([Boolean(row!.starred), app.said.mock.calls]).toEqual([starred, [[GENERIC]]]);
});

test('of a conversation whose calls could not be deleted, the messages go', async () => {
  const app = await start();
  // Fails one deletion of calls and no more, which lets the second attempt below succeed.
  service.control.fail({ contains: 'deleteCallLogs', errorStatus: 500, times: 1 });
  // Reduced to distinct types, so the expectations do not depend on how many elements the
  // conversation has.
  const types = async () => [...new Set((await app.elements()).map(({ type }) => type))];
  expect(await types()).toContain('message');
  await app.run(TimelineActions.delete(app.id), TimelineActions.DELETE_ENDED);
  await untilQuiet(service);
  expect(await types()).toEqual(['call_log']);
  expect(app.said).toHaveBeenCalledWith(GENERIC);
  // The conversation can be deleted again after the partial failure, and this time the calls go as
  // well.
  await app.run(TimelineActions.delete(app.id), TimelineActions.DELETE_ENDED);
  expect(await types()).toEqual([]);
});
