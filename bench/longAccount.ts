/*
 * Compares an account of 2,000 notes, tasks and conversations with one of 20, to show what grows
 * with the size of an account. Both sessions are filled and synchronised before anything is
 * measured. The bytes fetched for a contact's record are counted first, then the openings of the
 * tasks and of the notes are timed in turns. Each timed opening starts from the contacts tab,
 * because the clock stops at the first text that matches.
 */
import type { Page } from 'playwright-core';
import { bakeryOf, openSignedIn, type Session } from '../e2e/harness.ts';
import { dispatch, drive, reach, readRows, tab, until, untilStill } from '../e2e/steps.ts';
import type { Service } from '../service/index.ts';
import { addElement } from '../service/modules/conversations/conversations.ts';
import { RouteNames } from '../src/navigation/routes.ts';
import { compare, type Result } from './measure.ts';

const ROUNDS = 5;
const DAY_MS = 24 * 60 * 60_000;
const FIRST_NUMBER = 15035551000;
/** Long enough for the requests that follow the opening of a record. */
const SETTLING_MS = 3000;

/** Gives the first contact notes, the user tasks, and the line conversations with strangers. */
function fill(service: Service, count: number): void {
  const account = bakeryOf(service);
  const { contacts, conversations, notes, tasks } = account;
  // The first contact, a note and an open task become templates. They are read before the tables
  // are cleared below, which would leave nothing to copy.
  const [contact] = contacts.values();
  const [note] = notes.values();
  const task = [...tasks.values()].find(({ completed }) => !completed)!;
  for (const table of [conversations, notes, tasks]) table.clear();
  // Each poll fetches the conversations of the last minutes again.
  const createTime = new Date(Date.now() - DAY_MS).toISOString();
  for (let index = 0; index < count; index += 1) {
    const id = 500_000 + index;
    notes.set(id, { ...note, id, contactId: contact.id, body: `Note ${index}` });
    tasks.set(id, { ...task, id, title: `Order ${index}` });
    // Each number gets a single message, so the count of conversations grows and not their length.
    addElement(account, String(FIRST_NUMBER + index), { createTime, data: { message: `Question ${index}` } });
  }
}

async function prepare(count: number): Promise<Session & { contactId: string }> {
  const session = await openSignedIn({ prepare: (service) => fill(service, count) });
  const { page, service } = session;
  // The same contact that `fill` gave the notes to, as both take the first of the map.
  const serviceId = bakeryOf(service).contacts.values().next().value!.id;
  const contact = await until('the contact', async () =>
    (await readRows(page, 'Contacts')).find(({ contactId }) => contactId === serviceId),
  );
  // The notes are requested for this one contact, whereas the tasks and timelines are merely
  // waited for below.
  await dispatch(page, { type: 'FETCH_NOTES', contact: { contactId: serviceId } });
  for (const table of ['Notes', 'Tasks', 'Timelines'])
    await until(table, async () => (await readRows(page, table)).length >= count);
  // Two ids are in play. The `contactId` column holds the service's id, but the `contactId`
  // returned here is the id of the local row, which the routes below are given.
  return { ...session, contactId: String(contact.id) };
}

/** From `start` until an element with the text is rendered. */
async function timeUntilShown(page: Page, text: RegExp, start: () => Promise<unknown>): Promise<number> {
  // The watcher is set up before `start` is called, so a quick screen cannot be missed. The time
  // therefore includes the way of the click or navigation into the page. Only the source of the
  // expression is passed on, so its flags would have no effect.
  const shown = await page.evaluateHandle((pattern) => {
    const seen = { time: 0 };
    const begin = performance.now();
    const follow = () => {
      if (new RegExp(pattern).test(document.body.innerText)) seen.time = performance.now() - begin;
      else requestAnimationFrame(follow);
    };
    requestAnimationFrame(follow);
    return seen;
  }, text.source);
  await start();
  // `time` stays 0, which counts as not yet, until the text is found.
  await page.waitForFunction((seen) => seen.time, shown);
  return (await shown.jsonValue()).time;
}

async function openTasks({ page }: Session): Promise<number> {
  // Leaves the tasks of the previous round. If an order were still visible, the watcher would stop
  // at its first frame.
  await tab(page, 'Contacts').last().click();
  await untilStill(page);
  const time = await timeUntilShown(page, /Order \d/, () => tab(page, 'Tasks').last().click());
  await page.waitForTimeout(SETTLING_MS);
  return time;
}

async function openNotes({ page, contactId }: Session & { contactId: string }): Promise<number> {
  await tab(page, 'Contacts').last().click();
  await untilStill(page);
  const time = await timeUntilShown(page, /Note \d/, () =>
    drive(page, 'navigation', 'navigate', RouteNames.CONTACT_NOTES, { contactId }),
  );
  await page.waitForTimeout(SETTLING_MS);
  // Closes the notes after the time is taken, so that the next round opens them anew.
  await drive(page, 'navigation', 'back');
  return time;
}

async function fetchedByRecord({ page, contactId }: Session & { contactId: string }): Promise<number> {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Network.enable');
  let bytes = 0;
  // Adds up the encoded size of each request as it finishes, so compressed answers count with
  // their compressed size. Listening starts before the navigation, and a request still running
  // after the settling time is left out.
  devTools.on('Network.loadingFinished', ({ encodedDataLength }) => (bytes += encodedDataLength));
  await drive(page, 'navigation', 'navigate', RouteNames.CONTACT_RECORD, { kid: contactId });
  await reach(page, RouteNames.CONTACT_RECORD);
  await page.waitForTimeout(SETTLING_MS);
  await devTools.detach();
  return bytes;
}

/** Screens that once fetched or mounted all that the account has. */
export async function measureLongAccount(): Promise<Result[]> {
  const [large, small] = [await prepare(2000), await prepare(20)];
  try {
    // One opening per account is enough, since bytes are compared here and not times. 55,000
    // against 50,000 bytes would give 1.1, just the aim.
    const own = await fetchedByRecord(large);
    const other = await fetchedByRecord(small);
    return [
      {
        name: 'the bytes fetched by opening a record with 2,000 conversations against 20',
        ratio: own / other,
        aim: 1.1,
        detail: `${own} against ${other}`,
      },
      await compare(
        'the first rows of 2,000 open tasks against 20',
        1.5,
        ROUNDS,
        () => openTasks(large),
        () => openTasks(small),
      ),
      await compare(
        "the first rows of a contact's 2,000 notes against 20",
        1.5,
        ROUNDS,
        () => openNotes(large),
        () => openNotes(small),
      ),
    ];
  } finally {
    await Promise.all([large.close(), small.close()]);
  }
}
