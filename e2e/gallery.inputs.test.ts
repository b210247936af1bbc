/*
 * Drives the gallery's form controls the way a user does, by role and accessible name: text and
 * phone fields, selects, dates, addresses and the search bar. Choices are made in a sheet, so
 * those tests repeat one cycle: `openField` waits until the sheet is at rest, `pressInSheet`
 * chooses, and the field's button is then awaited under a name that includes the new value. The
 * page is shared by the tests, and its collected errors are checked in the last one.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openGallery } from './galleryPage.ts';

const { page, pageErrors, show } = openGallery();
const example = (name: string) => page().getByTestId(`example:${name}`);
const sheet = () => page().getByRole('dialog');
/**
 * `exact` applies to names given as strings; Playwright ignores it for a regular expression, so
 * such a pattern has to be strict enough by itself.
 */
const pressInSheet = (name: string | RegExp) =>
  sheet().getByRole('button', { name, exact: true }).first().click();

/** Opens a field's sheet and waits until it has settled. */
async function openField(name: string, field: string | RegExp): Promise<void> {
  await example(name).getByRole('button', { name: field }).first().click();
  await sheet().waitFor();
  await page().waitForFunction(() => {
    // While there is no dialog, Infinity keeps the condition false and the polling goes on. The
    // spare pixel below allows for fractional positions.
    const bottom = document.querySelector('[role=dialog]')?.getBoundingClientRect().bottom ?? Infinity;
    const appWindow = document.querySelector('[data-testid=appWindow]')!;
    return bottom <= appWindow.getBoundingClientRect().bottom + 1;
  });
}
const sheetIsGone = () => sheet().waitFor({ state: 'detached' });

test('a label makes room for the text and comes back to an empty field', async () => {
  await show('textFields');
  const field = example('Empty').getByRole('textbox', { name: 'First name' });
  const label = example('Empty').getByText('First name');
  // Only the top edges are compared. With the field's top at 100, a label at 112 is inside, and
  // one that has moved up to 94 is not.
  const isInside = async () => {
    const [box, text] = [await field.boundingBox(), await label.boundingBox()];
    return text!.y >= box!.y;
  };
  assert.ok(await isInside());
  await field.click();
  // The label's move changes no text or state that could be awaited here, so a fixed pause lets it
  // finish before the boxes are measured.
  await page().waitForTimeout(250);
  assert.ok(!(await isInside()));
  // Tab takes the focus away while the field is still empty, which is the case in which the label
  // must return.
  await field.press('Tab');
  await page().waitForTimeout(250);
  assert.ok(await isInside());
});

test('a phone number is laid out while it is typed, and clearing a line empties it whole', async () => {
  await show('otherFields');
  const line = example('Stored phone');
  const number = line.getByRole('textbox', { name: 'Phone' });
  await number.fill('');
  // Separate key presses send the number through the formatting digit by digit, whereas `fill`
  // would set it in one go.
  await number.pressSequentially('5035550199');
  assert.equal(await number.inputValue(), '(503) 555-0199');
  await line.getByRole('button', { name: 'Clear Phone' }).click();
  assert.equal(await number.inputValue(), '');
  // The exact name would not match a button that also names a chosen value, so the type of the
  // phone must have been cleared along with its number.
  await line.getByRole('button', { name: 'Type', exact: true }).waitFor();
});

test('a digit typed into the middle of a phone number leaves the caret behind it', async () => {
  await show('otherFields');
  const number = example('Stored phone').getByRole('textbox', { name: 'Phone' });
  await number.fill('503555019');
  await number.press('Home');
  // Two steps put the caret behind the 5 in "(503", and Backspace removes that digit. Typing 9 and
  // 7 there gives 9703555019, shown as (970) 355-5019. If the caret jumped to the end after the 9,
  // the 7 would land in the wrong place.
  for (let step = 0; step < 2; step++) await number.press('ArrowRight');
  await number.press('Backspace');
  await number.pressSequentially('97');
  assert.equal(await number.inputValue(), '(970) 355-5019');
});

