/*
 * Runs the app against a test service and checks that fetches, saves and deletions leave the right
 * notes on both sides. A test queues its faults with service.control.fail, then acts, then
 * compares rows(), the phone's table, with atService(), the service's notes. The service is
 * started anew for each test.
 */
import { startApp } from '../../../jest/startApp';
import type { Service } from '../../../service/index.ts';
import { startForTests, untilQuiet } from '../../../service/testClient.ts';
import type * as Database from '../../database/recordHelpers';
import { NoteActions } from './NoteActions';
import type * as Save from './saveNote';

let service: Service;

beforeEach(async () => {
  service = await startForTests();
  // The tests provoke failures on purpose, so console.error is muted.
  jest.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(async () => {
  jest.restoreAllMocks();
  await service.close();
});

/**
 * A function, because service is replaced before each test.
 */
const atService = () => service.state.accounts.get('harborbakery')!.notes;

async function start() {
  const app = await startApp(service);
  const { getRecords } = app.load<typeof Database>('database/recordHelpers');
  // A Set keeps the order of first appearance, so these are the first two different contacts among
  // the service's notes.
  const [bride, office] = new Set([...atService().values()].map(({ contactId }) => contactId!));
  // A dispatch returns before its requests have ended, so the table is read only after untilQuiet.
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

  // The first fetch is held up for 300 ms, but the second starts after 100 ms and cancels it. The
  // wait of 500 ms lets the late response come in, which must not change the rows.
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
  // Both saves run at once, so the shared flags couldn't tell them apart. The one without a
  // contact throws before anything is sent and resolves to null.
  const [saved, failed] = await Promise.all([
    saveNote({ ...note, contactId: bride }),
    saveNote({ ...note, contactId: null }),
  ]);
  expect(failed).toBeNull();
  expect((await rows()).find(({ id }) => id === saved?.id)?.body).toBe('Went well');
  expect([...atService().values()].filter(({ body }) => body === 'Went well')).toMatchObject([
    { userId: 101, type: 'Call' },
  ]);
});

test('a note that a colleague deletes while it is edited is created again, once', async () => {
  const { bride, rows, saveNote } = await start();
  const opened = [...atService().values()].find(({ contactId }) => contactId === bride)!;
  // Removed at the service directly, so the app doesn't know of it yet.
  atService().delete(opened.id);
  const note = { id: opened.id, kid: 'edited', body: 'Typed', contactId: bride, user: { id: 101 } };
  // The first save fails because the note is gone, and the list that would prove it is dropped, so
  // the error stands. The second save gets the list, misses the id there and creates the note.
  service.control.fail({ contains: 'noteList', times: 1, drop: true });
  expect(await saveNote(note)).toBeNull();
  expect(await saveNote(note)).not.toBeNull();
  await rows();
  expect([...atService().values()].filter(({ body }) => body === 'Typed')).toHaveLength(1);
});

const DAY_MS = 24 * 60 * 60_000;
/**
 * With loseAnswer the service stores the note but its response is lost; with drop the request
 * never arrives.
 */
const lost = { contains: 'UpdateOrCreateNote', times: 1, loseAnswer: true };
const dropped = { contains: 'UpdateOrCreateNote', times: 1, drop: true };
const unreachable = { contains: 'noteList', times: 1, drop: true };

// A null is a try that fails, a text the body of the row that a try saves. With only the response
// lost, the list reveals the note within the same try. If the list is unreachable too, a later try
// has to find it, and a changed text then goes to the note that arrived.
test.each([
  ['arrived, but its response was lost', [lost], ['Call back']],
  ['never arrived', [dropped], [null, 'Call back']],
  ['arrived, which is known only at the next try', [lost, unreachable], [null, 'Call back']],
  ['arrived, and was changed for the next try', [lost, unreachable], [null, 'Call back on Monday']],
  ['is looked for in vain before the next try', [lost, unreachable, unreachable], [null, null, 'Call back']],
])('a new note that %s is stored once', async (_case, faults, outcomes) => {
  // The phone's clock is ahead of the service's.
  const now = Date.now;
  // If the phone's time were compared with dateCreated, a note that has just arrived would seem a
  // day too old.
  jest.spyOn(Date, 'now').mockImplementation(() => now() + DAY_MS);
  const { bride, rows, saveNote } = await start();
  const body = 'Call back';
  const note = { id: null, kid: 'new', contactId: bride, user: { id: 101 } };
  // An older note with the same text and contact. It must not be mistaken for the one that is
  // being saved.
  const before = { ...[...atService().values()][0], id: 1, body, contactId: bride };
  atService().set(before.id, before);

  service.control.fail(...faults);
  const results: (string | null)[] = [];
  for (const outcome of outcomes) {
    const saved = await saveNote({ ...note, body: outcome ?? body });
    results.push(saved && (await rows()).find(({ id }) => id === saved.id)!.body!);
  }
  expect(results).toEqual(outcomes);
  const stored = [...atService().values()].filter((other) => other.body?.startsWith(body));
  // Two notes are expected: the older one unchanged, and a single new one with the last text.
  expect(stored).toEqual([before, expect.objectContaining({ body: outcomes.at(-1) })]);
});

test('a row is removed only when the service has deleted the note', async () => {
  const { bride, dispatch, getState, rows } = await start();
  dispatch(NoteActions.fetch({ contactId: bride }));
  const [first, second] = (await rows()).map(({ id, noteId, contact }) => ({
    id,
    noteId: noteId!,
    contactId: contact.id!,
  }));

  // After the 403 the note is still in the service's list, so deleteNote throws and the row stays.
  service.control.fail({ contains: 'DeleteNote', errorStatus: 403, times: 1 });
  dispatch(NoteActions.delete(first));
  expect(await rows()).toHaveLength(2);
  expect(getState().notes.updateNotesErrors).toEqual(['error deleting note']);

  dispatch(NoteActions.delete(first));
  expect((await rows()).map(({ id }) => id)).toEqual([second.id]);

  // This time the service deletes the note and only the response is lost. The list no longer has
  // the note, so the row is removed.
  service.control.fail({ contains: 'DeleteNote', loseAnswer: true, times: 1 });
  dispatch(NoteActions.delete(second));
  expect(await rows()).toEqual([]);
});
