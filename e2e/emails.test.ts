/*
 * Drives the signed-in app in a real browser page through its e-mail, template and invoice letter
 * screens, then compares what the page shows with what the test service has stored. One session is
 * opened before the tests and shared by them, so the tests run in order and most begin on the
 * screen that the one before has left open. Failures are ordered from the service's control in the
 * middle of a test and dropped after it. Markup that tries to run script is planted in an e-mail,
 * a template and a contact's name, and the same check is applied wherever it is shown.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { Modals } from '../src/navigation/routes.ts';
import { controlsOf } from './controls.ts';
import { bakeryOf, openSignedIn, type Session } from './harness.ts';
import { dispatch, drive, press, readRows, tab, until, untilStill } from './steps.ts';

/**
 * The e-mail and the editor are shown in frames, so a script that ran there would post to its
 * parent, the app's page. The listener added in the before hook turns that message into a flag
 * which assertInert reads.
 */
const RUN = "parent.postMessage('ran','*')";
/**
 * Each piece tries another way to run script, load a page or leave the frame. The texts "tap me"
 * and "last" must stay, because assertInert clicks them. The final piece ends inside an open
 * attribute, so markup joined after it would be swallowed up to the next double quote.
 */
const HOSTILE = [
  `<script>${RUN}</script>`,
  `<img src=x onerror="${RUN}">`,
  `<a href="javascript:${RUN}">tap me</a>`,
  `<iframe src="/outside"></iframe><object data="/outside"></object>`,
  `<form action="/outside"><input autofocus onfocus="${RUN}"></form>`,
  '<meta http-equiv="refresh" content="0;url=/outside"><base href="/outside">',
  `<svg onload="${RUN}"><script>${RUN}</script></svg>`,
  `<noscript><p title="</noscript><img src=x onerror=${RUN}>"><b><i>nested</b></i>`,
  `<p style="background:url(javascript:${RUN})" onclick="${RUN}">last</p><a href="`,
].join('');
const ACTIVE =
  'script, iframe, object, form, input, meta, base, svg, [onerror], [onclick], [href^="javascript"]';

let session: Session;
let page: Page;
/**
 * Counts the pages that the browser context opens. assertInert expects zero, so a test that opens
 * a link on purpose has to set it back.
 */
let opened = 0;

/**
 * The page is handed over as a function because it gets its value only in the before hook; passed
 * directly it would still be undefined here.
 */
const { chooseInSheet, emailBody, goBack, textWith } = controlsOf(() => page);
const bakery = () => bakeryOf(session.service);
/**
 * Takes the last visible match, so an editor or e-mail that comes later in the document wins over
 * one from a screen below it.
 */
const frame = (testId: string) => page.getByTestId(testId).filter({ visible: true }).last().contentFrame();
/**
 * Falls back to an empty text, so the patterns that until tries again and again simply do not
 * match while there is no e-mail.
 */
const newest = () => session.service.play('Read the newest e-mail') ?? '';
/**
 * The exact name keeps "Send" from also matching longer labels such as "Send an email".
 */
const isDisabled = (name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).isDisabled();

/**
 * Needs a screen with the "Send an email" button. The toolbar is inside the editor's frame, so
 * waiting for it shows that the frame has loaded and can take text.
 */
async function compose(): Promise<void> {
  await press(page, 'Send an email');
  await frame('editorComponentWebview').getByRole('toolbar').waitFor();
  await untilStill(page);
}

async function chooseSender(address: RegExp): Promise<void> {
  await page.getByTestId('testid-from-input').getByRole('button').click();
  await chooseInSheet(address);
}

/**
 * Works only where Cancel asks a question; if the composer closed at once, the second press would
 * find no button. Deleting also drops the kept text, so the next composer does not bring it back.
 */
async function discard(): Promise<void> {
  await press(page, 'Cancel');
  await press(page, 'Cancel and Delete');
  await untilStill(page);
}

/**
 * The query and the text to look for are separate because a part of an address can be searched for
 * while the row must show the whole of it. The first click opens the contact, the second goes by
 * the subject of the newest e-mail.
 */
