/*
 * Drives the app in a browser page as a signed-in user and checks how tags and scanned business
 * cards end up in the service's records. One session serves both groups, and most tests start on
 * the screen and with the data the preceding test left, so their order matters. Steps go through
 * the page, while results are read from the service's own objects. Faults are injected at the
 * service and removed after each test, and errors the page raised fail the run at the end.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, describe, test } from 'node:test';
import type { Page } from 'playwright-core';
import { controlsOf } from './controls.ts';
import { bakeryOf, openSignedIn, type Session } from './harness.ts';
import { drive, press, pressFab, readRows, until } from './steps.ts';

let session: Session;
let page: Page;

/**
 * The page goes in as a function because `page` is still unassigned when this line runs; before()
 * sets it later.
 */
const { button, input, text } = controlsOf(() => page);
const bakery = () => bakeryOf(session.service);
/**
 * Takes the last match, as several layers of the page can hold a checkbox of the same name.
 */
const tick = (name: string) => page.getByRole('checkbox', { name, exact: true }).last();
const confirmDeletion = () => page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();

before(async () => {
  session = await openSignedIn({
    size: 5,
    // Leaves Ada, contact 1001, with VIP and Wedding and empties every other tag. Later tests rely
    // on no other contact having a tag: contact 1002 must drop out of the search, and deleting
    // Ada's last tag must leave no contact tagged.
    prepare: (service) => {
      const { contacts, tags } = bakeryOf(service);
      Object.assign(contacts.get(1001)!, { givenName: 'Ada', familyName: 'Berg' });
      for (const tag of tags) tag.contactIds = ['VIP', 'Wedding'].includes(tag.name!) ? [1001] : [];
    },
  });
  page = session.page;
  await page.getByTestId('contacts bottom tab').click();
  // The tests may start only once the app has stored the tags itself.
  await until('the tags', async () => (await readRows(page, 'ContactTags')).length);
});
// A fault without `times`, such as the delay on ContactTagList, would otherwise go on into the
// next test.
afterEach(() => session.service.control.clear());
after(async () => {
  await session.close();
  assert.deepEqual(session.pageErrors, []);
});

