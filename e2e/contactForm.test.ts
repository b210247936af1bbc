/*
 * Adds, edits, deletes and imports contacts through the form, and compares the records that reach
 * the service. All tests share one session and run in order, each building on what earlier ones
 * left: the first adds Aaron and ends on the screen where the second begins, the second adds Abby,
 * whom the next two edit, and Aaron is deleted near the end. None of these can be moved or run
 * alone without that preparation. Controls are found by their labels, and `until` bridges the time
 * between a save in the page and its upload.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { controlsOf } from './controls.ts';
import { bakeryOf, openSignedIn, type Session } from './harness.ts';
import { contactsNamed, tagsOf } from './serviceRecords.ts';
import {
  dispatch,
  drive,
  press,
  pressFab,
  readRows,
  refreshContactsUntil,
  until,
  untilStill,
} from './steps.ts';

let session: Session;
let page: Page;

/**
 * Takes a function because `page` is assigned only in `before`, after this line has run.
 */
const { button, input, text } = controlsOf(() => page);
const bakery = () => bakeryOf(session.service);
const atService = (name: string) => contactsNamed(bakery(), name);
/**
 * Leaves out empty values, so a field that was never filled does not count. The string '0' is
 * truthy and stays, which keeps a "No" in the result.
 */
const valuesOf = (id: number) =>
  Object.fromEntries([...bakery().customValues.get(id)!].filter(([, value]) => value));
/**
 * Looks at the page's own rows, so a contact still waiting to be uploaded holds this back. With no
 * rows at all it is true at once.
 */
const isSynced = async () =>
  (await readRows(page, 'Contacts')).every(({ offlineSyncStatus }) => offlineSyncStatus === 'SYNCED');

/**
 * Also satisfied when there is no backdrop, so it can follow a choice whether or not the sheet has
 * already gone.
 */
const sheetCloses = () => page.getByTestId('bottomSheetBackdrop').waitFor({ state: 'hidden' });

async function choose(field: string, option: string): Promise<void> {
  await button(field).click();
  await button(option).click();
  await sheetCloses();
}

async function pickDay(field: string, day: string): Promise<void> {
  await button(field).click();
  await page.getByLabel('Select date').last().fill(day);
  await press(page, 'OK');
}

async function startAdding(way: string): Promise<void> {
  await pressFab(page);
  await text(way).click();
}

/**
 * Opens a contact by swiping its row to the left and clicking what the swipe uncovers. Hovering
 * first scrolls the row into view, so the box measured afterwards is where the mouse will find it.
 * A row at y 200 with height 64 is dragged along y 232 from x 300 to 60, in eight moves of 30
 * pixels, and then clicked at x 270 once it has come to rest.
 */
async function edit(name: string): Promise<void> {
  const row = page.getByTestId(name).first();
  await row.hover();
  const { y, height } = (await row.boundingBox())!;
  await page.mouse.move(300, y + height / 2);
  await page.mouse.down();
  await page.mouse.move(60, y + height / 2, { steps: 8 });
  await page.mouse.up();
  await untilStill(page);
  await page.mouse.click(270, y + height / 2);
  await input('First name').waitFor();
}

before(async () => {
  // Far east of UTC, a local midnight is still the day before at the service.
  session = await openSignedIn({ size: 5, context: { timezoneId: 'Pacific/Auckland' } });
  page = session.page;
  await page.getByTestId('contacts bottom tab').click();
  // A later test picks a tag while offline, when the page can only offer those it already has.
  await until('the tags', async () => (await readRows(page, 'Tags')).length);
});
afterEach(() => session.service.control.clear());
after(async () => {
  await session.close();
  assert.deepEqual(session.pageErrors, []);
});

