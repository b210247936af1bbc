/*
 * Supplies the steps that send and retry texts, and the views of them on a phone and at the
 * service. A text is known by its message, so each one gets a body of its own. Sending goes
 * through the input: the draft is changed, time passes, then the draft is sent and emptied. `heal`
 * reads the conversations, sends what was left in an input and retries what failed.
 */
import { SmsActions } from '../conversations/SmsActions';
import { TimelineActions } from '../conversations/TimelineActions';
import type { TimelineId } from '../conversations/timelineTypes';
import { asTransactionalNumber } from '../formatting/transactionalNumber';
import { type History, type RecordKind, type Step } from './History';
import { Expected, type Observed } from './model';
import type { Phone } from './Phone';
import { advance } from './virtualTime';

const KIND = 'text';
const READING_MS = 5000;
const TYPING_MS = 1000;
/** After a kill the app looks for a text until its request can no longer arrive. */
const RETRY_MS = 70_000;
/**
 * `send` picks from the same list that `heal` and `sendLeftDrafts` walk through, so each
 * conversation used is also healed.
 */
const NUMBERS = ['14155550171', '14155550172'].map(asTransactionalNumber);

const readRows = async (phone: Phone) => {
  const rows = await phone.app.getRecords({ tableName: 'TimelineElements' }).fetch();
  return Promise.all(
    rows.map(async (row) => ({ row, timelineId: (await row.timeline.fetch())?.timelineId ?? null })),
  );
};

/**
 * The statuses 'sent' and none both become '', the state that `send` expects. Any other, such as
 * 'error', stays visible as a difference.
 */
const onPhone = (phone: Phone): Promise<Observed[]> =>
  phone.run(async () =>
    (await readRows(phone)).map(({ row, timelineId }) => ({
      name: row.message ?? '',
      values: { to: timelineId ?? '', state: row.sendStatus === 'sent' ? '' : (row.sendStatus ?? '') },
    })),
  );

const atService = ({ account }: History): Observed[] =>
  [...account.conversations.values()].flatMap(({ id, elements }) =>
    elements.map(({ data }) => ({ name: data.message ?? '', values: { to: id } })),
  );

/** Sends what is in the input, as its button does. */
function sendDraft({ app }: Phone, timelineId: TimelineId): void {
  const draft = app.getMessageInput(app.getState(), timelineId);
  const message = app.addressDraft(draft, { timelineId, participants: [{ phoneNumber: timelineId }] });
  app.dispatch(SmsActions.send(message, { draftKey: timelineId }));
  // Comes after the message was built from the draft; only the input is emptied.
  app.dispatch(app.updateMessageInput(timelineId, { ...message, body: '' }));
}

/** After a kill in the moment of sending, the text is back in the input, unless the conversation shows it. */
async function sendLeftDrafts(phone: Phone): Promise<void> {
  const shown = (await onPhone(phone)).map(({ name }) => name);
  await phone.run(() => {
    const { changeDraft, getMessageInput, getState } = phone.app;
    for (const timelineId of NUMBERS) {
      const { body } = getMessageInput(getState(), timelineId);
      // A body that the conversation already shows was sent before, so the input is just cleared.
      // Sending it again would make the text appear twice.
      if (body && shown.includes(body)) changeDraft(timelineId, { body: '' });
      else if (body) sendDraft(phone, timelineId);
    }
  });
}

const send: Step = async (history, random) => {
  const phone = random.pick(history.phones);
  const timelineId = random.pick(NUMBERS);
  const text = new Expected(KIND, `Text ${history.nextId()}`, phone.name);
  text.set(phone.name, 'to', timelineId);
  text.set(phone.name, 'state', '');
  // Expected before the phone does anything, so the text counts even if the step is cut short.
  history.expected.push(text);
  // Must come before the new draft, which would otherwise replace an unsent body in the same
  // input.
  await sendLeftDrafts(phone);
  await phone.run(() => phone.app.changeDraft(timelineId, { body: text.name }));
  await advance(TYPING_MS);
  await phone.run(() => sendDraft(phone, timelineId));
  return `${phone.name} sends "${text.name}" to ${timelineId}`;
};

/** Taps every "Not sent" on the phone. Returns whether there was one. */
async function retryTexts(phone: Phone): Promise<boolean> {
  const rows = await phone.run(() => readRows(phone));
  const failed = rows.filter(({ row }) => row.sendStatus === 'error');
  for (const { row, timelineId } of failed)
    phone.dispatch(SmsActions.resend(row.timelineElementId!, asTransactionalNumber(timelineId!)));
  return failed.length > 0;
}

/**
 * Returns null when the chosen phone has no failed text, even if another phone has one.
 */
const retry: Step = async ({ phones }, random) => {
  const phone = random.pick(phones);
  return (await retryTexts(phone)) ? `${phone.name} taps Retry` : null;
};

/** Opens one conversation after the other, and retries what failed. */
async function heal(phone: Phone): Promise<void> {
  for (const timelineId of NUMBERS) {
    phone.dispatch(TimelineActions.enterTimeline(timelineId));
    phone.dispatch(TimelineActions.fetchElements(timelineId));
    // Gives the fetch time to finish while the conversation is still open.
    await advance(READING_MS);
    phone.dispatch(TimelineActions.exitTimeline());
  }
  // Follows the fetches, because the texts now shown decide whether a draft is cleared or sent.
  await sendLeftDrafts(phone);
  // The long wait is spent only if something was resent.
  if (await retryTexts(phone)) await advance(RETRY_MS);
}

export const texts: RecordKind = {
  name: KIND,
  steps: { send, retry },
  hasUnsent: async () => true,
  onPhone,
  atService,
  heal,
};
