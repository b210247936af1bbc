/*
 * Runs the app against a test service and compares what both hold afterwards: the app's rows,
 * drafts and badge on one side, the service's conversations on the other. Each test gets a new
 * service in beforeEach and starts its own app with start, whose helpers dispatch an action and
 * wait for the one that ends it. Failures are arranged through service.control before the request
 * they should hit, and untilQuiet lets the work in the background end before anything is checked.
 * Modules of the running app are reached through app.load, while their static imports are types
 * only.
 */
import { setTimeout as sleep } from 'node:timers/promises';
import { startApp } from '../../jest/startApp';
import type { Service } from '../../service/index.ts';
import { addElement } from '../../service/modules/conversations/conversations.ts';
import { NEW_CUSTOMER } from '../../service/modules/conversations/sampleConversations.ts';
import { setClockAhead, startForTests, untilQuiet } from '../../service/testClient.ts';
import type * as Uploads from '../api/MultipartUpload';
import type * as ContactsWriter from '../contacts/contactsWriter';
import type * as Database from '../database/localDatabase';
import { EditionName } from '../flags/featureFlags';
import { asTransactionalNumber as idOf, type TransactionalNumber } from '../formatting/transactionalNumber';
import type * as Badge from '../notifications/updateBadgeCount';
import { AccountDetailsActions } from '../session/AccountDetailsActions';
import { AppActions } from '../state/AppActions';
import { SessionActions } from '../state/SessionActions';
import type * as SendQueue from './sendQueue';
import { SmsActions } from './SmsActions';
import { TimelineActions } from './TimelineActions';
import type * as Elements from './TimelineElementsTable';
import type * as Lookups from './timelineLookups';
import type * as Queries from './timelineQueries';
import type * as Timelines from './TimelinesTable';

/**
 * Jest lifts the jest.mock calls above the imports and lets their factories use outer variables
 * whose names begin with "mock". The factories read these two when a mocked module is first
 * loaded, so no import above may load one: the constants would not be set yet.
 */
const mockAlert = jest.fn();
const mockNotify = jest.fn();
jest.mock('../host/alert', () => ({ showAlert: mockAlert }));
jest.mock('../notifications/showLocalNotification', () => ({ showLocalNotification: mockNotify }));
jest.mock('../host/launcherBadge', () => ({ setLauncherBadge: async () => {} }));
// The factory has to fetch the real crypto module itself, as it may not refer to an import of this
// file. The ids stay random, so messages get different ones.
jest.mock('../host/digest', () => ({ randomUuid: () => jest.requireActual('node:crypto').randomUUID() }));

const DAY_MS = 24 * 60 * 60_000;
/**
 * A fetch ends with one or the other, so waiting for both keeps a failed one from hanging the
 * test, and the type that comes back tells which it was.
 */
const LIST_ENDS = [TimelineActions.FETCH_SUCCESS, TimelineActions.FETCH_FAILURE];
const ELEMENT_ENDS = [TimelineActions.FETCH_ELEMENTS_SUCCESS, TimelineActions.FETCH_ELEMENTS_FAILURE];

let service: Service;

/**
 * A function and not a constant, because the service is replaced before each test.
 */
const bakery = () => service.state.accounts.get('harborbakery')!;
/**
 * Searches the conversations of the whole account, so a text that went out twice, or to another
 * number, is found as well.
 */
const delivered = (text: string) =>
  [...bakery().conversations.values()].flatMap(({ elements }) =>
    elements.filter(({ data }) => data.message === text),
  );

/**
 * Starts an app on the current service and adds the helpers of these tests. It can be called twice
 * in one test, as for a restart, where the options give the second app the state that the first
 * one left.
 */