test('an invalid address blocks saving, and a double tap on Save adds one contact', async () => {
  await startAdding('Enter manually');
  await text('Add a contact manually').waitFor();
  await session.shot('contact-form-first-use');
  await press(page, 'Try it out');
  await input('First name').fill('Aaron');
  await input('Email').pressSequentially('ab');
  await input('Phone').fill('4155550190');
  await text('Please enter a valid email address').waitFor();
  assert.ok(await button('Save').isDisabled());
  await session.shot('contact-form-basic');

  await input('Email').fill('aaron@shop.example');
  await page.getByRole('radio', { name: 'Client' }).click();
  await button('Save').dblclick();
  await text('Aaron was added as a new client.').waitFor();
  await session.shot('contact-added');
  await until('the upload', isSynced);
  // A single entry shows that the double click on Save added one contact. "Client" is only the
  // label; the service knows the type as "Customer".
  assert.deepEqual(
    atService('Aaron').map(({ contactType }) => contactType),
    ['Customer'],
  );
});

const TYPED = {
  'Favourite cake': 'Plum',
  'Credit limit': '1234.5',
  'Invoices to': 'books@shop.example',
  'Flour a week (kg)': '2.5',
  Guests: '80',
  Discount: '12',
  'Delivery phone': '4155550122',
  'Delivery notes': 'Ring twice',
  'Menu page': 'menu.example',
  'Customer since': '2019',
};
/**
 * Holds the labels of options, of which several are stored as codes: 'Alaska' becomes 'AK', 'Tom
 * Okonkwo' the user id '102', and 'No' becomes '0'.
 */
const CHOSEN = {
  'Collects on': 'Tuesday',
  'Busiest month': 'May',
  'Pays by': 'Cash',
  'Usual loaf': 'Rye',
  'Ships to': 'Alaska',
  'Baked by': 'Tom Okonkwo',
  Newsletter: 'No',
};

/**
 * The field is not in the form until it has been picked here, so this must come before its value
 * is filled in or chosen.
 */
async function addCustomField(name: string): Promise<void> {
  await press(page, 'Add a custom field');
  await page.getByPlaceholder('Search', { exact: true }).fill(name);
  await text(name).click();
  await sheetCloses();
}

