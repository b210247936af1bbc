/*
 * Walks through a contact's record and compares what it shows with what the service holds. Each
 * suite opens its own session in `before`, keeps it in the shared `session` and `page`, and closes
 * it through `end`. The tests of the first suite build on each other: the first opens the full
 * contact's record, the following ones change its type, tags and blocked number, and the last two
 * turn to the bare contact. The second suite rewrites a contact for its session, and the third
 * makes one test for each kind of activity card.
 */
import assert from 'node:assert/strict';
import { after, before, describe, test } from 'node:test';
import type { Page } from 'playwright-core';
import type { Service } from '../service/index.ts';
import { contextFor } from '../service/context.ts';
import { modules } from '../service/modules/index.ts';
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import { settings } from '../src/config/settings.ts';
import { controlsOf } from './controls.ts';
import { bakeryOf, openSignedIn, type Session } from './harness.ts';
import { tagsOf } from './serviceRecords.ts';
import { dispatch, drive, getState, press, reach, until, untilStill } from './steps.ts';
import { workflowsOf } from './workflows.ts';

const FULL = 9001;
const BARE = 9002;

let session: Session;
let page: Page;

/**
 * The helpers take a function and not the page itself, which is still undefined here and changes
 * with each suite.
 */
const { openRecord } = workflowsOf(() => page);
const { sheet, textWith } = controlsOf(() => page);
const scrollTo = (top: number) =>
  page.getByTestId('contact-record-feed').evaluate((feed, y) => void (feed.scrollTop = y), top);
/**
 * Counts occurrences, not requests: a body that asks for the field twice adds two. A body without
 * a match gives null, which becomes an empty list and adds nothing.
 */
const requestsFor = (field: string) =>
  session.service.control.requests.flatMap(
    ({ body }) => body.match(new RegExp(`${field}\\(contactId`, 'g')) ?? [],
  ).length;

/**
 * Waits for the screen to settle, so that the next press does not land on a sheet that is still
 * closing.
 */
async function choose(label: string): Promise<void> {
  await sheet().getByText(label, { exact: true }).click();
  await untilStill(page);
}

/**
 * Looks at the errors after the close, so that an uncaught error during any test of the suite
 * fails it even when every assertion has passed.
 */
async function end(): Promise<void> {
  await session.close();
  assert.deepEqual(session.pageErrors, []);
}

/**
 * Passed to `openSignedIn` as `prepare`. One contact has many fields filled, the other little more
 * than a name and a type, so that its record has to say what is missing.
 */
function addContacts(service: Service): void {
  const { blockedNumbers, companies, contacts, customValues, tags } = bakeryOf(service);
  const dates = { dateCreated: '2024-03-05T12:00:00.000Z', lastUpdated: '2024-03-05T12:00:00.000Z' };
  // Spread before the contact's own fields, so that the filled lists below replace the empty ones.
  // The arrays that are not replaced are the same objects in both contacts.
  const lists = { emailAddresses: [], phoneNumbers: [], faxNumbers: [], addresses: [], socialAccounts: [] };
  contacts.set(BARE, {
    ...dates,
    ...lists,
    id: BARE,
    givenName: 'Aaron',
    familyName: 'Bare',
    contactType: 'Lead',
  });
  contacts.set(FULL, {
    ...dates,
    ...lists,
    id: FULL,
    givenName: 'Abigail',
    familyName: 'Featherstonehaugh-Lee',
    contactType: 'Customer',
    company: companies[0],
    jobTitle: 'Buyer',
    birthday: '1980-02-14',
    website: 'lee.example',
    userId: 101,
    phoneNumbers: [
      { number: '(503) 555-0771', field: 'PHONE1', type: 'MOBILE' },
      { number: '(503) 555-0772', field: 'PHONE2', type: 'work' },
    ],
    faxNumbers: [{ number: '(503) 555-0773', field: 'FAX1', type: 'Work' }],
    emailAddresses: [
      { email: 'abigail@lee.example', field: 'EMAIL1' },
      { email: 'office@lee.example', field: 'EMAIL2' },
    ],
    addresses: [{ field: 'BILLING', line1: '4 Mill Lane', locality: 'Portland', postalCode: '97205' }],
  });
  // Values are stored as text: '1234.5' is what the details show as $1,234.50.
  customValues.set(
    FULL,
    new Map([
      [302, 'Nuts,Dairy'],
      [303, '1234.5'],
    ]),
  );
  // Four tags are enough for the record to fold one into "+1 more tag", and tags[4] stays free for
  // the test that adds it at the service. A tag without a `contactIds` list is skipped.
  for (const tag of tags.slice(0, 4)) tag.contactIds?.push(FULL);
  // The block list holds bare digits with the country code in front, so this is (503) 555-0772,
  // the contact's second phone number.
  blockedNumbers.add('15035550772');
}