async function start(options?: Parameters<typeof startApp>[1]) {
  const app = await startApp(service, options);
  const { findTimeline, queryElements, queryTimelines } = app.load<typeof Lookups>(
    'conversations/timelineLookups',
  );
  // The counterpart of delivered: looks in the app's own database, where pending and failed
  // messages have rows too.
  const written = async (text: string) => (await queryElements()).filter(({ message }) => message === text);
  return {
    ...app,
    ...app.load<typeof Timelines>('conversations/TimelinesTable'),
    ...app.load<typeof Elements>('conversations/TimelineElementsTable'),
    findTimeline,
    queryElements,
    queryTimelines,
    written,
    // Takes a plain string so that a test can also ask for the key "undefined", under which new
    // messages share a draft.
    draftOf: (key: string) => app.getState().conversationScreens[key]?.messageInput.body,
    fetchList: () => app.run(TimelineActions.fetch(), ...LIST_ENDS),
    fetchElements: (id: TransactionalNumber) => app.run(TimelineActions.fetchElements(id), ...ELEMENT_ENDS),
    // Waits for the end of a fetch of elements and not for the send itself. The tests count on
    // such a fetch also after a refused, a failed or a blank message, so that the row shows the
    // outcome when this returns.
    send: (body: string, onceSent?: { type: string }) =>
      app.run(SmsActions.send({ phoneNumber: NEW_CUSTOMER, body }, { onceSent }), ...ELEMENT_ENDS),
    // Needs a row with this text, from which it takes the client key. The taps are dispatched
    // without a pause between them, so the second comes before the first can have finished.
    resend: async (text: string, taps = 1) => {
      const [{ kid }] = await written(text);
      for (let tap = 0; tap < taps; tap += 1) app.dispatch(SmsActions.resend(kid!, NEW_CUSTOMER));
      await untilQuiet(service);
    },
  };
}

beforeEach(async () => {
  // Resets the calls that mockAlert and mockNotify have counted, so that the numbers of alerts and
  // notifications hold for one test.
  jest.clearAllMocks();
  jest.spyOn(console, 'error').mockImplementation(() => {});
  service = await startForTests();
});
afterEach(() => service.close());