describe('tags', () => {
  // Joins the names in the order of the service's tag list, so 'VIP,Wedding,Regular' also checks
  // that order. A single tag gives a name without a comma.
  const tagsOfAda = () =>
    bakery()
      .tags.flatMap(({ name, contactIds }) => (contactIds?.includes(1001) ? [name] : []))
      .join();
  const named = (name: string) => bakery().tags.filter((tag) => tag.name === name);

  test('find their contacts in the search', async () => {
    await press(page, 'Search');
    await page.getByPlaceholder('Search contacts').fill('wedding');
    const other = bakery().contacts.get(1002)!;
    // Ada is in the unfiltered list too, so the disappearance of an untagged contact is what shows
    // that the search has been applied.
    await page.getByTestId(`${other.givenName} ${other.familyName}`).waitFor({ state: 'hidden' });
    await page.getByTestId('Ada Berg').first().waitFor();
    await session.shot('tags-search');
  });

  test('that are ticked offline stay ticked, and are sent with the next Done', async () => {
    await page.getByTestId('Ada Berg').first().click();
    await text('Tags').click();
    await page.getByRole('button', { name: 'Delete', exact: true }).first().waitFor();
    await session.shot('tags-of-contact');
    // Only the app is told that it is offline. Done then has to fail with a message, and the tick
    // must still be there when the sheet is opened again.
    await drive(page, 'network', 'setConnected', false);
    await press(page, 'Add a tag');
    await tick('Regular').click();
    await session.shot('tags-sheet');
    await press(page, 'Done');
    await text('Please check your network connection').waitFor();

    await drive(page, 'network', 'setConnected');
    await press(page, 'Add a tag');
    assert.ok(await tick('Regular').isChecked());
    await press(page, 'Done');
    await text('Tags updated').waitFor();
    assert.equal(tagsOfAda(), 'VIP,Wedding,Regular');
  });

  test('are taken off with the rows’ Delete buttons, also two at once', async () => {
    // The delay keeps the first removal unanswered while the second button is pressed. Ada has
    // three tags from the test before; two removals leave one name, hence no comma.
    session.service.control.fail({ contains: 'ContactTagList', delayMs: 800 });
    for (const index of [0, 1])
      await page.getByRole('button', { name: 'Delete', exact: true }).nth(index).press('Enter');
    await until('both removals', () => !tagsOfAda().includes(','));
  });

  test('are made once, edited and deleted in the manager', async () => {
    await press(page, 'Add a tag');
    await press(page, 'Manage');
    await text('Manage tags').waitFor();
    await session.shot('tags-manager');
    await page.getByPlaceholder('Find or add tags').last().fill('Fair');
    // Creation takes half a second, so the second click of the double click arrives while the
    // first request is pending. Exactly one tag may result.
    session.service.control.fail({ contains: 'UpdateOrCreateTag', delayMs: 500, times: 1 });
    await button('+ Add new: Fair').dblclick();
    await button('Fair').click();
    assert.equal(named('Fair').length, 1);

    await input('Tag name').fill('Fair 2027');
    // Only the first Save is refused. The editor must stay open with its text, so that the second
    // Save can succeed.
    session.service.control.fail({ contains: 'UpdateOrCreateTag', errorStatus: 500, times: 1 });
    await press(page, 'Save');
    await text(/That didn't go as planned/).waitFor();
    await session.shot('tags-editor');
    await press(page, 'Save');
    await button('Fair 2027').waitFor();

    await press(page, 'Edit');
    // Empties the search that still holds 'Fair', so that Ada's tag can be found as well.
    await page.getByPlaceholder('Find or add tags').last().fill('');
    // tagsOfAda() is a single name here, because the test of the Delete buttons left her one tag.
    // With more, the joined string would match no checkbox.
    for (const name of ['Fair 2027', tagsOfAda()]) await tick(name).click();
    await session.shot('tags-manager-edit');
    await press(page, 'Delete 2');
    await confirmDeletion();
    // One tag was made and two are deleted, so 5 is one fewer than before this test.
    await until('the deletion', () => bakery().tags.length === 5);
    // The app's contact rows carry a copy of their tags. Ada's was the last tag in use, so the
    // copy must become empty in every row.
    await until('the cache to follow', async () =>
      (await readRows(page, 'Contacts')).every(({ cache_tags }) => !cache_tags),
    );
  });

  // Needs a contact without tags, which the deletion in the preceding test provides.
  test('are explained before a contact gets its first one', async () => {
    await press(page, 'Go back');
    await press(page, 'Add a tag');
    await press(page, '+ Learn more about tags');
    await session.shot('tags-first-use');
    await press(page, 'Done');
    await press(page, 'Add a tag');
    await tick('Newsletter').waitFor();
  });
});

describe('a business card', () => {
  const noras = () => [...bakery().contacts.values()].filter(({ givenName }) => givenName === 'Nora');
  const preview = () => page.getByTestId('card-camera');

  // A readyState above 1 means that the video has a frame to show; the stream must also be active.
  // A photo taken earlier could find no picture.
  const previewRuns = () =>
    until('the preview', () =>
      preview()
        .locator('video')
        .evaluate(
          (video: HTMLVideoElement) => video.readyState > 1 && (video.srcObject as MediaStream).active,
        ),
    );

  async function photograph(): Promise<void> {
    await previewRuns();
    await press(page, 'Take photo');
    await press(page, 'Crop');
  }

  test('without text leads back to the camera', async () => {
    // Reloading leaves the tag screens behind and starts again from the contacts tab.
    await page.reload();
    await page.getByTestId('contacts bottom tab').click();
    await drive(page, 'permissions', 'set', 'photos', 'granted');
    await pressFab(page);
    await text('Scan business card').click();
    await press(page, 'Allow');
    await session.shot('card-first-use');
    await press(page, 'Try it out');
    await press(page, 'Turn flash on');
    await previewRuns();
    // This tap is the one focus point counted below.
    await preview().click({ position: { x: 100, y: 200 } });
    await page.screenshot({ path: 'e2e/screenshots/card-camera.png' });
    // Queues an empty result for the next scan, so it has to be there before the photo is sent.
    bakery().nextCards.push({});
    await photograph();
    await text('Oh, snap!').waitFor();
    await session.shot('card-no-text');
    const used = await page.evaluate(
      'JSON.stringify([orvaHost.camera.focusPoints.length, orvaHost.camera.photos])',
    );
    // One tap to focus and one photo, taken with the flash that was turned on above.
    assert.equal(used, '[1,[{"position":"back","flash":"on","zoom":1}]]');
    await press(page, 'Retake photo');
  });

  test('is corrected, survives a refused company, and becomes one contact', async () => {
    await photograph();
    await input('Job title').waitFor();
    await session.shot('card-form');
    // Turns the job title's row into a fax number. Its text is no valid number, so Save stays
    // disabled until digits are filled in.
    await button('Job title').click();
    await button('Phone').waitFor();
    await button('Fax').click();
    await text('Please enter a valid phone number').waitFor();
    assert.ok(await button('Save').isDisabled());
    await session.shot('card-form-rows');
    await input('Fax').fill('5035550188');

    // The company is refused once, which must fail the whole save and keep the form. The double
    // click on the second attempt must still create a single Nora.
    session.service.control.fail({ contains: 'UpdateOrCreateCompany', errorStatus: 500, times: 1 });
    await press(page, 'Save');
    await page.getByRole('alertdialog').getByText('Error adding contact').waitFor();
    await press(page, 'OK');
    await button('Save').dblclick();
    await text('Contact added!').waitFor();
    await until('the upload', () => noras().length);
    assert.deepEqual(
      noras().map(({ company, faxNumbers, website }) => [
        company?.companyName,
        faxNumbers?.[0].number,
        website,
      ]),
      [['Millbrook Flour Co.', '(503) 555-0188', 'http://millbrookflour.example']],
    );
  });

  test('can come from the library', async () => {
    await press(page, 'Add another contact');
    // Listens before the press, since the event could otherwise pass unnoticed.
    const chooser = page.waitForEvent('filechooser');
    await press(page, 'Choose a picture');
    await (await chooser).setFiles('service/media/business-card.jpg');
    await press(page, 'Crop');
    await input('Company').waitFor();
    await session.shot('card-from-library');
  });
});
