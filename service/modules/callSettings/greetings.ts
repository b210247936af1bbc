/*
 * Lists, chooses, renames and deletes an account's voicemail greetings, and receives new ones
 * through an upload route of its own. Entries store a path, and the full address is put together
 * from the request's origin when an answer is sent. The standard greeting is listed and can be
 * chosen, but findOwn passes over it, which keeps it from being renamed or deleted.
 */
import type { Schema } from '../../../src/generated/operations.generated.ts';
import type { Context } from '../../context.ts';
import { sendJson } from '../../http.ts';
import type { ServiceModule } from '../../serviceModule.ts';
import { storeUpload } from '../../uploads.ts';
import { lineDetails } from '../businessLine/lineOperations.ts';

type Success = Schema['Success'];
type Chosen = { voicemailGreetingId: string };

/** `path` is where the service serves its audio. */
export type StoredGreeting = Omit<Schema['VoicemailGreeting'], 'file'> & { path: string };

const STANDARD_ID = 'default';

export const standardGreeting = (): StoredGreeting => ({
  id: STANDARD_ID,
  name: 'Default greeting',
  createTime: '2024-03-04T17:20:00.000Z',
  duration: 5000,
  path: '/media/greeting.m4a',
  transcription: 'We cannot take your call right now. Please leave a message after the tone. (Beep)',
});

const findOwn = (id: string, { account }: Context) =>
  account().greetings.find((greeting) => greeting.id === id && id !== STANDARD_ID);

export const greetingOperations = {
  // Takes the internal path out of each entry and gives the address of the file instead.
  voicemailGreetings: (_: unknown, { account, origin }: Context): Schema['VoicemailGreeting'][] =>
    account().greetings.map(({ path, ...greeting }) => ({ ...greeting, file: { url: origin + path } })),

  updatePreferredVoicemailGreeting: ({ voicemailGreetingId: id }: Chosen, context: Context): Success => {
    const success = id === '' || id === STANDARD_ID || Boolean(findOwn(id, context));
    // Reached only with an accepted id. An account without a business line then gets a 404 rather
    // than false.
    if (success) lineDetails(context).voicemailGreetingId = id;
    return { success };
  },

  updateVoicemailGreetingName: (
    change: Chosen & { voicemailGreetingName: string },
    context: Context,
  ): Success => {
    const greeting = findOwn(change.voicemailGreetingId, context);
    // A name made of spaces alone is refused. Any other is stored untrimmed.
    if (!greeting || !change.voicemailGreetingName.trim()) return { success: false };
    greeting.name = change.voicemailGreetingName;
    return { success: true };
  },

  deleteVoicemailGreeting: ({ voicemailGreetingId }: Chosen, context: Context): Success => {
    const greeting = findOwn(voicemailGreetingId, context);
    const account = context.account();
    // Without a match `greeting` is undefined, so the filter keeps every entry and the answer is
    // false.
    account.greetings = account.greetings.filter((other) => other !== greeting);
    return { success: Boolean(greeting) };
  },
};

export const greetingRoutes: ServiceModule['routes'] = (state, tokens) => ({
  'POST /obl/accounts/default/voicemail-greetings': async (exchange) => {
    // The upload has to finish first, since its id names both the greeting and the file's path.
    const { id, context } = await storeUpload(state, tokens, exchange);
    const { name, duration } = Object.fromEntries(exchange.url.searchParams);
    // Name and duration come from the query string; a duration of "5000.4" is stored as 5000.
    const greeting = { id, name, duration: Math.round(Number(duration)) };
    const path = `/obl/files/${id}`;
    context.account().greetings.push({ ...greeting, path, createTime: new Date().toISOString() });
    sendJson(exchange.response, 200, { data: { ...greeting, url: context.origin + path } });
  },
});
