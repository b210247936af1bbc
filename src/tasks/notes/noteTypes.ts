/** Any other note has an empty type. */
export const NoteTypes = { Appointment: 'Appointment', Call: 'Call' } as const;

/** A note to be sent. Its ids are the service's. */
export interface NoteEntry {
  /** Null for a new note. */
  id: number | null;
  /** The client's key of a new note, the same each time that the user tries to save it. Not sent. */
  kid?: string;
  body: string;
  contactId: number | null;
  title?: string | null;
  type?: string;
  user?: { id: number };
  userId?: number | null;
}

/** `id` and `contactId` are local ids. */
export type DeletedNote = { id: string; noteId: number; contactId: string };

/** The local id of the row. */
export type SavedNote = { id: string };
