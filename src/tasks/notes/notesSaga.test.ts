import { startApp } from '../../../jest/startApp';
import type { Service } from '../../../service/index.ts';
import { startForTests, untilQuiet } from '../../../service/testClient.ts';
import type * as Database from '../../database/recordHelpers';
import { NoteActions } from './NoteActions';
import type * as Save from './saveNote';

let service: Service;

beforeEach(async () => {
  service = await startForTests();
  jest.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(() => service.close());

const atService = () => service.state.accounts.get('harborbakery')!.notes;

async function start() {
  const app = await startApp(service);
  const { getRecords } = app.load<typeof Database>('database/recordHelpers');
  const [bride, office] = new Set([...atService().values()].map(({ contactId }) => contactId!));
  const rows = async () => {
    await untilQuiet(service);
    return getRecords({ tableName: 'Notes' }).fetch();
  };
  return { ...app, ...app.load<typeof Save>('tasks/notes/saveNote'), bride, office, rows };
}

test('only the newest fetch is stored, and it replaces the notes of the contact before', async () => {
  const { bride, dispatch, office, rows } = await start();
  dispatch(NoteActions.fetch({ contactId: bride }));
  expect(await rows()).toHaveLength(2);

  service.control.fail({ contains: 'noteList', times: 1, delayMs: 300 });
  dispatch(NoteActions.fetch({ contactId: bride }));
  await new Promise((resolve) => setTimeout(resolve, 100));
  dispatch(NoteActions.fetch({ contactId: office }));
  await new Promise((resolve) => setTimeout(resolve, 500));
  expect((await rows()).map(({ body }) => body)).toEqual([expect.stringContaining('walnuts')]);
});

test('each save hears its own outcome', async () => {
  const { bride, rows, saveNote } = await start();
  const note = { id: null, body: 'Went well', user: { id: 101 }, type: 'Call' };
  const [saved, ...failed] = await Promise.all([
    saveNote({ ...note, contactId: bride }),
    saveNote({ ...note, contactId: null }),
    saveNote({ ...note, contactId: bride, id: 1 }),
  ]);
  expect(failed).toEqual([null, null]);
  expect((await rows()).find(({ id }) => id === saved?.id)?.body).toBe('Went well');
  expect([...atService().values()].filter(({ body }) => body === 'Went well')).toMatchObject([
    { userId: 101, type: 'Call' },
  ]);
});

test('a row is removed only when the service has deleted the note', async () => {
  const { bride, dispatch, getState, rows } = await start();
  dispatch(NoteActions.fetch({ contactId: bride }));
  const [first, second] = (await rows()).map(({ id, noteId, contact }) => ({
    id,
    noteId: noteId!,
    contactId: contact.id!,
  }));

  dispatch(NoteActions.delete({ ...first, noteId: 1 }));
  expect(await rows()).toHaveLength(2);
  expect(getState().notes.updateNotesErrors).toEqual(['error deleting note']);

  dispatch(NoteActions.delete(first));
  expect((await rows()).map(({ id }) => id)).toEqual([second.id]);
});