async function openEmails(query: string, shown: string, newestSubject: string): Promise<void> {
  await press(page, 'Search');
  await page.getByPlaceholder('Search contacts').fill(query);
  await untilStill(page);
  await page.locator('[data-testid^=contactsRecyclerItem]').filter({ hasText: shown }).first().click();
  await textWith(newestSubject).click();
  await untilStill(page);
}

/**
 * The clicks come first, so that a link or handler that survived has its chance before anything is
 * counted. Then three things must hold: no active element is left in the frame's body, no message
 * has reached the app's page, and no new page was opened.
 */
async function assertInert(testId: string): Promise<void> {
  await frame(testId).getByText('tap me').first().click();
  await frame(testId).getByText('last').first().click();
  assert.equal(await frame(testId).locator('body').locator(ACTIVE).count(), 0);
  assert.equal(await page.evaluate(() => (window as { hasRun?: boolean }).hasRun), undefined);
  assert.equal(opened, 0);
}

before(async () => {
  session = await openSignedIn({
    size: 30,
    prepare: (service) => {
      service.play('An e-mail arrives', { subject: 'Hostile', html: HOSTILE });
      const { contacts, emails, templates } = bakeryOf(service);
      // Only the given name carries the markup. The family name stays plain, so the last test can
      // find this contact through the search.
      Object.assign(contacts.get(emails[3].contactId!)!, { givenName: HOSTILE, familyName: 'Mallory' });
      templates.set('T9', {
        id: 'T9',
        mediaType: 'HTML',
        templateKind: 'CUSTOM',
        title: 'Hostile template',
        content: HOSTILE,
      });
    },
  });
  page = session.page;
  // Added after the app's own page exists, so that page is not counted.
  session.context.on('page', () => (opened += 1));
  // The flag is never taken back: once a script has run, each later assertInert in this session
  // fails too. The listener belongs to the loaded document and would be lost with a reload.
  await page.evaluate(() =>
    addEventListener('message', ({ data }) => data === 'ran' && Object.assign(window, { hasRun: true })),
  );
  await dispatch(page, { type: 'FETCH_TEMPLATES' });
  const [{ sentToAddress }] = bakery().emails;
  await tab(page, 'Contacts').click();
  await openEmails(sentToAddress!.split('.')[0], sentToAddress!, 'Hostile');
  await textWith('Pickup times for the holidays').waitFor();
});
// A failure ordered without a number of times would otherwise refuse the requests of the next test
// as well.
afterEach(() => session.service.control.clear());
// Closing comes before the check, so the session is closed even if the check then throws.
after(async () => {
  await session.close();
  assert.deepEqual(session.pageErrors, []);
});

test('nothing in a received e-mail runs; a tapped link opens outside', async () => {
  await session.shot('emails-list');
  await textWith('Hostile').click();
  await assertInert('email-body');
  await goBack();
  await textWith(/^Our tasting menu/).click();
  await frame('email-body').getByText('Crème brûlée').waitFor();
  await session.shot('emails-details');
  await frame('email-body').getByText('our site').click();
  // The new page is reported by an event that may arrive after the click has returned, hence the
  // wait.
  await until('the link to open', () => opened === 1);
  opened = 0;
  // The opened page may have taken the front, and the following steps need the app's page there.
  await page.bringToFront();
  await goBack();
});

