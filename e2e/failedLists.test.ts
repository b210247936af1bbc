import { test } from 'node:test';
import { RouteNames } from '../src/navigation/routes.ts';
import { openSignedIn } from './harness.ts';
import { appOf } from './routeWalk.ts';
import { drive, reach } from './steps.ts';

const REFUSED = ['timelines(', 'timelineElements(', 'emailList('];

test('a list whose first fetch fails says so, and is neither empty nor loading', async (context) => {
  const session = await openSignedIn({
    prepare: ({ control }) => control.fail(...REFUSED.map((contains) => ({ contains, errorStatus: 500 }))),
  });
  context.after(session.close);
  const { page } = session;
  const failure = page.locator(':text("Oh no!"):not([aria-hidden=true] *)');
  const { id } = await appOf(session).row('Contacts', ({ contactId }) => contactId === 1001);

  for (const [route, params] of [
    [RouteNames.COMMUNICATION, undefined],
    [RouteNames.CONTACT_EMAILS, { contact: { id } }],
    [RouteNames.CONTACT_CALLS, { kid: id, phoneNumber: '15035550999' }],
  ] as const) {
    await drive(page, 'navigation', 'navigate', route, params);
    await reach(page, route);
    await failure.waitFor();
  }
});