describe('fetching', () => {
  test('a failed fetch keeps the cursor; the next one brings the changes, the deletions and the badge', async () => {
    const app = await start();
    await app.fetchList();
    // The cursor must stay where it is when a fetch fails. If it moved on, the next fetch would
    // ask for changes after the failure, and the new text and the deletion would be missed.
    const cursor = app.getState().timelines.sync.lastUpdated;
    service.play('A text arrives');
    Object.assign(bakery().conversations.get('15035550232')!, {
      deleted: true,
      updateTime: new Date().toISOString(),
    });
    // Hits one request, recognised by a piece of its text, so the second fetchList goes through.
    service.control.fail({ contains: 'timelines(', errorStatus: 500, times: 1 });
    expect(await app.fetchList()).toBe(TimelineActions.FETCH_FAILURE);
    expect(app.getState().timelines.sync.lastUpdated).toBe(cursor);

    await app.fetchList();
    await app.until('UPDATE_BADGE_COUNT');
    expect((await app.findTimeline(NEW_CUSTOMER))?.unreadCount).toBe(2);
    expect(await app.findTimeline(idOf('15035550232'))).toBeNull();
    expect(app.getState().app.badgeCount).toBe(4);
  });

  // Both cases would lose the change if the cursor came from the phone's clock. With the clock a
  // day ahead, the first fetch would leave a cursor of tomorrow, and a change made today would
  // seem old; a clock set back after the fetch leaves the same gap.
  test.each([
    ['is ahead', DAY_MS, 0],
    ['was set back after a fetch', 0, -DAY_MS],
  ])('a change reaches the list of a phone whose clock %s', async (_name, aheadMs, laterMs) => {
    // Taken before the clock is moved, so the change bears the real time.
    const updateTime = new Date().toISOString();
    setClockAhead(aheadMs);
    try {
      const client = await start();
      await client.fetchList();
      setClockAhead(laterMs);
      // Any response tells the service's time.
      await client.run(AccountDetailsActions.load(), AccountDetailsActions.SUCCESS);
      Object.assign(bakery().conversations.get(NEW_CUSTOMER)!, { deleted: true, updateTime });
      await client.fetchList();
      expect(await client.findTimeline(NEW_CUSTOMER)).toBeNull();
    } finally {
      // In a finally block, so that a failed expectation does not leave the shifted clock to the
      // tests that follow.
      jest.useRealTimers();
    }
  });

  test('a refresh removes what a colleague has deleted since the last fetch, also after one that failed', async () => {
    const app = await start();
    await app.fetchList();
    const id = idOf('15035550232');
    Object.assign(bakery().conversations.get(id)!, { deleted: true, updateTime: new Date().toISOString() });
    const refresh = () => app.run(TimelineActions.refresh(), ...LIST_ENDS);
    // Without a number of times the failure lasts until clear is called. The refresh that fails
    // must not use up the deletion, which the second one still has to bring.
    service.control.fail({ contains: 'timelines(', errorStatus: 500 });
    expect(await refresh()).toBe(TimelineActions.FETCH_FAILURE);
    service.control.clear();
    expect(await refresh()).toBe(TimelineActions.FETCH_SUCCESS);
    expect(await app.findTimeline(id)).toBeNull();
  });

  test('a long conversation comes in pages of 100', async () => {
    const app = await start();
    // More than 200 elements make two full pages certain. The elements run from old to new, so
    // at(-100) is the oldest of the first page: with 250 of them the first page holds 150 to 249
    // and the next one 50 to 149. A total of 200 rows shows that the pages do not overlap.
    const { id, elements } = [...bakery().conversations.values()].find((one) => one.elements.length > 200)!;
    await app.fetchElements(id);
    expect(await app.queryElements().fetchCount()).toBe(100);
    await app.run(
      TimelineActions.fetchElementPage(id, elements.at(-100)!.id),
      TimelineActions.FETCH_ELEMENT_PAGE_SUCCESS,
    );
    expect(await app.queryElements().fetchCount()).toBe(200);
  });

  test.each([
    ['call list', TimelineActions.enterTimelineCallList],
    ['conversation', TimelineActions.enterTimeline],
  ])('an open %s is fetched again after a push for another one cut its fetch short', async (_name, enter) => {
    const app = await start();
    const caller = idOf('15035550232');
    // Slows down the first request for this caller only. The fetch for NEW_CUSTOMER starts within
    // these 200 ms and cuts it short, so the caller's elements can be loaded at the end only if
    // they were fetched again.
    service.control.fail({ contains: caller, delayMs: 200, times: 1 });
    app.dispatch(TimelineActions.fetchElements(caller));
    app.dispatch(enter(caller));
    await app.fetchElements(NEW_CUSTOMER);
    await untilQuiet(service);
    expect(app.getState().timelines.elementsStates[caller]?.elementsLoaded).toBe(true);
  });

  test('an unsent message does not hide the history before it', async () => {
    const app = await start();
    // This row is newer than what the service holds. A fetch that began at the newest local row
    // would ask for later elements only and leave out the customer's earlier question.
    await app.storeOutgoingMessage({ phoneNumber: NEW_CUSTOMER, body: 'Unsent' });
    await app.fetchElements(NEW_CUSTOMER);
    expect(await app.written('Do you have any gluten-free bread today?')).toHaveLength(1);
  });
});

test('the badge counts the invitation to a practice text only while the list shows its row', async () => {
  const app = await start();
  const badge = async () => {
    await app.load<typeof Badge>('notifications/updateBadgeCount').updateBadgeCount();
    return app.getState().app.badgeCount;
  };
  // With this edition and no conversations the invitation alone makes the badge 1. The two
  // conversations stored next carry no unread messages, so once they take the invitation's place
  // the badge is 0.
  const accountDetails = { accountConfig: { editionName: EditionName.Freemium } };
  app.dispatch({ type: AccountDetailsActions.SUCCESS, accountDetails });
  expect(await badge()).toBe(1);
  await app.createOrUpdateTimelines(
    ['1', '2'].map((id) => ({ id, lastElement: { id, createTime: Date.now() } })),
  );
  expect(await badge()).toBe(0);
});