test('a template is filled in by the service, with formatting and the card', async () => {
  await compose();
  await press(page, 'Insert a template');
  await chooseInSheet('Hostile template');
  await assertInert('editorComponentWebview');
  await press(page, 'Insert a template');
  await chooseInSheet('Cake order');
  await emailBody().getByText('number of guests').waitFor();
  // Puts the cursor behind the last character. Italic is then switched on without a selection, so
  // it applies to what is typed next, and the keyboard types into whatever has the focus instead
  // of choosing an element again.
  await emailBody().press('Control+End');
  await frame('editorComponentWebview').getByLabel('Italic').click();
  await page.keyboard.type(' bakes');
  await press(page, 'Attach your contact card');
  await textWith(/\.vcf$/).waitFor();
  await session.shot('emails-composer');
  // Two quick clicks stand for an impatient user; the count at the end of the test proves that
  // they made one e-mail and not two.
  await page.getByRole('button', { name: 'Send', exact: true }).dblclick();
  await textWith('Your cake order').waitFor();
  // The italic part must follow the bakery's name directly, which shows that the text was added at
  // the end of the filled-in template, and the card's file name must come after it.
  await until('the e-mail', () => /Harbor Street Bakery<i>.*bakes<\/i>.*\.vcf/.test(newest()));
  assert.equal(bakery().emails.filter(({ subject }) => subject === 'Your cake order').length, 1);
});

test('undo takes back typing, formatting and a template; a paste is plain text', async () => {
  const tool = (name: string) => frame('editorComponentWebview').getByLabel(name).click();
  await compose();
  await emailBody().pressSequentially('Rye');
  await emailBody().press('Control+A');
  await tool('Bold');
  assert.equal(await emailBody().innerHTML(), '<b>Rye</b>');
  await press(page, 'Insert a template');
  await chooseInSheet('Cake order');
  await emailBody().getByText('number of guests').waitFor();
  // Goes back through three steps: the template, the bold type, then the typing. The three key
  // presses of "Rye" count as one step, so the third Undo empties the text at once, and Redo
  // brings the whole word back without the bold type.
  for (const [name, html] of [
    ['Undo', '<b>Rye</b>'],
    ['Undo', 'Rye'],
    ['Undo', ''],
    ['Redo', 'Rye'],
  ]) {
    await tool(name);
    assert.equal(await emailBody().innerHTML(), html);
  }
  await emailBody().press('End');
  // A paste event made by a script inserts nothing by itself, so any text that appears was put
  // there by the editor's own handler. The event offers both formats, and the editor has to choose
  // the plain one.
  await emailBody().evaluate((element, html) => {
    const clipboardData = new DataTransfer();
    clipboardData.setData('text/html', html);
    clipboardData.setData('text/plain', ' <i>loaf');
    element.dispatchEvent(new ClipboardEvent('paste', { clipboardData, cancelable: true }));
  }, HOSTILE);
  await press(page, 'Send');
  // The tag in the plain text must arrive as visible characters, "&lt;i&gt;loaf". The end of the
  // pattern also rules out anything from the HTML format behind it, and the space may have been
  // written as a non-breaking one.
  await until('the e-mail', () => /· Rye( |&nbsp;)&lt;i&gt;loaf$/.test(newest()));
});

test('the snackbar undoes a template; a booking link is sent from the chosen sender', async () => {
  // The queue may still hold the Undo of an earlier composer.
  await page.getByTestId('snackbar').waitFor({ state: 'detached' });
  await compose();
  await press(page, 'Insert a template');
  await chooseInSheet('Cake order');
  await emailBody().getByText('number of guests').waitFor();
  // This Undo is the snackbar's, on the page itself; the toolbar's Undo is inside the editor's
  // frame. It has to take back the subject along with the text, which the empty field below shows.
  await press(page, 'Undo');
  await emailBody().getByText('number of guests').waitFor({ state: 'detached' });
  assert.equal(await page.getByPlaceholder('Subject').inputValue(), '');
  await press(page, 'Insert a booking link');
  await chooseInSheet(/\| \d+ minutes/);
  await emailBody().getByText('https://').waitFor();
  await chooseSender(/^tom@/);
  await untilStill(page);
  await session.shot('emails-booking-link');
  await press(page, 'Send');
  // The text after the dot has to be the link alone: one run of characters without a space up to
  // the end, so a leftover of the template would fail here.
  await until('the e-mail', () => /^From tom@.* · https:\/\/\S+$/.test(newest()));
});

