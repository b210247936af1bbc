/*
 * Tests the contacts list in three suites, each with a session of its own: four known people, no
 * contacts at all, and thousands. `start` opens the app without signing in, so a suite can shape
 * the account at the service before `openContacts` signs in and the first fetch begins. Within a
 * suite the tests share one page and run in order. Most checks of the small lists go through
 * `shows`, which polls until the rows on the screen match the expected names.
 */
import assert from 'node:assert/strict';
import { after, before, beforeEach, describe, test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import { open, type Session } from './harness.ts';
import { drive, getState, press, pressFab, signIn, until, untilStill, WAIT_LIMIT_MS } from './steps.ts';

/**
 * The part of the page's global host that is used here: first the name of a module, then that of
 * its function.
 */
type Controls = { orvaHost: Record<string, Record<string, (...args: unknown[]) => unknown>> };
type State = { contacts: { sync: { lastFullSync?: string } } };

/**
 * The order counts, because a person's position sets the creation date: Ada is the oldest contact
 * and Bea the newest.
 */
const PEOPLE: [givenName: string, familyName: string, contactType: string][] = [
  ['Ada', 'Berg', 'Lead'],
  ['Émile', 'Roux', 'Customer'],
  ['Ben', 'Moss', 'Customer'],
  ['Bea', 'Adams', 'Other'],
];

let session: Session;
let page: Page;

const row = (name: string) => page.getByTestId(name);
const field = () => page.getByPlaceholder('Search contacts');
const account = () => session.service.state.accounts.get('harborbakery')!;
const alert = () => page.getByRole('alertdialog');

async function start(size: number): Promise<void> {
  session = await open({ size });
  page = session.page;
  // `drive` needs the host, which is there only once the app's script has run.
  await page.waitForFunction(() => (globalThis as unknown as Partial<Controls>).orvaHost?.store);
  await drive(page, 'store', 'dispatch', { type: 'PERMISSIONS_PRIMED' });
  // Keeps the phone's contacts out until the test that imports one grants the access.
  await page.evaluate(() => localStorage.setItem('orva.permissions', '{"contacts":"blocked"}'));
  // The system may ask at any moment after the sign-in.
  await page.addLocatorHandler(page.getByText('Allow Orva to send you notifications?'), () =>
    press(page, 'Allow'),
  );
}

async function openContacts(): Promise<void> {
  await signIn(page);
  await page.getByTestId('contacts bottom tab').click();
}

async function end(): Promise<void> {
  await session.close();
  assert.deepEqual(session.pageErrors, []);
}

/**
 * This function runs inside the page, so it reaches the store through the global object and can
 * use no variable of this file.
 */
const isFetched = () =>
  page.waitForFunction(
    () => ((globalThis as unknown as Controls).orvaHost.store.getState() as State).contacts.sync.lastFullSync,
  );

/** Waits until these are the names of the list, from top to bottom. */
async function shows(expected: readonly string[]): Promise<void> {
  // The position in the document says nothing about the place on the screen once rows are
  // recycled, so they are sorted by their top edge. The name is found as the element whose test id
  // equals its label, which tells it apart from other marked elements of the row.
  const read = () =>
    page.locator('[data-testid^="contactsRecyclerItem-"]').evaluateAll((rows) =>
      rows
        .sort((a, b) => a.getBoundingClientRect().top - b.getBoundingClientRect().top)
        .map((item) =>
          [...item.querySelectorAll<HTMLElement>('[data-testid]')].map(({ dataset, ariaLabel }) => [
            dataset.testid,
            ariaLabel,
          ]),
        )
        .map((labels) => labels.find(([id, label]) => id === label)?.[0]),
    );
  let names = await read();
  // Ends on a match or at the time limit. Either way the assertion afterwards compares the lists,
  // so a failure shows both of them and not just a timeout.
  for (
    const end = Date.now() + WAIT_LIMIT_MS;
    String(names) !== String(expected) && Date.now() < end;
    names = await read()
  )
    await page.waitForTimeout(100);
  assert.deepEqual(names, expected);
}

/**
 * The menu and its option are buttons of the same sheet. Waiting until it is gone keeps a
 * following call from finding the old sheet instead of a new one.
 */
async function choose(menu: string, option: string): Promise<void> {
  const sheet = page.getByRole('dialog');
  await press(page, 'More');
  for (const name of [menu, option]) await sheet.getByRole('button', { name, exact: true }).click();
  await sheet.waitFor({ state: 'detached' });
}

/**
 * Drags 200 pixels to the left in ten small moves, since a single jump might not be taken for a
 * swipe. The pointer stays 10 pixels below the row's top edge.
 */
async function swipeOpen(target: Locator): Promise<void> {
  const { y } = (await target.boundingBox())!;
  await page.mouse.move(300, y + 10);
  await page.mouse.down();
  await page.mouse.move(200, y + 10, { steps: 5 });
  await page.mouse.move(100, y + 10, { steps: 5 });
  await page.mouse.up();
}

const everyone = ['Ada Berg', 'Bea Adams', 'Ben Moss', 'Émile Roux'];

describe('the contacts list', () => {
  before(async () => {
    // As many contacts as there are people, because the loop below reads PEOPLE by the contact's
    // index.
    await start(PEOPLE.length);
    // A search also matches tags, once they have arrived.
    account().tags = [];
    [...account().contacts.values()].forEach((contact, index) => {
      const [givenName, familyName, contactType] = PEOPLE[index];
      const dateCreated = `2024-03-0${index + 1}T08:00:00.000Z`;
      Object.assign(contact, {
        givenName,
        familyName,
        contactType,
        dateCreated,
        company: null,
        emailAddresses: [],
      });
    });
    await openContacts();
    await isFetched();
  });
  after(end);
  // Each test but the last has to leave the list as it found it: search closed, filters cleared,
  // sorted by name and with the same four names.
  beforeEach(() => shows(everyone));

  test('finds people by any part of their name', async () => {
    await press(page, 'Search');
    await field().fill('ÉM');
    await shows(['Émile Roux']);
    // An "a" occurs in Ada Berg and Bea Adams and in neither of the other names. The ÉM before it
    // shows that case makes no difference, even with an accent.
    await field().fill('a');
    await shows(['Ada Berg', 'Bea Adams']);
    await field().fill('nobody');
    await page.getByText('Create a contact').waitFor();
    await session.shot('contacts-no-results');
    // The back key.
    await page.keyboard.press('Escape');
    await field().waitFor({ state: 'hidden' });
  });

  test('closes a swiped row that is recycled for another contact', async () => {
    await press(page, 'Search');
    await field().fill('Berg');
    await shows(['Ada Berg']);
    await swipeOpen(row('Ada Berg'));
    await untilStill(page);
    // An open row is shifted to the left, so its x is below zero. The element may be used again
    // for Ben Moss, who must not inherit the shift and has to start at 0.
    assert.ok((await row('Ada Berg').boundingBox())!.x < 0);
    await field().fill('Moss');
    await shows(['Ben Moss']);
    await until('the closed row', async () => (await row('Ben Moss').boundingBox())?.x === 0);
    await press(page, 'Cancel');
  });

  test('comes in another order and narrowed to types', async () => {
    await choose('Sort by', 'Date added');
    // Newest first: Bea was created on the 4th, Ben on the 3rd, Émile on the 2nd and Ada on the
    // 1st.
    await shows(['Bea Adams', 'Ben Moss', 'Émile Roux', 'Ada Berg']);
    await page.getByTestId('sectionHeader-Recent').waitFor();
    await choose('Filter by', 'Lead');
    // Filters add up, so two of them show the contacts of both types. Client in the menu is the
    // stored type Customer, which Ben and Émile have.
    await choose('Filter by', 'Client');
    await shows(['Ben Moss', 'Émile Roux', 'Ada Berg']);
    await session.shot('contacts-filtered');
    await press(page, 'Clear Client');
    await shows(['Ada Berg']);
    await press(page, 'Clear Lead');
    // Puts back the order that `beforeEach` expects for the next test.
    await drive(page, 'store', 'dispatch', {
      type: 'UPDATE_CONTACT_LIST_SORT_BY',
      contactListSortBy: 'NAME_A_TO_Z',
    });
  });

  test('gives a type to all selected contacts', async () => {
    // Holding the button for half a second is the long press that starts a selection. The back key
    // ends it, which the returning Fab shows. The next long press starts a new one, and a plain
    // click then adds Ben to it.
    await row('Ada Berg').click({ delay: 500 });
    await page.keyboard.press('Escape');
    await page.getByTestId('testid-contacts-screen').getByTestId('Fab').waitFor();
    await row('Ada Berg').click({ delay: 500 });
    await row('Ben Moss').click();
    await session.shot('contacts-selected');
    await press(page, 'Type');
    await page.getByRole('dialog').getByText('Other').click();
    await row('Ben Moss').getByText('Other').waitFor();
    await row('Ada Berg').getByText('Other').waitFor();
    // The Fab is back, so the selection has ended by itself once the type was given.
    await page.getByTestId('testid-contacts-screen').getByTestId('Fab').waitFor();
  });

  test('draws a contact anew when the service has changed it', async () => {
    const bea = [...account().contacts.values()].find(({ givenName }) => givenName === 'Bea')!;
    // Zoe comes before Émile because É has a higher character code than Z. The second round gives
    // Bea her name back, which the next test relies on.
    for (const [givenName, names] of [
      ['Zoe', ['Ada Berg', 'Ben Moss', 'Zoe Adams', 'Émile Roux']],
      ['Bea', everyone],
    ] as const) {
      Object.assign(bea, { givenName, lastUpdated: new Date().toISOString() });
      await drive(page, 'store', 'dispatch', { type: 'REFRESH_CONTACTS' });
      await shows(names);
      // During a fetch the next refresh would be ignored.
      await until('the end of the fetch', async () => !(await getState(page)).contacts.refreshing);
    }
  });

  test('is there after a start without a connection, and lets go of a contact at once', async () => {
    await page.reload();
    await page.getByTestId('contacts bottom tab').click();
    await shows(everyone);
    await drive(page, 'network', 'setConnected', false);
    // With its requests dropped, the deletion cannot reach the service. The list must still lose
    // Ben at once, while the service keeps all 4 contacts.
    session.service.control.fail({ path: '/graphql', drop: true });
    await swipeOpen(row('Ben Moss'));
    await session.shot('contacts-swiped');
    // Looks for the button inside the row that contains Ben Moss, since other rows may have one
    // too.
    await page
      .locator('[data-testid^=contactsRecyclerItem]', { has: row('Ben Moss') })
      .getByTestId('delete-button')
      .click();
    await alert().getByRole('button', { name: 'Delete' }).click();
    await shows(['Ada Berg', 'Bea Adams', 'Émile Roux']);
    assert.equal(account().contacts.size, 4);

    session.service.control.clear();
    await drive(page, 'network', 'setConnected');
    await drive(page, 'store', 'dispatch', { type: 'REFRESH_CONTACTS' });
  });
});

describe('a list without contacts', () => {
  before(async () => {
    await start(1);
    // The account is emptied and the first fetch made to fail before the sign-in, so the app has
    // neither contacts nor a finished sync to show.
    account().contacts.clear();
    session.service.control.fail({ contains: 'ContactListV2', errorStatus: 500 });
    await openContacts();
  });
  after(end);

  test('tells why, and fills when it can', async () => {
    await page.getByText("Looks like we couldn't load any contacts. Try restarting the app.").waitFor();
    await session.shot('contacts-error');
    // The list is as empty as before, but being offline now has to be given as the reason.
    await drive(page, 'network', 'setConnected', false);
    await page.getByText('Please check your network connection').waitFor();
    await session.shot('contacts-offline');

    // The failure has to be lifted before the refresh, which would otherwise run into it again.
    session.service.control.clear();
    await drive(page, 'network', 'setConnected');
    await drive(page, 'store', 'dispatch', { type: 'REFRESH_CONTACTS' });
    await page.getByText('Add your new leads and important clients').waitFor();
    await session.shot('contacts-empty');
    await press(page, 'Search');
    await page.getByText('Hint: Add your phone contacts').waitFor();
    await session.shot('contacts-search-hint');
  });

  test('takes over somebody from the phone', async () => {
    // Replaces the blocked access from `start`; the reload lets the app begin with the new
    // permission.
    await drive(page, 'permissions', 'setAll', 'granted');
    await page.reload();
    await page.getByTestId('contacts bottom tab').click();
    await press(page, 'Search');
    await field().fill('lindq');
    await page.getByText('See 1 matching phone contact').click();
    await session.shot('contacts-phone');
    // The double click may add one contact only, and the list at the end has to consist of that
    // single row.
    await page.getByText('Add to Orva').dblclick();
    await page.getByText('Successfully imported contact!').waitFor();
    await press(page, 'Go back');
    await shows(['Amara Lindqvist']);
  });
});

describe('a list of thousands', () => {
  before(async () => {
    await start(3000);
    await openContacts();
  });
  after(end);

  test('begins with the first page, and shows no gap however fast it moves', async () => {
    await page.getByTestId('sectionHeader-A').waitFor();
    // The header is visible although no full sync has ended, so the first contacts are drawn while
    // the others are still coming.
    assert.equal(((await drive(page, 'store', 'getState')) as State).contacts.sync.lastFullSync, undefined);
    await isFetched();
    // Samples five points of the list in every frame.
    const gaps = await page.getByTestId('contactsRecycler').evaluate(async (list) => {
      // A point counts as filled when it hits a row or a busy placeholder. With a top of 100 and a
      // height of 600, the part 0.5 looks at y = 400. A point that hits nothing of the kind is a
      // gap.
      const { height, top } = list.getBoundingClientRect();
      const isFilled = (part: number) =>
        document
          .elementFromPoint(100, top + part * height)
          ?.closest('[data-testid^="contactsRecyclerItem-"], [aria-busy=true]');
      const found: number[] = [];
      // Pixels per frame, for 100 frames each: up to 4,000, 15,000 and 30,000 down, then 15,000
      // back up. `found` keeps the scroll position of each frame with a gap, so a failure tells
      // where it was.
      for (const speed of [40, 150, 300, -150]) {
        for (let frame = 0; frame < 100; frame += 1) {
          list.scrollTop += speed;
          await new Promise(requestAnimationFrame);
          if (![0.1, 0.3, 0.5, 0.7, 0.9].every(isFilled)) found.push(list.scrollTop);
        }
      }
      return found;
    });
    assert.deepEqual(gaps, []);
  });

  test('reads on up to the last contact', async () => {
    const names = [...account().contacts.values()].map(
      ({ givenName, familyName }) => `${givenName} ${familyName}`,
    );
    // Lowered before sorting, so that capitals do not decide which name is last. `getByText`
    // ignores case for a plain string, so the lowered name still finds its row.
    const last = names
      .map((name) => name.toLowerCase())
      .sort()
      .at(-1)!;
    // The list can grow while more contacts are read, so each poll jumps to the end as it is by
    // then.
    await until('the end of the list', async () => {
      await page.getByTestId('contactsRecycler').evaluate((list) => (list.scrollTop = list.scrollHeight));
      return page.getByText(last).count();
    });
  });

  test('still shows the same contacts after a jump to the end and a look at another tab', async () => {
    const list = page.getByTestId('contactsRecycler');
    // Takes the rows that overlap the list's box; one that merely touches an edge is left out. The
    // texts are sorted, so two readings can be compared even if the rows were mounted in another
    // order.
    const readInSight = () =>
      list.evaluate((element) => {
        const { bottom, top } = element.getBoundingClientRect();
        return [...element.querySelectorAll('[data-testid^="contactsRecyclerItem-"]')]
          .filter(
            (row) => row.getBoundingClientRect().bottom > top && row.getBoundingClientRect().top < bottom,
          )
          .map((row) => row.textContent)
          .sort();
      });
    // The rows under a letter are higher, so the list's height is furthest off just after one of them.
    await list.evaluate((element) => (element.scrollTop = element.scrollHeight / 2));
    await until('the next letter', () =>
      list.evaluate((element) => {
        element.scrollTop += 150;
        return element.querySelector('[data-testid=sectionHeader-L]') !== null;
      }),
    );
    await list.evaluate((element) => (element.scrollTop = element.scrollHeight));
    // Gives the texts once a Zoe is among them and false before that, which keeps the polling
    // going.
    const inSight = await until('the last contacts', async () => {
      await untilStill(page);
      const texts = await readInSight();
      return texts.some((text) => text.includes('Zoe')) && texts;
    });
    await page.getByTestId('testid-tasks-tab-id').click();
    await page.getByRole('tab', { name: /^Past due/ }).waitFor();
    await untilStill(page);
    await page.getByTestId('contacts bottom tab').click();
    await untilStill(page);
    assert.deepEqual(await readInSight(), inSight);
  });

  test('mounts no more rows while another tab and a modal cover it', async () => {
    // With the placeholders of contacts that have not been read.
    const rows = page.locator(
      '[data-testid=contactsRecycler] :is([data-testid^="contactsRecyclerItem-"], [aria-busy=true])',
    );
    // Two rounds with the same count mean that drawing has ended, for example 0, then 14, then 14
    // again. The last count is the limit for the check at the end.
    let inSight = 0;
    // On a busy machine the list is still being drawn when `untilStill` gives up.
    await until('the end of drawing', async () => {
      const before = inSight;
      await untilStill(page);
      inSight = await rows.count();
      return inSight === before;
    });
    await page.getByTestId('testid-tasks-tab-id').click();
    await page.getByRole('tab', { name: /^Past due/ }).waitFor();
    await pressFab(page);
    await page.getByText('Add a task').filter({ visible: true }).click();
    await page.getByRole('textbox', { name: 'Task' }).waitFor();
    await untilStill(page);
    // Covered rows may be dropped, but none may be added.
    assert.ok((await rows.count()) <= inSight);
  });
});