test('the Next key leads through a form, and the last field has Done', async () => {
  await show('lists');
  const fields = example('Form').getByRole('textbox');
  // The last field is left out of the loop, since its key is labelled differently and leads to no
  // further field.
  const last = (await fields.count()) - 1;
  await fields.first().click();
  for (let index = 0; index < last; index++) {
    assert.equal(await fields.nth(index).getAttribute('enterkeyhint'), 'next');
    await page().keyboard.press('Enter');
    assert.ok(await fields.nth(index + 1).evaluate((field) => field === document.activeElement));
  }
  assert.equal(await fields.last().getAttribute('enterkeyhint'), 'done');
  await page().keyboard.press('Enter');
  // Done has to take the focus off the form altogether, which leaves the body as the active
  // element.
  await page().waitForFunction(() => document.activeElement === document.body);
});

test('a screen reader learns what a field is called, that it is required and what is wrong', async () => {
  await show('textFields');
  await page().getByRole('textbox', { name: 'First name', exact: true }).waitFor();
  // The closing quote directly after Company makes sure that no mark for a required field has
  // become part of the spoken name.
  assert.match(await example('Required').ariaSnapshot(), /textbox "Company"/);
  const required = example('Required').getByRole('textbox');
  assert.equal(await required.getAttribute('aria-required'), 'true');
  // The field is found by its description as well, so the error text must be tied to it and not
  // merely stand nearby.
  const wrong = page().getByRole('textbox', {
    name: 'Email address',
    description: 'This is not an email address',
  });
  assert.equal(await wrong.getAttribute('aria-invalid'), 'true');
});

test('a select takes a choice, and takes it back when it is picked again', async () => {
  await show('selects');
  // Both rounds pick Supplier. The first sets it, and the second removes it again, leaving the
  // bare label as the button's name.
  for (const shown of ['Contact type, Supplier', 'Contact type']) {
    await openField('Empty', /^Contact type/);
    await pressInSheet('Supplier');
    await sheetIsGone();
    await example('Empty').getByRole('button', { name: shown, exact: true }).waitFor();
  }
});

test('a long list is searched by the beginning, and what it lacks can be added', async () => {
  await show('selects');
  await openField('Searchable', 'Town');
  const search = sheet().getByRole('searchbox');
  // Capitals must find Mapleton as well, so the search ignores case, and towns beginning with Ash
  // have to drop out of the list.
  await search.fill('MAPLET');
  await sheet().getByRole('button', { name: 'Mapleton' }).waitFor();
  assert.equal(await sheet().getByRole('button', { name: /^Ash/ }).count(), 0);
  await search.fill('ma');
  await sheet().getByRole('button', { name: 'Mapleford' }).waitFor();
  await search.fill('Nowhere');
  await pressInSheet('+ Add new: Nowhere');
  await example('Searchable').getByRole('button', { name: 'Town, Nowhere' }).waitFor();
});

test('several choices are reported on Done in the order of the list, and not when the sheet is left', async () => {
  await show('selects');
  const field = (values: string) =>
    example('Several, none chosen')
      .getByRole('button', { name: `Materials${values}`, exact: true })
      .waitFor();
  await openField('Several, none chosen', 'Materials');
  // Copper is pressed before Clay tile, yet the field is expected to name Clay tile first.
  await pressInSheet('Copper');
  await pressInSheet('Clay tile');
  await pressInSheet('Done');
  await field(', Clay tile, Copper');
  await sheetIsGone();

  await openField('Several, none chosen', /^Materials/);
  // Slate is chosen but Done is not pressed, so leaving with Escape must keep the two earlier
  // values.
  await pressInSheet('Slate');
  await page().keyboard.press('Escape');
  await sheetIsGone();
  await field(', Clay tile, Copper');

  await openField('Several, none chosen', /^Materials/);
  // Reset takes effect without Done: the field is expected to return to its bare label.
  await pressInSheet('Reset');
  await field('');
});