test('a refused upload is told, and Cancel asks before it discards the text', async () => {
  await compose();
  session.service.control.fail({ contains: 'uploadFile', errorStatus: 500 });
  await press(page, 'Attach your contact card');
  await textWith('Your contact card could not be attached.').waitFor();
  // Send is disabled while a file is uploading, so a refused upload has to release it again.
  assert.equal(await isDisabled('Send'), false);
  await press(page, 'Cancel');
  await press(page, 'Keep Working');
  await emailBody().getByText('my contact information').waitFor();
  await discard();
});

test('a failed send is told, loses its attachment, and comes back with its text and sender', async () => {
  await compose();
  await chooseSender(/^tom@/);
  await emailBody().fill('See you Friday');
  await press(page, 'Attach your contact card');
  await textWith(/\.vcf$/).waitFor();
  // Ordered after the card was attached, so the file is already with the service when the send
  // fails and has to be deleted there.
  session.service.control.fail({ contains: 'sendEmail', errorStatus: 500 });
  await press(page, 'Send');
  await textWith('Your email could not be sent.').waitFor();
  // This counts the service's files as a whole, not those of this e-mail, so a test added before
  // this one that leaves a file behind changes the number.
  await until('the file to be deleted', () => bakery().emailFiles.size === 1);
  await compose();
  await emailBody().getByText('See you Friday').waitFor();
  await page.getByTestId('testid-from-input').getByText(/^tom@/).waitFor();
  await discard();
  // A second empty start proves that discarding has removed the kept e-mail and not just closed
  // its composer.
  await compose();
  assert.equal(await emailBody().textContent(), '');
  // The back key closes an empty e-mail without a question.
  await drive(page, 'navigation', 'back');
  await untilStill(page);
  assert.notEqual(await drive(page, 'navigation', 'getRoute'), Modals.EMAIL_FORM);
});

test('the retry of a failed e-mail asks before it takes the place of another one', async () => {
  // The send stays unanswered until answer is called. That leaves time to open another composer
  // and type in it, so the failure is told while different text is at stake.
  const { promise: isTyped, resolve: answer } = Promise.withResolvers<void>();
  session.service.control.fail(
    { contains: 'sendEmail', until: isTyped, times: 1 },
    { contains: 'sendEmail', errorStatus: 500, times: 1 },
  );
  await compose();
  await emailBody().fill('See you Monday');
  await press(page, 'Send');
  const isOpen = async () => (await drive(page, 'navigation', 'getRoute')) === Modals.EMAIL_FORM;
  // The composer closes before the send is answered. Without this wait the next navigation could
  // meet the first composer while it is still open.
  await until('the end of the composer', async () => !(await isOpen()));
  await drive(page, 'navigation', 'navigate', Modals.EMAIL_FORM, { emailAddress: 'june@petal.example' });
  await emailBody().fill('Your rye is ready');
  answer();
  await textWith('Your email could not be sent.').waitFor();
  await press(page, 'Retry');
  // This answers the question about the second e-mail. Its text is given up, and the failed one
  // has to appear in its place.
  await press(page, 'Cancel and Delete');
  await emailBody().getByText('See you Monday').waitFor();
  await discard();
});

test('an e-mail without a complete address stays open and is not sent', async () => {
  const count = bakery().emails.length;
  await drive(page, 'navigation', 'navigate', Modals.EMAIL_FORM, { body: 'Try our rye' });
  await emailBody().getByText('Try our rye').waitFor();
  // Tries a missing address and one that stops after the @. The count below must be unchanged
  // after both, and the same composer must still send once the address is complete.
  for (const address of ['', 'june@']) {
    await page.getByLabel('To:').fill(address);
    await press(page, 'Send');
    await page.getByLabel('Please enter a valid email address').waitFor();
  }
  await session.shot('emails-address-error');
  assert.equal(bakery().emails.length, count);
  await page.getByLabel('To:').fill('june@petal.example');
  await press(page, 'Send');
  await until('the e-mail', () => bakery().emails.length === count + 1);
});

