import localDatabase from '../database/localDatabase';
import { resetRecords } from '../database/resetRecords';
import { unsentEmails, type UnsentEmail } from '../emails/unsentEmails';
import { showAlert } from '../host/alert';
import { connectStore } from '../state/access';
import { mayReplaceRecords } from './unsentRecords';

jest.mock('../host/alert', () => ({ showAlert: jest.fn() }));

const write = (table: string, row: object) =>
  localDatabase.write(() => localDatabase.batch(localDatabase.get(table).prepareCreateFromDirtyRaw(row)));

const setDraft = (body: string) =>
  connectStore({
    getState: () => ({ app: {}, conversationScreens: { '15035550110': { messageInput: { body } } } }),
  } as never);

const outgoing = { kid: 'key', timelineElementId: 'key' };

beforeEach(async () => {
  jest.clearAllMocks();
  // The input of a conversation stays in the store after its text was sent.
  setDraft('');
  await resetRecords();
});

test('records that the service has are replaced without a question', async () => {
  await write('Contacts', { offlineSyncStatus: 'SYNCED' });
  await write('TimelineElements', { ...outgoing, sendStatus: 'sent' });
  await write('TimelineElements', { timelineElementId: 'received' });
  expect(await mayReplaceRecords()).toBe(true);
  expect(showAlert).not.toHaveBeenCalled();
});

test.each([
  ['a new contact', () => write('Contacts', { offlineSyncStatus: 'CREATED' })],
  ['a failed text', () => write('TimelineElements', { ...outgoing, sendStatus: 'error' })],
  ['an interrupted text', () => write('TimelineElements', outgoing)],
  ['a failed e-mail', () => unsentEmails.set('key', {} as UnsentEmail)],
  ['a draft', async () => setDraft('Hello')],
])('%s is discarded only if the user confirms', async (_name, prepare) => {
  await prepare();
  for (const [button, answer] of [false, true].entries()) {
    jest.mocked(showAlert).mockImplementationOnce((_title, _text, buttons) => buttons?.[button].onPress?.());
    expect(await mayReplaceRecords()).toBe(answer);
  }
});