test('a date of its own takes a day and a time; without the time nothing is chosen', async () => {
  await show('dates');
  // The day and the time are asked for in separate dialogs, which are told apart by name because
  // the role alone would match either.
  const dialog = (name: string) => page().getByRole('dialog', { name });
  const field = (date: string) =>
    example('Stored task')
      .getByRole('button', { name: `Due date, ${date}` })
      .waitFor();
  const pickDay = async () => {
    await openField('Stored task', /^Due date/);
    await pressInSheet('Custom');
    await dialog('Select date').getByLabel('Select date').fill('2031-05-09');
    await dialog('Select date').getByRole('button', { name: 'OK' }).click();
  };
  await pickDay();
  // The day has already been confirmed here, but cancelling the time discards it too, and the
  // stored date of May 6th stays.
  await dialog('Select time').getByRole('button', { name: 'Cancel' }).click();
  await field('Tue, May 6th, 2031, 2:30 PM');

  await pickDay();
  await dialog('Select time').getByLabel('Select time').fill('08:15');
  await dialog('Select time').getByRole('button', { name: 'OK' }).click();
  await field('Fri, May 9th, 2031, 8:15 AM');
});

test('an address is taken as typed or found, also when the search fails', async () => {
  await show('addresses');
  const form = example('With address search');
  const first = (line: string) =>
    form.getByRole('button', { name: `Address 1${line}`, exact: true }).waitFor();
  await openField('With address search', 'Address 1');
  // Done takes the typed text as it stands, without a suggestion being picked.
  await sheet().getByRole('searchbox').fill('7 Mill Road');
  await pressInSheet('Done');
  await first(', 7 Mill Road');
  await sheetIsGone();

  await openField('With address search', /^Address 1/);
  await sheet().getByRole('searchbox').fill('larkspur c');
  // The suggestion reads Court while the field receives the short form Ct. City, state and country
  // are filled in from the same choice.
  await pressInSheet(/^120 Larkspur Court/);
  await first(', 120 Larkspur Ct');
  assert.equal(await form.getByRole('textbox', { name: 'City' }).inputValue(), 'Portland');
  await form.getByRole('button', { name: 'State, Oregon' }).waitFor();
  await form.getByRole('button', { name: 'Country, United States' }).waitFor();
  await sheetIsGone();

  // From here on the requests of the address search fail. The typed text must still be accepted,
  // with its trailing blank removed and the city left as it was.
  await page().route('**/maps/api/**', (route) => route.abort());
  await openField('With address search', /^Address 1/);
  await sheet().getByRole('searchbox').fill('120 Larkspur Ct, Apt 5 ');
  await pressInSheet('Done');
  await first(', 120 Larkspur Ct, Apt 5');
  assert.equal(await form.getByRole('textbox', { name: 'City' }).inputValue(), 'Portland');
  await sheetIsGone();

  await openField('With address search', /^Address 1/);
  await sheet().getByRole('searchbox').fill('9 Elm Way ');
  // Even without search results, the sheet has to offer a row that starts with the typed address.
  await pressInSheet(/^9 Elm Way/);
  await first(', 9 Elm Way');
  // The page outlives this test, so the blocked requests must be released for whatever runs on it
  // next.
  await page().unroute('**/maps/api/**');
});

test('the controls of a search bar can be pressed though they take the focus from its field', async () => {
  await show('searchBar');
  const bar = example('At rest');
  const field = bar.getByRole('searchbox');
  await field.fill('Riley');
  await bar.getByRole('button', { name: 'Clear' }).click();
  assert.equal(await field.inputValue(), '');
  // The press on Clear moves the focus to the button for a moment, so the field must have it back
  // for typing to go on.
  assert.ok(await field.evaluate((input) => input === document.activeElement));
  await bar.getByRole('button', { name: 'Cancel' }).click();
  await bar.getByRole('button', { name: 'Cancel' }).waitFor({ state: 'detached' });
  assert.deepEqual(pageErrors(), []);
});
