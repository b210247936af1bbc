import localDatabase from '../database/localDatabase';
import type { Contact } from '../database/models/Contact';
import { showAlert } from '../host/alert';
import { mayReplaceRecords } from './unsentRecords';

jest.mock('../host/alert', () => ({ showAlert: jest.fn() }));

const write = (offlineSyncStatus: string) =>
  localDatabase.write(async () => {
    await localDatabase.get<Contact>('Contacts').create((contact) => {
      contact.offlineSyncStatus = offlineSyncStatus;
    });
  }, 'test');

test('records that only the phone has are given up only with the word of the user', async () => {
  await write('SYNCED');
  expect(await mayReplaceRecords()).toBe(true);
  expect(showAlert).not.toHaveBeenCalled();

  await write('CREATED');
  for (const [button, answer] of [false, true].entries()) {
    jest.mocked(showAlert).mockImplementationOnce((_title, _text, buttons) => buttons?.[button].onPress?.());
    expect(await mayReplaceRecords()).toBe(answer);
  }
});
