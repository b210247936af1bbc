import { test } from 'node:test';
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import { openSignedIn, type Session } from './harness.ts';
import { appOf } from './routeWalk.ts';
import { drive, reach } from './steps.ts';

const openRefusing = (...fields: string[]) =>
  openSignedIn({
    prepare: ({ control }) => control.fail(...fields.map((contains) => ({ contains, errorStatus: 500 }))),
  });

async function assertFailureOn({ page }: Session, route: string, params?: object): Promise<void> {
  await drive(page, 'navigation', 'navigate', route, params);
  await reach(page, route);
  await page.locator(':text("Oh no!"):not([aria-hidden=true] *)').waitFor();
}

test('a list whose first fetch fails says so, and is neither empty nor loading', async (context) => {
  const session = await openRefusing('timelines(', 'timelineElements(', 'emailList(', 'activityFeedSummary(');
  context.after(session.close);
  const { id } = await appOf(session).row('Contacts', ({ contactId }) => contactId === 1001);

  await assertFailureOn(session, RouteNames.COMMUNICATION);
  await assertFailureOn(session, RouteNames.CONTACT_RECORD, { kid: id });
  await assertFailureOn(session, RouteNames.CONTACT_EMAILS, { contact: { id } });
  await assertFailureOn(session, RouteNames.CONTACT_CALLS, { kid: id, phoneNumber: '15035550999' });
});

test('a conversation whose messages cannot be fetched says so', async (context) => {
  const session = await openRefusing('timelineElements(');
  context.after(session.close);
  const { id } = await appOf(session).row('Timelines', ({ name }) => name);
  await assertFailureOn(session, Modals.CONVERSATION, { timeline_id: id });
});