describe("a contact's record", () => {
  before(async () => {
    session = await openSignedIn({ size: 5, prepare: addContacts });
    page = session.page;
    // Collects the addresses that the app would open, so that a test can compare them and no
    // window appears. Loading the page again would bring the real `window.open` back.
    await page.evaluate(() => {
      const opened: unknown[] = [];
      Object.assign(window, { opened, open: (url: string) => void opened.push(url) });
    });
  });
  after(end);

  test('requests its data once, and collapses its header', async () => {
    await openRecord('Abigail Featherstonehaugh-Lee');
    await textWith('+1 more tag').waitFor();
    await textWith('You have blocked (503) 555-0772').waitFor();
    await session.shot('record');
    // The texts on the screen do not prove that the request for the tags has been sent, and
    // without this wait its count could still be zero.
    await until('the request for the tags', () => requestsFor('contactTagList'));
    assert.deepEqual(['activityFeedSummary', 'contactTagList'].map(requestsFor), [1, 1]);

    await scrollTo(248);
    await session.shot('record-collapsed');
    // The contact has two phone numbers, so the button has to ask which one to call.
    await page.getByTestId('contact-record-call').click();
    await sheet().getByText('(503) 555-0771').waitFor();
    await session.shot('record-numbers');
    await press(page, 'Cancel');
    await sheet().waitFor({ state: 'detached' });
    await scrollTo(0);
  });

  test('changes the type and nothing else', async () => {
    await page.getByTestId('contact-type-button').click();
    await choose('Other');
    const { contacts, customValues } = bakeryOf(session.service);
    await until('the upload', () => contacts.get(FULL)?.contactType === 'Other');
    // Sending the contact with only its new type must not wipe what was left out, so a list, a
    // custom value and the tags are checked as well.
    assert.equal(contacts.get(FULL)?.phoneNumbers?.length, 2);
    assert.equal(customValues.get(FULL)?.get(303), '1234.5');
    assert.equal(tagsOf(bakeryOf(session.service), FULL).length, 4);
  });

  test('shows the details, and opens a stored text only as a web address', async () => {
    await page.getByTestId('testid-contact-record-info').click();
    await textWith('$1,234.50').waitFor();
    await session.shot('details');
    await page.getByTestId('action-button:map').click();
    await page.getByRole('link', { name: 'lee.example', exact: true }).click();
    await session.shot('details-end');
    assert.deepEqual(await page.evaluate('opened'), [
      'geo:0,0?q=4%20Mill%20Lane%20Portland%2097205',
      'http://lee.example',
    ]);
    await page.getByLabel('Contact, back').click();
    await untilStill(page);
  });

  test('keeps a tag that was added elsewhere while the sheet was open, and admits being offline', async () => {
    const { tags } = bakeryOf(session.service);
    // Flips one checkbox in a freshly opened sheet; the caller still has to press Done.
    const toggle = async (name: string) => {
      await press(page, 'More');
      await choose('Add a tag');
      await sheet().getByRole('checkbox', { name, exact: true }).click();
    };
    await dispatch(page, { type: 'TAGS_FTU' });
    await toggle(tags[0].name!);
    await session.shot('record-tags');
    // Added at the service while the sheet shows the older state. The contact had tags 0 to 3, so
    // unticking 0 and keeping the new one must leave 1 to 4. Sending the sheet's whole list would
    // lose tag 4.
    tags[4].contactIds?.push(FULL);
    await press(page, 'Done');
    await textWith('Tags updated').waitFor();
    assert.deepEqual(
      tagsOf(bakeryOf(session.service), FULL),
      tags.slice(1, 5).map(({ name }) => name),
    );

    await drive(page, 'network', 'setConnected', false);
    await textWith('You appear to be offline').waitFor();
    await toggle(tags[0].name!);
    await press(page, 'Done');
    await textWith('Please check your network connection').waitFor();
    await session.shot('record-offline');
    // The next test needs the connection, because it looks for the unblocked number at the
    // service.
    await drive(page, 'network', 'setConnected');
  });

  test('unblocks a number from its banner', async () => {
    await press(page, 'Unblock');
    await press(page, 'OK');
    await textWith('You have blocked').waitFor({ state: 'hidden' });
    assert.ok(!bakeryOf(session.service).blockedNumbers.has('15035550772'));
  });

  test('says what is missing, and turns a reminder into a card that leads to the tasks', async () => {
    await openRecord('Aaron Bare');
    await textWith('Aaron added as a Lead').waitFor();
    await session.shot('record-empty');
    await press(page, 'Follow up');
    await session.shot('record-follow-up');
    // This contact's phone list is empty, so a message has to take the place of the conversation.
    await press(page, 'Send a text');
    await textWith("You haven't provided a contact number for Aaron").waitFor();
    await session.shot('record-no-number');
    await press(page, 'Dismiss');

    await press(page, 'Follow up later');
    await choose('In 1 hour');
    await page.getByTestId('activity-card-tasks').waitFor();
    await press(page, 'More');
    await session.shot('record-menu');
    await press(page, 'Cancel');
    await page.getByTestId('activity-card-tasks').click();
    await untilStill(page);
    await textWith('Follow up').waitFor();
    // Exactly one: the reminder has to reach the service and must not be created twice.
    const tasks = [...bakeryOf(session.service).tasks.values()].filter(({ contact }) => contact?.id === BARE);
    assert.equal(tasks.length, 1);
  });

  test('asks before Cancel discards an edit, and closes when the contact is deleted offline', async () => {
    await openRecord('Aaron Bare');
    // The session stays offline from here on, which works because this is the suite's last test.
    // The deletion has to close the record without an answer from the service.
    await drive(page, 'network', 'setConnected', false);
    await page.getByTestId('testid-contact-record-info').click();
    await press(page, 'Edit');
    // The changed name gives Cancel something to discard.
    await page.getByTestId('first-name').fill('Aron');
    await press(page, 'Cancel');
    await press(page, 'Go back');
    await press(page, 'Delete contact');
    await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
    // Both the record and the edit form have to go, until the list with the other contact is back.
    await page.getByTestId('contact-record-feed').waitFor({ state: 'detached' });
    await page.getByTestId('first-name').waitFor({ state: 'detached' });
    await page.getByTestId('Abigail Featherstonehaugh-Lee').waitFor();
  });
});