describe('sending', () => {
  test("the service's copy replaces the optimistic row; blanks are not sent", async () => {
    const app = await start();
    await app.send('  ');
    await app.send(' Yes, two kinds ');
    // Found without the spaces around it, so the text is trimmed before it is stored.
    const rows = await app.written('Yes, two kinds');
    // The row must bear the id that the service gave. An optimistic row left beside it would make
    // the first list longer than the second.
    expect(rows.map((row) => row.timelineElementId)).toEqual(delivered('Yes, two kinds').map(({ id }) => id));
    // One element is the customer's own from the service, the other is the reply; a row for the
    // blank text would make it three.
    expect(await app.queryElements().fetchCount()).toBe(2);
  });

  // The columns are the status, the alerts, the notifications and the recorded error code. A 429
  // alerts the user and is recorded in the state, while a 403 gives a local notification and
  // records nothing; the row keeps its code in both cases.
  test.each([
    [429, 1, 0, 429],
    [403, 0, 1, null],
  ])(
    'a refusal with %d keeps the message as failed',
    async (errorStatusCode, alerts, notifications, recorded) => {
      const app = await start();
      service.play('The next message is refused', { status: String(errorStatusCode) });
      await app.send('Hello');
      expect((await app.written('Hello'))[0]._raw).toMatchObject({ sendStatus: 'error', errorStatusCode });
      expect(mockAlert).toHaveBeenCalledTimes(alerts);
      expect(mockNotify).toHaveBeenCalledTimes(notifications);
      expect(app.getState().timelines.mostRecentErrorCode).toBe(recorded);
    },
  );

  test('a text is sent while a picture that was written before it still uploads', async () => {
    const app = await start();
    const { MultipartUpload } = app.load<typeof Uploads>('api/MultipartUpload');
    // Stays open until the test resolves it, which holds the picture in its upload for as long as
    // the text needs to overtake it. Resolving with null gives no uploaded picture, so that
    // message ends as failed.
    const upload = Promise.withResolvers<null>();
    jest.spyOn(MultipartUpload, 'uploadMMS').mockReturnValue(upload.promise);
    const mediaPreview = { uri: 'data:image/png;base64,', type: 'image/png' };
    app.dispatch(SmsActions.send({ phoneNumber: NEW_CUSTOMER, body: 'The cake', mediaPreview }));
    await app.send('Do you like it?');
    expect((await app.written('Do you like it?')).map((row) => row.sendStatus)).toEqual([null]);
    expect((await app.written('The cake')).map((row) => row.sendStatus)).toEqual(['pending']);
    upload.resolve(null);
    await untilQuiet(service);
    expect((await app.written('The cake')).map((row) => row.sendStatus)).toEqual(['error']);
  });

  test('a text that waits for its turn at the sign-out is not sent, and can be retried', async () => {
    const app = await start();
    // The quotation marks make this match the whole text "One". Its request is held for 300 ms, so
    // at the sign-out after 100 ms it is still in flight and "Two" is waiting behind it.
    service.control.fail({ contains: '"One"', delayMs: 300, times: 1 });
    for (const body of ['One', 'Two']) app.dispatch(SmsActions.send({ phoneNumber: NEW_CUSTOMER, body }));
    await sleep(100);
    const { account, token } = app.getState().session;
    app.dispatch({ type: SessionActions.LOGOUT_SUCCESS });
    // Signs in to the same account again, so a queue that outlived the sign-out would have a valid
    // session to send "Two" with.
    app.dispatch({ type: SessionActions.LOGIN_SUCCESS, token });
    app.dispatch({ type: SessionActions.ACCOUNT_SET_SUCCESS, account });
    // Marks the app as started, upon which messages left pending become failed ones, as in the
    // test of a send that was cut short.
    app.dispatch(AppActions.setLoaded(true));
    await untilQuiet(service);
    expect(delivered('Two')).toEqual([]);
    expect((await app.written('Two')).map((row) => row.sendStatus)).toEqual(['error']);
  });

  test('a double retry sends once, and only then does the follow-up run', async () => {
    const app = await start();
    service.control.fail({ drop: true });
    // The follow-up is handed over here only. The retry does not name it again, so it has to
    // survive the failed attempt and run once the message has gone out.
    await app.send('Hello', { type: 'FOLLOW_UP' });
    expect(app.log('FOLLOW_UP')).toEqual([]);
    service.control.clear();
    await app.resend('Hello', 2);
    expect(delivered('Hello')).toHaveLength(1);
    expect(await app.written('Hello')).toHaveLength(1);
    expect(app.log('FOLLOW_UP')).toHaveLength(1);
  });

  test('a message whose response was lost is not sent again', async () => {
    const app = await start();
    // The service stores the message but its response is lost, and the fetch that would reveal
    // this is dropped too. The app therefore shows a failure although the message has arrived, and
    // the retry has to find that out before it sends.
    service.control.fail(
      { contains: 'sendSmsMessage', loseAnswer: true, times: 1 },
      { contains: 'timelineElements', drop: true, times: 1 },
    );
    await app.send('Hello');
    expect((await app.written('Hello'))[0].sendStatus).toBe('error');
    await app.resend('Hello');
    expect(delivered('Hello')).toHaveLength(1);
    // The status is 'sent' and not null, which a row made from the service's copy would have.
    expect((await app.written('Hello')).map((row) => row.sendStatus)).toEqual(['sent']);
  });

  test('the follow-up runs when a fetch shows that a send without response has arrived', async () => {
    const app = await start();
    // Unlike in the test before, the fetch after the send gets through, and it shows that the
    // message has arrived.
    service.control.fail({ contains: 'sendSmsMessage', loseAnswer: true, times: 1 });
    await app.send('Hello', { type: 'FOLLOW_UP' });
    await app.until('FOLLOW_UP');
  });

  test('the follow-up runs once when two fetches show the message at the same time', async () => {
    const app = await start();
    service.control.fail(
      { contains: 'sendSmsMessage', loseAnswer: true, times: 1 },
      { contains: 'timelineElements', drop: true, times: 1 },
    );
    await app.send('Hello', { type: 'FOLLOW_UP' });
    // Called directly, so the rows are brought up to date without the success action. The two
    // actions below then come back to back, and both find the message arrived while the follow-up
    // is still due.
    await app.load<typeof Queries>('conversations/timelineQueries').fetchNewElements(NEW_CUSTOMER);
    const fetched = { type: TimelineActions.FETCH_ELEMENTS_SUCCESS, timelineId: NEW_CUSTOMER };
    app.dispatch(fetched);
    app.dispatch(fetched);
    await app.until('FOLLOW_UP');
    // Gives a second follow-up the time to appear before they are counted.
    await untilQuiet(service);
    expect(app.log('FOLLOW_UP')).toHaveLength(1);
  });

  test('a message that cannot be stored is not sent, and returns to its draft', async () => {
    const app = await start();
    const database = app.load<typeof Database>('database/localDatabase').default;
    // Fails one write only, the first after the start, which is the one that would store the
    // message.
    jest.spyOn(database, 'write').mockRejectedValueOnce(new Error('The disk is full'));
    await app.send('Hello');
    expect(delivered('Hello')).toEqual([]);
    // The text comes back to the draft that new messages share and not to one under NEW_CUSTOMER,
    // whose conversation could not be stored.
    expect(app.draftOf('undefined')).toBe('Hello');
  });

  test('a foreign number of ten digits does not become a North American one', async () => {
    const app = await start();
    const phoneNumber = idOf('6561234567');
    // The first attempt fails so that the number also passes through the stored row and the retry.
    // A 1 put before the ten digits on either way would show in the number of the delivered
    // element.
    service.control.fail({ contains: 'sendSmsMessage', errorStatus: 500, times: 1 });
    await app.run(SmsActions.send({ phoneNumber, body: 'Hello' }), ...ELEMENT_ENDS);
    await app.run(SmsActions.resend((await app.written('Hello'))[0].kid!, phoneNumber), ...ELEMENT_ENDS);
    expect(delivered('Hello').map((element) => element.phoneNumber)).toEqual([phoneNumber]);
  });

  test('an earlier deletion of the conversation does not take an unsent message with it', async () => {
    const app = await start();
    await app.fetchList();
    await app.run(TimelineActions.delete(NEW_CUSTOMER), TimelineActions.DELETE_ENDED);
    service.control.fail({ contains: 'sendSmsMessage', errorStatus: 500, times: 1 });
    await app.send('Hello');
    // The service still knows the conversation as deleted, and this fetch can report it. The row
    // has to stay, as it carries a message that exists nowhere else.
    await app.fetchList();
    expect(await app.findTimeline(NEW_CUSTOMER)).not.toBeNull();
    await app.resend('Hello');
    expect(delivered('Hello')).toHaveLength(1);
  });

  test('a retry carries the business card; refused with 400, it returns to the draft', async () => {
    const app = await start();
    const file = { data: btoa('BEGIN:VCARD'), filename: 'Maya.vcf', type: 'vcf', uri: '' } as const;
    // The two failures are used up by the first attempts at "My card" and "Hello", which leaves a
    // failed row of each to retry.
    service.control.fail({ contains: 'sendSmsMessage', errorStatus: 500, times: 2 });
    await app.run(SmsActions.send({ phoneNumber: NEW_CUSTOMER, body: 'My card', file }), ...ELEMENT_ENDS);
    await app.send('Hello');
    await app.resend('My card');
    // The retry is given the client key and the number only, so the card must have been kept with
    // the message.
    expect(delivered('My card')[0].data.mediaUrls?.[0].contentType).toBe('text/vcard');
    service.play('The next message is refused', { status: '400' });
    await app.resend('Hello');
    // A 400 takes the row away and gives the text back for editing, whereas a 429 or 403 leaves a
    // failed row. The draft lies under the number here, as the conversation is stored.
    expect(await app.written('Hello')).toEqual([]);
    expect(app.draftOf(NEW_CUSTOMER)).toBe('Hello');
  });

  test('a send that the end of the process cut short can be retried', async () => {
    const app = await start();
    // Stores the row without sending anything, which is what remains when the process ends between
    // the two steps.
    await app.storeOutgoingMessage({ phoneNumber: NEW_CUSTOMER, body: 'Hello' });
    app.dispatch(AppActions.setLoaded(true));
    await untilQuiet(service);
    expect((await app.written('Hello'))[0].sendStatus).toBe('error');
  });

  test('a message without a row yet when the process ends is there at the next start, as not sent', async () => {
    const former = await start();
    former.dispatch(SmsActions.send({ phoneNumber: NEW_CUSTOMER, body: 'Hello' }));
    // Read right after the dispatch, before the row is written, so the message exists only as a
    // held entry. This copy is what the second app starts with.
    const { conversationScreens } = former.getState();
    expect(await former.written('Hello')).toEqual([]);
    await untilQuiet(service);
    // The first app has gone on and stored its row, so the held entry is released.
    expect(former.getState().conversationScreens).toEqual({});

    const app = await start({ state: { conversationScreens } });
    app.dispatch(AppActions.setLoaded(true));
    await untilQuiet(service);
    // The second app makes a row from the held entry but does not send it by itself; that is left
    // to the user's retry.
    expect((await app.written('Hello')).map((row) => row.sendStatus)).toEqual(['error']);
    expect(app.getState().conversationScreens).toEqual({});
  });

  test('a retry waits for the request that a killed process has left in flight', async () => {
    const app = await start();
    const { id: kid } = await app.storeOutgoingMessage({ phoneNumber: NEW_CUSTOMER, body: 'Hello' });
    // A promise that never settles stands for the request whose outcome the new process can't
    // learn. It is noted under the message's client key, by which the retry finds it.
    void app.load<typeof SendQueue>('conversations/sendQueue').noteRequest(kid, () => new Promise(() => {}));
    app.dispatch(AppActions.setLoaded(true));
    await untilQuiet(service);
    // Not awaited yet: the message has to reach the service while the retry is waiting. With the
    // same client key in the element added below, the retry can recognise it and need not send a
    // second copy.
    const isResent = app.run(SmsActions.resend(kid, NEW_CUSTOMER), ...ELEMENT_ENDS);
    await sleep(500);
    addElement(bakery(), NEW_CUSTOMER, { outgoing: true, data: { message: 'Hello', kid } });
    await isResent;
    expect(delivered('Hello')).toHaveLength(1);
    expect((await app.written('Hello')).map((row) => row.sendStatus)).toEqual(['sent']);
  });

  test('quick messages are all shown at once and arrive in their order, also after one that failed', async () => {
    const app = await start();
    const texts = ['One', 'Two', 'Three'];
    // "One" is held for 300 ms and the rows are checked after 150, so all three are still pending
    // then. "Two" fails when its turn comes and must not stop "Three".
    service.control.fail(
      { contains: '"One"', delayMs: 300, times: 1 },
      { contains: '"Two"', status: 500, times: 1 },
    );
    for (const body of texts) app.dispatch(SmsActions.send({ phoneNumber: NEW_CUSTOMER, body }));
    await sleep(150);
    const statuses = async () => {
      const rows = await Promise.all(texts.map(app.written));
      return rows.map(([row]) => row.sendStatus);
    };
    expect(await statuses()).toEqual(['pending', 'pending', 'pending']);
    // The service's copy has no status.
    while ((await statuses())[2] !== null) await sleep(50);
    const arrived = bakery()
      .conversations.get(NEW_CUSTOMER)!
      .elements.map(({ data }) => data.message);
    // Only the last two are compared, as the conversation already holds the customer's message.
    expect(arrived.slice(-2)).toEqual(['One', 'Three']);
    expect(await statuses()).toEqual([null, 'error', null]);
  });
});

