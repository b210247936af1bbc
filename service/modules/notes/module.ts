/*
 * Keeps the notes of an account in a map by id, where they are listed, written and deleted. The
 * list and the activity of a contact both read through notesOf, so they agree on which note is the
 * newest. A write stores a new object with a fresh lastUpdated, which moves that note to the
 * front.
 */
import type { Schema } from '../../../src/generated/operations.generated.ts';
import type { Context } from '../../context.ts';
import type { ServiceModule } from '../../serviceModule.ts';

type Note = Schema['Note'];

/**
 * Merges the field into the shared account type, so that account().notes is typed here. The seed
 * below supplies its value.
 */
declare module '../../state.ts' {
  interface AccountData {
    notes: Map<number, Note>;
  }
}

const FIRST_ID = 8001;
const DAY_MS = 24 * 60 * 60_000;

const WEDDING = `Wedding cake for 14 June, about 120 guests.
Three tiers: lemon and elderflower, chocolate, carrot.
The top tier must be free of nuts.
Ivory buttercream, no fondant.
The florist brings the flowers in the morning: (415) 555-0142.
Delivery by 1 pm, through the side gate.
They borrow our stand and return it on Monday.
Half is paid, the rest is due a week before.
Pictures that they like: www.example.com/boards/june-wedding
The planner gets a copy of the invoice: events@example.com
Ask about a tasting box for the parents.`;

const samples: [contact: number, daysAgo: number, userId: number, type: string, body: string][] = [
  [0, 20, 101, 'Appointment', WEDDING],
  [0, 6, 101, 'Call', 'Guest count is now 85. Delivery to the boathouse by 2 pm.'],
  [1, 9, 102, '', 'Allergic to walnuts. Always pack separately.'],
  [3, 2, 101, 'Call', 'Left voicemail about the birthday cake.'],
];

/** Newest first. */
const notesOf = (contactId: number | null | undefined, { account }: Context): Note[] =>
  [...account().notes.values()]
    .filter((note) => note.contactId === contactId)
    .sort((a, b) => String(b.lastUpdated).localeCompare(String(a.lastUpdated)));

function updateOrCreateNote(
  { note }: { note: Schema['NoteInput'] },
  { account, state }: Context,
): Note | null {
  const { contacts, notes } = account();
  const stored = notes.get(note.id ?? 0);
  // No id, or 0, means a new note. An id that is not stored gives null instead of creating one.
  // The contact is read from the input alone, so an update has to name it too.
  if ((note.id && !stored) || !contacts.has(note.contactId ?? 0)) return null;
  const now = new Date().toISOString();
  // The first dateCreated serves new notes, since a stored one replaces it. Fields that the input
  // leaves out keep their stored values, while id and lastUpdated come last so that the input
  // cannot set them.
  const written = {
    dateCreated: now,
    ...stored,
    ...note,
    id: stored?.id ?? (state.lastId += 1),
    lastUpdated: now,
  };
  notes.set(written.id, written);
  return written;
}

export const notesModule: ServiceModule = {
  operations: {
    noteList: ({ contactId }: { contactId?: number }, context: Context): Schema['NoteList'] => {
      const notes = notesOf(contactId, context);
      return { count: notes.length, notes };
    },
    updateOrCreateNote,
    deleteNote: ({ id }: { id: number }, { account }: Context) => account().notes.delete(id),
  },
  activity: ({ id }, context) => {
    const notes = notesOf(id, context);
    // Slicing instead of taking the first element gives an empty list for a contact without notes.
    // The completed field counts all notes of the contact: the first sample contact gets the note
    // of 6 days ago with a count of 2.
    return notes.slice(0, 1).map(({ body, lastUpdated }) => ({
      type: 'NOTES',
      body,
      completed: notes.length,
      metadata: 'Updated',
      referenceTime: lastUpdated,
    }));
  },
  seed: ({ contacts }, { now }) => {
    const contactIds = [...contacts.keys()];
    const notes = samples.map(([contact, daysAgo, userId, type, body], index): Note => {
      const time = new Date(now.getTime() - daysAgo * DAY_MS).toISOString();
      return {
        id: FIRST_ID + index,
        body,
        contactId: contactIds[contact],
        userId,
        type,
        dateCreated: time,
        lastUpdated: time,
      };
    });
    // Samples whose position has no contact are dropped. With two contacts, the sample for
    // position 3 has no contactId, which leaves 8001 to 8003.
    return { notes: new Map(notes.filter(({ contactId }) => contactId).map((note) => [note.id, note])) };
  },
};