test('every field of a contact that is added offline reaches the service', async () => {
  await press(page, 'Add another contact');
  await input('First name').fill('Abby');
  await press(page, 'Show more');
  await input('Last name').fill('Full');
  await input('Job title').fill('Chef');
  await choose('Assigned to', 'Tom Okonkwo');
  await choose('Add a field', 'Title');
  await choose('Title', 'Dr.');
  await choose('Add a field', 'Nickname');
  await input('Nickname').fill('Abs');
  await input('Phone').fill('4155550191');
  await press(page, 'Add a phone');
  await page.getByTestId('PHONE2').fill('4155550192');
  await input('Email').fill('abby@shop.example');
  await input('Fax').fill('4155550193');
  await input('City').fill('Oakland');

  // From here to the save the page has no connection, so the new company and the new tag are made
  // in the page alone and must be uploaded with the contact.
  await session.context.setOffline(true);
  await button('Company').click();
  // The space at the end is deliberate: both the offered row and the stored company name come
  // without it.
  await page.getByPlaceholder('Search', { exact: true }).fill('Abby Catering ');
  await text('+ Add new: Abby Catering').click();
  await sheetCloses();
  await button('Tags').click();
  await text(bakery().tags[0].name!).click();
  await page.getByPlaceholder('Find or add tags').fill('Trade show');
  await session.shot('contact-form-tags');
  await text('+ Add new: Trade show').click();
  await button('Done').click();
  // A Save that follows at once must find them.
  assert.ok(await button(/^Tags, /).isVisible());
  // The wait comes only now because `isVisible` answers at once. Waiting before it would give the
  // form time to catch up and prove less.
  await sheetCloses();

  for (const [name, value] of Object.entries(TYPED)) {
    await addCustomField(name);
    await input(name).fill(value);
  }
  for (const [name, option] of Object.entries(CHOSEN)) {
    await addCustomField(name);
    await choose(name, option);
  }
  await addCustomField('Wedding day');
  await pickDay('Wedding day', '2027-06-05');
  await addCustomField('Allergies');
  await button('Allergies').click();
  for (const choice of ['Eggs', 'Nuts', 'Done']) await text(choice).click();
  // Picked as Eggs, then Nuts, yet shown and stored as Nuts, Eggs: the order of picking is not
  // kept.
  await button('Allergies, Nuts, Eggs').waitFor();
  await pickDay('Birthday', '1985-03-10');
  await input('Website').fill('abby.example');
  await choose('Add additional info', 'Spouse name');
  await input('Spouse name').fill('Sam');
  await choose('Add additional info', 'LinkedIn');
  await input('LinkedIn').fill('abby-full');
  await press(page, 'Save');
  await text('Abby was added as a new lead.').waitFor();
  await press(page, 'Done');

  await session.context.setOffline(false);
  await until('the upload', isSynced);
  const [abby] = atService('Abby');
  const { familyName, jobTitle, prefix, preferredName, spouseName, birthday, website, userId } = abby;
  assert.deepEqual(
    [
      familyName,
      jobTitle,
      prefix,
      preferredName,
      spouseName,
      birthday,
      website,
      userId,
      abby.company?.companyName,
    ],
    [
      'Full',
      'Chef',
      'Dr.',
      'Abs',
      'Sam',
      '1985-03-10T12:00:00.000Z',
      'http://abby.example',
      102,
      'Abby Catering',
    ],
  );
  // Flattened in this order, the entries show which slot each one took: the second phone is
  // PHONE2, and the city alone makes a BILLING address. A list that is missing altogether would
  // show up as undefined.
  assert.deepEqual(
    [abby.phoneNumbers, abby.emailAddresses, abby.faxNumbers, abby.addresses]
      .flat()
      .map((entry) => entry?.field),
    ['PHONE1', 'PHONE2', 'EMAIL1', 'FAX1', 'BILLING'],
  );
  assert.deepEqual(tagsOf(bakery(), abby.id), [bakery().tags[0].name, 'Trade show']);
  // The values come in the order of the keys in the service's record, not in the order in which
  // the fields were filled in.
  assert.deepEqual(Object.values(valuesOf(abby.id)), [
    ...[
      'Plum',
      'Nuts,Eggs',
      '1234.50',
      '3',
      '2027-06-05T12:00:00.000Z',
      'books@shop.example',
      '5',
      '2.50',
      '80',
      '12.00',
    ],
    ...['(415) 555-0122', 'Cash', 'Rye', 'AK', 'Ring twice', '102', 'http://menu.example', '2019', '0'],
  ]);
});

test('changing one field after a restart changes nothing else', async () => {
  const { id } = atService('Abby')[0];
  // The trip through JSON makes a copy that later changes to the record cannot reach, and drops
  // undefined properties, which a strict comparison would count as differences. `lastUpdated` is
  // blanked because any save may move it.
  const snapshot = () =>
    JSON.parse(
      JSON.stringify({
        ...atService('Abby')[0],
        lastUpdated: null,
        values: valuesOf(id),
        tags: tagsOf(bakery(), id),
      }),
    );
  const saved = snapshot();
  // After the reload the form has to be filled from what was stored or fetched, not from what the
  // previous test left in memory.
  await page.reload();
  await page.getByTestId('contacts bottom tab').click();
  await edit('Abby Full');
  for (const field of ['First name', 'Fax', 'Favourite cake', 'Customer since', 'LinkedIn']) {
    await input(field).evaluate((element) => element.scrollIntoView({ block: 'center' }));
    await session.shot(`contact-form-${field.toLowerCase().replace(' ', '-')}`);
  }
  assert.equal(await input('LinkedIn').inputValue(), 'abby-full');
  await input('Job title').fill('Head chef');
  await press(page, 'Save');
  await until('the upload', () => atService('Abby')[0].jobTitle === 'Head chef');
  assert.deepEqual(snapshot(), { ...saved, jobTitle: 'Head chef' });
});