describe('changing conversations', () => {
  test.each([
    ['one', TimelineActions.delete(NEW_CUSTOMER)],
    ['several', TimelineActions.deleteTimelines([NEW_CUSTOMER])],
  ])('deleting %s keeps the rows until the service agrees', async (_name, action) => {
    // The badge is updated after a refused deletion as well as after a successful one, so the same
    // action can end both runs below.
    const app = await start();
    await app.run(TimelineActions.fetchElements(NEW_CUSTOMER), 'UPDATE_BADGE_COUNT');
    expect(app.getState().app.badgeCount).toBe(1);
    // The text matches the request for one conversation and, as the beginning of its longer name,
    // the one for several.
    service.control.fail({ contains: 'deleteConversation', errorStatus: 500, times: 1 });
    await app.run(action, 'UPDATE_BADGE_COUNT');
    expect(await app.queryElements().fetchCount()).toBe(1);
    await app.run(action, 'UPDATE_BADGE_COUNT');
    expect([await app.queryTimelines().fetchCount(), await app.queryElements().fetchCount()]).toEqual([0, 0]);
  });

  test('a name that the service refuses is taken back, also after a second one', async () => {
    const app = await start();
    await app.fetchElements(NEW_CUSTOMER);
    const rename = (name: string) => app.dispatch(TimelineActions.updateTimelineName(NEW_CUSTOMER, name));
    const shownName = async () => (await app.findTimeline(NEW_CUSTOMER))?.name;
    rename('Regulars');
    await untilQuiet(service);
    // Both new names are refused. Each must fall back to "Regulars", the last name the service
    // took: going back by one step from "Neighbours" would show "Friends", which was refused too.
    service.control.fail({ contains: 'updateConversation', errorStatus: 500, times: 2 });
    rename('Friends');
    rename('Neighbours');
    await untilQuiet(service);
    expect(await shownName()).toBe('Regulars');

    // The service takes the name and only its response is lost. That is no refusal, so the new
    // name has to stay.
    service.control.fail({ contains: 'updateConversation', loseAnswer: true, times: 1 });
    rename('Friends');
    await untilQuiet(service);
    expect(await shownName()).toBe('Friends');
  });

  test('unread counts the incoming elements from the marked one on', async () => {
    const app = await start();
    const { id, elements } = [...bakery().conversations.values()][1];
    await app.fetchElements(id);
    // Marks the fourth element, which is itself counted again. Four of the elements from there to
    // the end are incoming, and the outgoing ones among them do not count.
    await app.updateReadTime(id, elements[3].id);
    expect((await app.findTimeline(id))?.unreadCount).toBe(4);
  });

  test('partial writes create nothing', async () => {
    const app = await start();
    // None of the three ids or keys has a row. These methods change what is there and must not
    // insert, or a late update would bring back a deleted conversation as a fragment.
    await app.updateTimeline(idOf('1'), { name: 'Gone' });
    await app.updateMessageStatus(idOf('1'), 'kid', 'sent');
    await app.starElement({ timelineId: idOf('1'), elementId: 'E0', starred: true });
    expect([await app.queryTimelines().fetchCount(), await app.queryElements().fetchCount()]).toEqual([0, 0]);
  });

  test('two merges at once make one conversation, named by the local contact', async () => {
    const app = await start();
    // Its number has a plus sign and the participant's has none, yet the two have to match.
    const contact = {
      id: 7,
      givenName: 'Ann',
      familyName: 'Lee',
      phoneNumbers: [{ number: '+15035550100', field: 'PHONE1' }],
    };
    await app
      .load<typeof ContactsWriter>('contacts/contactsWriter')
      .createOrUpdateContacts([contact], 'remote');
    const record = {
      id: '15035550100',
      name: 'My Group',
      participants: [{ phoneNumber: '15035550100', __typename: 'P' }],
    };
    // Both merges start before either has written. If each looked for the row and then inserted it
    // on its own, there would be two.
    await Promise.all([app.createOrUpdateTimelines([record]), app.createOrUpdateTimelines([record])]);
    const rows = await app.getRawTimelines();
    // Made of the number, the conversation's name and the contact's name in small letters without
    // spaces: 15035550100, "mygroup" and "annlee".
    expect(rows.map((row) => row.searchableString)).toEqual(['15035550100mygroupannlee']);
    // The participant takes the contact's id and names and loses __typename, which belongs to the
    // response only.
    expect(JSON.parse(rows[0].participants!)).toEqual([
      { phoneNumber: '15035550100', id: expect.any(String), contactId: 7, firstName: 'Ann', lastName: 'Lee' },
    ]);
  });

  test('the cleanups remove the oldest stale rows beyond 500 conversations and 100 elements, but no unsent message', async () => {
    const app = await start();
    // Among the stale ones a higher index is older: 0 is 91 days old and 4 is 95. The others are
    // all one day old.
    const aged = (index: number, stale: number) => ({
      id: `e${index}`,
      type: 'message',
      createTime: Date.now() - (index < stale ? 91 + index : 1) * DAY_MS,
    });
    await app.createOrUpdateTimelines(
      Array.from({ length: 502 }, (_, index) => ({ id: `${index}`, lastElement: aged(index, 5) })),
    );
    await app.createOrUpdateTimelineElements(
      idOf('9'),
      Array.from({ length: 120 }, (_, index) => aged(index, 30)),
    );
    // Puts an unsent message into conversation 3, the second oldest, which would otherwise have to
    // go.
    await app.storeOutgoingMessage({ phoneNumber: idOf('3'), body: 'Unsent' });
    await app.cleanupStaleTimelines();
    await app.cleanupStaleTimelineElements();
    const kept = (await app.getRawTimelines()).map(({ timelineId }) => timelineId);
    // 502 conversations are 2 too many, and the oldest are 4 and 3. Conversation 3 is spared for
    // its unsent message and 2 does not go in its place, so only 4 is missing.
    expect(['0', '1', '2', '3', '4'].filter((id) => kept.includes(idOf(id)))).toEqual(['0', '1', '2', '3']);
    const elements = (await app.queryElements()).map((row) => row.timelineElementId);
    // 120 elements are 20 too many, so the 20 oldest of the 30 stale ones go, e29 down to e10, and
    // e9 is the first to stay. The 100 that are left and the unsent message make 101.
    expect([elements.length, elements.includes('e9'), elements.includes('e10')]).toEqual([101, true, false]);
  });
});