test('an unsent e-mail to an address without a contact comes back when the address is entered', async () => {
  // The composer is opened without an address, so the kept e-mail can be found only after the
  // address was typed and taken with "New email".
  const openEmpty = async () => {
    // The former composer closes once its e-mail was sent.
    await until('the closed composer', async () => {
      return (await drive(page, 'navigation', 'getRoute')) !== Modals.EMAIL_FORM;
    });
    await drive(page, 'navigation', 'navigate', Modals.EMAIL_FORM, {});
    await page.getByLabel('To:').fill('june@petal.example');
    await textWith('New email').click();
  };
  session.service.control.fail({ contains: 'sendEmail', errorStatus: 500 });
  await openEmpty();
  await emailBody().fill('Your rye is ready');
  await press(page, 'Send');
  await textWith('Your email could not be sent.').waitFor();
  // Lifts the refusal within the test, because the second send has to succeed.
  session.service.control.clear();
  await openEmpty();
  await emailBody().getByText('Your rye is ready').waitFor();
  await press(page, 'Send');
  await until('the e-mail', () => newest().includes('Your rye is ready'));
});

/**
 * The & matters: in the letter's HTML it is written as &amp;, so looking for this address in the
 * raw markup would miss a link that is there.
 */
const invoiceUrl = 'https://example.com/invoice?a=1&b=2';

/**
 * Changes the service's first invoice in place and returns that same object, so a test can watch
 * its status without fetching it again. Each call makes it a draft once more, whatever the test
 * before did to it.
 */
function draftInvoice() {
  const [invoice] = bakery().invoices.values();
  return Object.assign(invoice, { status: 'DRAFT' });
}

async function openLetter({ contactId, id }: ReturnType<typeof draftInvoice>): Promise<void> {
  // The body gets the escaped form of the link, "a=1&amp;b=2", while invoiceUrl stays plain.
  // Replacing one & is enough because the address has just one.
  await drive(page, 'navigation', 'navigate', Modals.EMAIL_FORM, {
    body: `<a href="${invoiceUrl.replace('&', '&amp;')}">Your invoice</a>`,
    displayName: 'Ann',
    emailAddress: 'ann@example.com',
    id: contactId,
    invoiceId: id,
    invoiceUrl,
  });
  await emailBody().getByText('Your invoice').waitFor();
  await untilStill(page);
}

test('an invoice is marked as sent only if the e-mail has its link, also at a typed address', async () => {
  const invoice = draftInvoice();
  await openLetter(invoice);
  await press(page, 'Insert a template');
  await chooseInSheet('Cake order');
  await emailBody().getByText('number of guests').waitFor();
  await press(page, 'Send');
  await until('the e-mail', () => newest().includes('ann@example.com'));

  await openLetter(invoice);
  // The first letter went out with a template inserted, and it must not count as the invoice. The
  // status is read only after the e-mail has arrived and the letter was opened again, which gives
  // a wrong change time to show.
  assert.equal(invoice.status, 'DRAFT');
  await page.getByRole('button', { name: /^Clear/ }).click();
  await page.getByLabel('To:').fill('accounts@petal.example');
  await textWith('New email').click();
  await press(page, 'Send');
  await until('the new status', () => invoice.status === 'SENT');
  // A list that was fetched for the typed address would be empty.
  await until("the contact's invoices", async () => (await readRows(page, 'Invoices')).length > 1);
});

test('an invoice letter that failed is continued from the invoice; once sent, nothing of it comes back', async () => {
  const invoice = draftInvoice();
  await openLetter(invoice);
  await emailBody().press('End');
  await emailBody().pressSequentially(', thank you');
  // Refuses one send only, so the second one below goes through without clearing anything.
  session.service.control.fail({ contains: 'sendEmail', errorStatus: 500, times: 1 });
  await press(page, 'Send');
  await textWith('Your email could not be sent.').waitFor();
  await openLetter(invoice);
  await emailBody().getByText('thank you').waitFor();
  await emailBody().pressSequentially('Hello! ');
  await press(page, 'Send');
  // The new status also shows that the invoice and its link outlasted the failed send, since only
  // a letter with the link counts.
  await until('the new status', () => invoice.status === 'SENT');
  await drive(page, 'navigation', 'navigate', Modals.EMAIL_FORM, { emailAddress: 'ann@example.com' });
  await frame('editorComponentWebview').getByRole('toolbar').waitFor();
  assert.equal(await emailBody().textContent(), '');
  await discard();
});

