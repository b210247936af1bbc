/*
 * Tests, against a running test service, that an e-mail whose sending failed is kept, offered
 * again and not sent twice. Each test starts its own app and service, makes chosen requests fail
 * through service.control, and then compares the outcome of send with the bodies that reached the
 * service and the drafts that findUnsent still returns.
 */
import { startApp } from '../../jest/startApp';
import type { Service } from '../../service/index.ts';
import { startForTests, untilQuiet } from '../../service/testClient.ts';
import type * as Snackbar from '../components/overlays/SnackbarUtil';
import { AppActions } from '../state/AppActions';
import { sleep } from '../utils/timing';
import { EmailActions } from './EmailActions';
import type * as Unsent from './unsentEmails';

const { SEND_FAILURE, SEND_SUCCESS } = EmailActions;

let service: Service;
beforeEach(async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  service = await startForTests();
});
afterEach(async () => {
  await untilQuiet(service);
  await service.close();
});

async function start() {
  const app = await startApp(service);
  const { emails } = service.state.accounts.get('harborbakery')!;
  const { contactId, sentToAddress } = emails.at(-1)!;
  // Taken before a test sends anything. The service adds to this same array, so slicing from the
  // count gives just the test's own e-mails: with 5 at the start, the first one sent is at index
  // 5.
  const count = emails.length;
  return {
    ...app,
    ...app.load<typeof Unsent>('emails/unsentEmails'),
    sentBodies: () =>
      emails.slice(count).map(({ htmlContent }) => Buffer.from(htmlContent!, 'base64').toString()),
    send: (unsentId: string, body: string, to = sentToAddress!) =>
      app.run(
        EmailActions.send(
          { attachmentIds: [], body, recipient: contactId, subject: 'Hello', to, userId: null },
          { draft: { body, emailAddress: to, unsentId } },
        ),
        SEND_SUCCESS,
        SEND_FAILURE,
      ),
  };
}

/**
 * With loseAnswer the service carries out the request and the app gets no answer; with drop, used
 * further down, the e-mail doesn't reach the service at all.
 */
const lost = { contains: 'sendEmail', times: 1, loseAnswer: true };
const BODY = 'Dear [[contact.first_name]],<br>the rye&nbsp;is back';

test('an e-mail whose response is lost is found, at the latest by the next try', async () => {
  const { findUnsent, send, sentBodies } = await start();
  service.control.fail(lost);
  expect(await send('1', BODY)).toBe(SEND_SUCCESS);
  expect(sentBodies()).toHaveLength(1);

  const other = `${BODY}, and the stollen`;
  // The list request is dropped too, so the first try can't find out that the e-mail arrived. It
  // reports a failure and keeps the draft. The second try finds it, so the service holds two
  // bodies, one per text, and not three.
  service.control.fail(lost, { contains: 'emailList', times: 1, drop: true });
  expect(await send('2', other)).toBe(SEND_FAILURE);
  expect(await findUnsent({ unsentId: '2' })).toMatchObject({ body: other });
  expect(await send('2', other)).toBe(SEND_SUCCESS);
  expect(sentBodies()).toHaveLength(2);
  expect(await findUnsent({ unsentId: '2' })).toBeUndefined();
});

test('an e-mail whose styles the editor has written in another way is the same; one with another link is not', async () => {
  const { send, sentBodies } = await start();
  const letter = (style: string, page = 1) =>
    `<p style="${style}">The rye is <a style="${style}" href="https://a.example/?b=1&amp;page=${page}">back</a></p>`;
  // The hex digits 33 are 51, so both styles name the same colour and the second try adds no
  // e-mail. With page 2 in the link the letter is another one, and the count rises to 2.
  service.control.fail(lost, { contains: 'emailList', times: 1, drop: true });
  expect(await send('1', letter('color:#333'))).toBe(SEND_FAILURE);
  expect(await send('1', letter('color: rgb(51, 51, 51);'))).toBe(SEND_SUCCESS);
  expect(sentBodies()).toHaveLength(1);
  expect(await send('1', letter('color:#333', 2))).toBe(SEND_SUCCESS);
  expect(sentBodies()).toHaveLength(2);
});

// The second send has a new unsentId but the same text and address, so its success must also
// remove the draft kept under id 1.
test('an e-mail that was opened anew and sent leaves no failed one behind', async () => {
  const { findUnsent, send, sentBodies } = await start();
  service.control.fail({ contains: 'sendEmail', times: 1, drop: true });
  expect(await send('1', BODY, 'ann@example.com')).toBe(SEND_FAILURE);
  expect(await send('2', BODY, 'ann@example.com')).toBe(SEND_SUCCESS);
  expect(sentBodies()).toHaveLength(1);
  expect(await findUnsent({ emailAddress: 'ann@example.com' })).toBeUndefined();
});

// The first e-mail doesn't reach the service, so its retry has to send it even though a similar
// one has arrived in the meantime. A loose comparison, by subject or by contained words, would
// take that one for it and lose the first.
test.each([
  ['with the same subject', 'We are closed on Monday'],
  ['that holds all its words', 'The rye is back, and so is the stollen'],
])('another e-mail %s is not taken for the one that failed', async (_name, other) => {
  const { send, sentBodies } = await start();
  service.control.fail({ contains: 'sendEmail', times: 1, drop: true });
  expect(await send('1', 'The rye is back')).toBe(SEND_FAILURE);
  await send('2', other);
  expect(await send('1', 'The rye is back')).toBe(SEND_SUCCESS);
  expect(sentBodies()).toEqual([other, 'The rye is back']);
});

// Without times the failure lasts until clear, so both sends fail. Each address doubles as the
// unsentId; after the one to ben is sent again, the draft to ann must still be waiting.
test('the same text to two people waits for each of them', async () => {
  const { findUnsent, send } = await start();
  const addresses = ['ann@example.com', 'ben@example.com'];
  service.control.fail({ contains: 'sendEmail', errorStatus: 500 });
  for (const address of addresses) await send(address, 'Hello', address);
  service.control.clear();
  await send('ben@example.com', 'Hello', 'ben@example.com');
  const waiting = await Promise.all(addresses.map((emailAddress) => findUnsent({ emailAddress })));
  expect(waiting.map((draft) => draft?.unsentId)).toEqual(['ann@example.com', undefined]);
});

test('an e-mail that was not sent is offered again at a start and after an outage', async () => {
  const { dispatch, load, send, setConnected } = await start();
  const { queue } = load<typeof Snackbar>('components/overlays/SnackbarUtil').SnackbarUtil;
  // Emptying the queue with splice makes the next wait depend on a new offer. If none comes, the
  // loop goes on until the test times out.
  const untilOffered = async () => {
    while (queue.length === 0) await sleep(10);
    expect(queue.splice(0)).toMatchObject([{ message: 'Your email could not be sent.' }]);
  };
  // One failed send has to lead to three offers: right after the failure, after LOADED as at a
  // start, and when the connection returns.
  service.control.fail({ contains: 'sendEmail', errorStatus: 500, times: 1 });
  await send('1', BODY);
  await untilOffered();
  dispatch({ type: AppActions.LOADED });
  await untilOffered();
  setConnected(false);
  setConnected(true);
  await untilOffered();
});