test('what others change while the form is open stays, as does a stored address that fails the check', async () => {
  const [{ id: contactId }] = atService('Abby');
  // Changes the service's record directly, as a colleague would, then refreshes the page until
  // `column` has the new value. Only that column is watched, so `others` is taken to arrive in the
  // same row.
  const change = async (
    column: 'jobTitle' | 'website',
    value: string,
    others: Partial<ReturnType<typeof atService>[number]>,
  ) => {
    Object.assign(atService('Abby')[0], others, { [column]: value, lastUpdated: new Date().toISOString() });
    await refreshContactsUntil(page, column, (rows) => rows.some((row) => row[column] === value));
  };
  const website = 'https://shop.example/menu';
  const numbers = ['(415) 555-0171', '(415) 555-0172', '(415) 555-0173'];
  // Numbers the slots by position: two numbers become PHONE1 and PHONE2.
  const phones = (...list: string[]) =>
    list.map((number, index) => ({ number, type: 'Work', field: `PHONE${index + 1}` }));
  const withExtension = { contactId, phoneNumbers: [{ ...phones(numbers[0])[0], extension: '12' }] };
  await change('website', website, { phoneNumbers: phones(numbers[0]) });
  await dispatch(page, { type: 'CREATE_LOCAL_CONTACTS', contacts: [withExtension] });
  // The extension enters through the page and must have reached the service before the form is
  // opened on it.
  await until('the upload', () => atService('Abby')[0].phoneNumbers?.some((entry) => 'extension' in entry));

  await edit('Abby Full');
  await text('Please enter a valid URL').waitFor();
  // Happens while the form is open: the second number and the job title are new to the service but
  // were not there when the form was filled.
  await change('jobTitle', 'Owner', { phoneNumbers: phones(numbers[0], numbers[1]) });
  await input('Phone').first().fill('');
  await input('Phone').first().fill(numbers[2]);
  await press(page, 'Save');
  await until('the upload', () => atService('Abby')[0].phoneNumbers?.[0].number === numbers[2]);
  const { phoneNumbers, ...saved } = atService('Abby')[0];
  assert.deepEqual([saved.website, saved.jobTitle], [website, 'Owner']);
  // The number typed in the form replaces the first one without inheriting its extension 12, and
  // the colleague's second number survives the save. `?? null` makes an absent extension and an
  // undefined one compare alike.
  assert.deepEqual(
    phoneNumbers?.map((entry) => [entry.number, (entry as { extension?: string }).extension ?? null]),
    [
      [numbers[2], null],
      [numbers[1], null],
    ],
  );
});

test('Cancel asks before it discards, and Delete removes the contact at the service', async () => {
  await edit('Aaron');
  await press(page, 'Cancel');
  // Answers the question by staying in the form, where "Delete contact" is pressed next.
  await press(page, 'Go back');
  await press(page, 'Delete contact');
  // Looks inside the dialog only, so that no other "Delete" on the page can be hit.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
  await until('the deletion', () => atService('Aaron').length === 0);
});

test('the import explains a refused permission, and takes a selection across searches', async () => {
  await startAdding('Import from device');
  await text('Get started').waitFor();
  await session.shot('import-first-use');
  await press(page, 'Import contacts');
  await text('Allow access to contacts').waitFor();
  await session.shot('import-refused');

  await drive(page, 'permissions', 'set', 'contacts', 'granted');
  // The permission is granted as if in the device's settings; returning to the app is enough for
  // the list to appear, with no further tap.
  for (const state of ['background', 'active']) await drive(page, 'appState', 'set', state);
  await text('Amara Lindqvist').click();
  await session.shot('import-list');
  await page.getByPlaceholder('Search contacts').last().fill('whit');
  // Waits for the search to take effect. Amara is now out of sight but must stay selected, which
  // the "Import 2" below confirms.
  await text('Amara Lindqvist').waitFor({ state: 'hidden' });
  await text('Carmela Whitlock').click();
  await text('Import 2').dblclick();
  await text('Successfully imported 2 contacts!').waitFor();
  await until('the upload', isSynced);
  // Two rows in all show that the double click imported each contact once. Carmela has no company,
  // and her number keeps its international form.
  assert.deepEqual(
    [...atService('Amara'), ...atService('Carmela')].map(({ company, phoneNumbers }) => [
      company?.companyName,
      phoneNumbers?.[0].number,
    ]),
    [
      ['Lindqvist Gardens', '(415) 555-0117'],
      [undefined, '+44 20 7946 0321'],
    ],
  );
});