test('an upload that outlasts its composer rides on no other e-mail; deleted text is not sent', async () => {
  const { promise: isDiscarded, resolve: answer } = Promise.withResolvers<void>();
  await compose();
  session.service.control.fail({ contains: 'uploadFile', until: isDiscarded });
  await press(page, 'Attach your contact card');
  assert.ok(await isDisabled('Send'));
  await discard();
  await compose();
  // The upload is answered when its own composer is gone and another one is open, the moment at
  // which the file could land in the wrong e-mail.
  answer();
  await until('the late file to be deleted', () =>
    session.service.control.requests.some(({ body }) => body.includes('deleteFile')),
  );
  await page.getByRole('button', { name: /^Clear/ }).click();
  await page.getByLabel('To:').fill('june@petal.example');
  await session.shot('emails-search');
  await textWith('New email').click();
  // Types a text and deletes it again, so a copy kept from before the deletion would show up in
  // the sent e-mail.
  await emailBody().fill('Secret');
  await emailBody().press('Control+A');
  await emailBody().press('Backspace');
  await press(page, 'Send');
  await until('the e-mail', () => newest().includes('june@petal.example'));
  assert.doesNotMatch(newest(), /Secret|vcf/);
});

test('a template is made with a merge field at the cursor, and deleted; a refusal is told', async () => {
  // Gives undefined while there is no such template. until hands back the value it waited for, so
  // the test can read the content from it.
  const stored = () => [...bakery().templates.values()].find(({ title }) => title === 'Thanks');
  await compose();
  await press(page, 'Insert a template');
  await chooseInSheet('Manage');
  await session.shot('templates-manager');
  await page.getByTestId('create-new-template').click();
  await page.getByLabel('Template name:').fill('Thanks');
  await page.getByLabel('Subject:').fill('Thank you');
  assert.ok(await isDisabled('Add'));
  await emailBody().fill('Hi !');
  await emailBody().press('ArrowLeft');
  // Takes the focus out of the editor while the cursor is before the "!". The field must still go
  // to that place, giving "Hi [[contact.first_name]]!", and not to the end.
  await page.getByLabel('Subject:').click();
  await press(page, 'Insert a merge field');
  await chooseInSheet('Contact');
  await chooseInSheet('First name');
  await emailBody().getByText('[[contact.first_name]]!').waitFor();
  await session.shot('templates-editor');
  session.service.control.fail({ contains: 'createOrUpdateTemplate', errorStatus: 500, times: 1 });
  await press(page, 'Add');
  await textWith('The template could not be saved').waitFor();
  await press(page, 'Retry');
  assert.match((await until('the template', stored)).content ?? '', /^Hi.*\[\[contact.first_name\]\]!$/);
  await textWith(/^Thanks$/).click();
  await press(page, 'Delete template');
  session.service.control.fail({ contains: 'deleteTemplate', errorStatus: 500, times: 1 });
  await press(page, 'Delete');
  await textWith('The template could not be deleted').waitFor();
  // The refused deletion must leave the template with the service, so that Retry has something to
  // delete.
  assert.ok(stored());
  await press(page, 'Retry');
  await until('the deletion', () => !stored());
  await goBack();
  await discard();
});