describe('the sample contact', () => {
  before(async () => {
    // Overwrites the generated contact 1001 in place, so it keeps any field that
    // `settings.sampleContact` does not set.
    const prepare = (service: Service) => {
      const { contacts, details } = bakeryOf(service);
      details.accountConfig!.editionName = 'Orva Mobile Edition';
      Object.assign(contacts.get(1001)!, settings.sampleContact);
    };
    session = await openSignedIn({ size: 5, prepare });
    page = session.page;
  });
  after(end);

  test('has tips, and offers the support team in place of a call', async () => {
    await openRecord('Riley Stone (Sample)');
    await page.getByLabel('This is your activity feed').waitFor();
    await session.shot('record-sample');
    await press(page, 'Call');
    await page.getByRole('button', { name: 'Call Support team' }).waitFor();
  });
});

describe('the activity cards', () => {
  // Pairs the type of an activity entry with the route that its card opens. The loop below makes a
  // test of each pair, and the card's test id holds the type in lower case: CALLS gives
  // activity-card-calls.
  const SCREENS = {
    APPOINTMENTS: RouteNames.CONTACT_APPOINTMENTS,
    CALLS: RouteNames.CONTACT_CALLS,
    CAMPAIGNS: RouteNames.CAMPAIGN_WEB_VIEW,
    EMAILS: RouteNames.CONTACT_EMAILS,
    MESSAGES: Modals.CONVERSATION,
    MONEY: RouteNames.CONTACT_MONEY,
    NOTES: RouteNames.CONTACT_NOTES,
    TAGS: RouteNames.CONTACT_TAGS,
    TASKS: RouteNames.CONTACT_TASKS,
  };

  before(async () => {
    const prepare = (service: Service) => {
      const { campaigns, contacts, conversations } = bakeryOf(service);
      // Puts every contact into a campaign, so that the search for a contact with a CAMPAIGNS
      // entry has candidates.
      campaigns[0].contactIds = new Set(contacts.keys());
      // A member of a group has two conversations, and the card then opens their list.
      for (const id of conversations.keys()) if (id.includes(',')) conversations.delete(id);
    };
    session = await openSignedIn({ prepare });
    page = session.page;
    // The tests jump to a contact by its link, so whichever they pick has to be stored by then.
    await until('the contacts', async () => (await getState(page)).contacts.sync.lastFullSync);
  });
  after(end);

  for (const [type, route] of Object.entries(SCREENS)) {
    test(`the one for ${type} leads to its screen`, async () => {
      const { state } = session.service;
      const context = contextFor(state, state.users[0], 'harborbakery');
      // Asks the service's own modules which contact has an entry of this type, so no id has to be
      // fixed. If there is none, `find` gives undefined and the test fails right here.
      const { id } = [...bakeryOf(session.service).contacts.values()].find(
        (contact) =>
          contact.phoneNumbers?.length === 1 &&
          modules.some(({ activity }) => activity?.(contact, context).some((entry) => entry.type === type)),
      )!;
      await drive(page, 'linking', 'open', `orva://contacts/${id}`);
      await reach(page, RouteNames.CONTACT_RECORD);
      const card = page.getByTestId(`activity-card-${type.toLowerCase()}`);
      await card.evaluate((element) => element.scrollIntoView({ block: 'end' }));
      await session.shot(`card-${type}`);
      await card.click();
      await reach(page, route);
      await session.shot(`card-${type}-opened`);
    });
  }
});
