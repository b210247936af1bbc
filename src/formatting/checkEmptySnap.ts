const BOOKKEEPING = ['__typename', 'transcriptionId'];

const isEmpty = (value: unknown): boolean =>
  typeof value === 'string'
    ? value === ''
    : typeof value !== 'object' || value === null || Object.keys(value).length === 0;

/** Whether the transcription of a business card found nothing. */
export const checkEmptySnap = (snap: object): boolean =>
  Object.entries(snap).every(([field, value]) => BOOKKEEPING.includes(field) || isEmpty(value));
