/*
 * Answers each photo with a prepared card, whatever the photo shows. The outside actions append to
 * a queue on the account, and transcribeCard takes one entry from its front per photo, falling
 * back to the sample card when the queue is empty.
 */
import type { Schema } from '../../../src/generated/operations.generated.ts';
import { OperationError, type Context } from '../../context.ts';
import type { ServiceModule } from '../../serviceModule.ts';

type Card = Schema['CardTranscription'];

declare module '../../state.ts' {
  interface AccountData {
    /** The transcription of the next photos. Null makes it fail. */
    nextCards: (Card | null)[];
  }
}

/** No text is recognised here: every photo is read as the card in media/business-card.jpg. */
const SAMPLE_CARD: Card = {
  givenName: 'Nora',
  familyName: 'Whitfield',
  company: 'Millbrook Flour Co.',
  jobTitle: 'Sales Manager',
  website: 'millbrookflour.example',
  emailAddresses: ['nora@millbrookflour.example'],
  phoneNumbers: [{ number: '(503) 555-0187', type: 'Work' }],
};

function transcribeCard(
  { image }: { image?: Schema['SnapTranscriptionInput'] | null },
  { account, state }: Context,
): Card {
  // Comes before the queue is touched, so a request without a photo uses up no prepared card.
  if (!image?.data) throw new OperationError(400, 'A photo is needed');
  // The default replaces undefined only. An empty queue therefore gives the sample card, while a
  // queued null stays null and leads to the error below, for this one photo.
  const [card = SAMPLE_CARD] = account().nextCards.splice(0, 1);
  if (!card) throw new OperationError(500, 'The photo could not be read');
  // The id goes on a copy, which leaves the shared sample card unchanged.
  return { ...card, transcriptionId: (state.lastId += 1) };
}

export const snapModule: ServiceModule = {
  operations: { transcribeCard },
  seed: () => ({ nextCards: [] }),
  outside: {
    'The next business card is read as': {
      fields: { givenName: 'Theo', familyName: 'Marsh', email: 'theo@marshdairy.example' },
      // void drops the new length that push returns, so the action has no result.
      run: ({ givenName, familyName, email }, { account }) =>
        void account().nextCards.push({ givenName, familyName, emailAddresses: [email] }),
    },
    'The next business card has no text': { run: (_, { account }) => void account().nextCards.push({}) },
    'Reading the next business card fails': { run: (_, { account }) => void account().nextCards.push(null) },
  },
};
