/*
 * Describes notes for the histories, as the operations that `formSteps` builds steps from. A note
 * has no field for a name, so its body holds both: the first line is the name, the second the text
 * that users change. Phone and service copies go through the same `observe`, which makes them
 * comparable.
 */
import { formSteps } from './formSteps';
import type { Observed } from './model';

/** The sample contact, which nobody deletes. */
export const CUSTOMER = 1001;
const KIND = 'Note';

/** The first line names the note. */
const observe = (id: number | null, body?: string | null): Observed => {
  // "Call\nat noon" gives the name "Call" and the text "at noon"; a body of one line gives an
  // empty text.
  const [name, text = ''] = (body ?? '').split('\n');
  return { name, id, values: { text } };
};

export const notes = formSteps({
  kind: KIND,
  fields: ['text'],
  create: ({ app }, name) => ({ id: null as number | null, kid: app.randomUuid(), body: name }),
  open: async ({ app }, id) => {
    const [row] = (await app.getRecords({ tableName: 'Notes' }).fetch()).filter(
      ({ noteId }) => noteId === id,
    );
    return row ? { id, kid: app.randomUuid(), body: row.body ?? '' } : null;
  },
  read: ({ body }) => body.split('\n')[1] ?? '',
  // Keeps the first line, since without it the note could no longer be matched by name.
  type: (draft, _field, text) => ({ ...draft, body: `${draft.body.split('\n')[0]}\n${text}` }),
  save: ({ app }, draft) =>
    app.saveNote({ ...draft, contactId: CUSTOMER, userId: 101, title: null, type: '' }),
  isKnownByText: true,
  changeOnWeb: ({ account }, id, _field, text) => {
    const note = account.notes.get(id)!;
    account.notes.set(id, { ...note, body: `${note.body?.split('\n')[0]}\n${text}` });
  },
  remove: (phone, id) =>
    phone.begin(async () => {
      const rows = await phone.app.getRecords({ tableName: 'Notes' }).fetch();
      const row = rows.find(({ noteId }) => noteId === id);
      const contact = await row?.contact.fetch();
      // The action takes the phone's own row ids besides the service's id, so nothing is sent when
      // the note or its contact isn't on the phone.
      if (row && contact)
        phone.dispatch({ type: 'DELETE_NOTE', note: { id: row.id, noteId: id, contactId: contact.id } });
    }),
  show: (phone) => phone.dispatch({ type: 'FETCH_NOTES', contact: { contactId: CUSTOMER } }),
  onPhone: (phone) =>
    phone.run(async () =>
      (await phone.app.getRecords({ tableName: 'Notes' }).fetch()).map(({ noteId, body }) =>
        observe(noteId, body),
      ),
    ),
  atService: ({ account }) => [...account.notes.values()].map(({ id, body }) => observe(id, body)),
});