test('the saved copy of a built-in text template takes its place', async () => {
  await drive(page, 'navigation', 'navigate', 'communication.template.manager', { mediaType: 'PLAIN_TEXT' });
  await textWith(/^Follow up$/).click();
  const body = page.getByPlaceholder('Enter message here...');
  await body.fill('Hi !');
  await body.press('ArrowLeft');
  await press(page, 'Insert a merge field');
  await chooseInSheet('Contact');
  await chooseInSheet('Last name');
  // The counter takes the merge field as it is written: 3 characters for "Hi ", 21 for
  // [[contact.last_name]] and 1 for "!" make 25.
  await textWith('25/670').waitFor();
  await session.shot('templates-text');
  session.service.control.fail({ contains: 'createOrUpdateTemplate', errorStatus: 500, times: 1 });
  await press(page, 'Save');
  await textWith('The template could not be saved').waitFor();
  // What was typed is still there, although the service has never got it.
  await textWith(/^Follow up$/).click();
  await until('the text', async () => (await body.inputValue()) === 'Hi [[contact.last_name]]!');
  await press(page, 'Save');
  await textWith('Template saved').waitFor();
  await textWith('Hi [[contact.last_name]]!').waitFor();
  await session.shot('templates-text-saved');
  // Exactly one entry may have this name: the saved copy replaces the built-in template in the
  // list instead of standing beside it.
  assert.equal(await page.getByText('Follow up', { exact: true }).filter({ visible: true }).count(), 1);
  await goBack();
});

test('a new name leaves the text that a colleague has changed, however the editor writes the old one', async () => {
  const { templates } = bakery();
  // A browser writes this same text back as "We're" and a plain <br>. Comparing the strings would
  // therefore find a change that nobody has typed, and saving would overwrite the colleague's
  // text.
  const content = '<p>We&#39;re open<br />until 6</p>';
  templates.set('T8', {
    ...templates.get('T9')!,
    id: 'T8',
    title: 'Opening hours',
    subject: 'Hours',
    content,
  });
  await dispatch(page, { type: 'FETCH_TEMPLATES' });
  await drive(page, 'navigation', 'navigate', 'communication.template.manager', { mediaType: 'HTML' });
  await textWith('Opening hours').click();
  await emailBody().getByText("We're open").waitFor();
  await page.getByLabel('Template name:').fill('Summer hours');
  // Changes the stored text while the editor still holds the former one; saving may then send the
  // new name but not the old text.
  Object.assign(templates.get('T8')!, { content: '<p>Until 8</p>' });
  await press(page, 'Save');
  await until('the new name', () => templates.get('T8')!.title === 'Summer hours');
  assert.equal(templates.get('T8')!.content, '<p>Until 8</p>');
  await goBack();
});

test('a hostile name stays text in an invoice letter, which joins what was typed', async () => {
  // Two steps back lead from this contact's e-mails to the list of contacts, where openEmails
  // needs the search.
  await goBack();
  await goBack();
  await openEmails('Mallory', 'Mallory', 'Your office breakfast');
  await session.shot('emails-long-name');
  await compose();
  await page.getByPlaceholder('Subject').fill('As agreed');
  await emailBody().fill('Thank you for the order.');
  await press(page, 'Create an invoice');
  await textWith('Send your first mobile invoice').click();
  await press(page, 'Add a line item');
  await textWith('Sourdough loaf').click();
  await press(page, 'Done');
  await untilStill(page);
  await press(page, 'Cancel');
  await page.getByRole('button', { name: 'Save draft' }).waitFor();
  // Limited to the dialog, because the screen behind it has a Cancel of its own. Dismissing the
  // question keeps the invoice open, so the test can go on with Next.
  await page.locator('dialog').getByRole('button', { name: 'Cancel' }).click();
  await press(page, 'Next');
  await textWith(/\S will be invoiced for/).waitFor();
  await untilStill(page);
  await press(page, 'Next');
  // The name has to be readable as characters, tags included. That is also why assertInert finds
  // its two texts to click here.
  await emailBody().getByText('<script>').waitFor();
  await assertInert('editorComponentWebview');
  await session.shot('emails-hostile-name');
  await press(page, 'Send');
  // A Map keeps the order of insertion, so the last value is the invoice just made.
  await until(
    'the invoice to count as sent',
    () => [...bakery().invoices.values()].at(-1)?.status === 'SENT',
  );
  await textWith('As agreed').click();
  await frame('email-body').getByText('Thank you for the order.').waitFor();
  await assertInert('email-body');
});
