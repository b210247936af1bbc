/*
 * Checks that what was typed into a form survives a tapped notification or link unless the user
 * agrees to discard it. FORMS tells for each form how to open it, how to type into it and how to
 * see that the entry is still there, and a loop turns each row into a test with the same four
 * rounds: untouched, kept, discarded and closed. The later tests take up a save under way, forms
 * stacked on one another and double taps. All share one signed-in session, so a form that a test
 * left open would lie beneath the next one.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { setTimeout as sleep } from 'node:timers/promises';
import type { Locator, Page } from 'playwright-core';
import { Modals, RouteNames, type RouteName } from '../src/navigation/routes.ts';
import { controlsOf } from './controls.ts';
import { bakeryOf, openSignedIn, type Session } from './harness.ts';
import { dispatch, drive, getState, press, reach, readRows, until, untilStill } from './steps.ts';

let session: Session;
let page: Page;

/**
 * The controls get a function instead of the page itself, since page is assigned only in before,
 * after this line has run.
 */
const { answerAlert, button, emailBody, input, see, sheet, tapNotification, text, textWith } = controlsOf(
  () => page,
);

const STAY = 'Go back';
const LEAVE = 'Leave and discard';

/**
 * One row of the table below. isTyped has to read back the very entry that type makes, or a form
 * that lost its content would pass.
 */
interface Form {
  route: RouteName;
  /**
   * A function, because the ids are read from the app's own tables, which are empty until the
   * session has synced.
   */
  params?: () => Promise<object>;
  type: () => Promise<unknown>;
  isTyped: () => Promise<boolean>;
  /** The answers, where the form has its own question. */
  stay?: string;
  leave?: string;
  /** The header's button that closes it. Null for a step of the set-up, which has none. */
  close?: string | null;
  /** Whether that button asks too. */
  asksOnClose?: boolean;
}

/**
 * Finds the sample contact by contactId, the number under which the service keeps it. The forms
 * want the row's id instead, so callers pass that on.
 */
const contact = async () => (await readRows(page, 'Contacts')).find(({ contactId }) => contactId === 1001)!;

const meetingLink = () => page.getByPlaceholder('Zoom, Webex, Skype, etc');

/**
 * Builds type and isTyped for a form that a single text field can prove. The comparison is exact,
 * so a field that was reset or rewritten counts as lost. field is called anew each time and so
 * finds the form that is open now.
 */
const holds = (field: () => ReturnType<typeof input>, value: string) => ({
  type: () => field().fill(value),
  isTyped: async () => (await field().inputValue()) === value,
});

/**
 * The key becomes part of the test's title. A row names only what differs from the defaults, which
 * the loop below fills in.
 */
const FORMS: Record<string, Form> = {
  'a new contact': {
    route: Modals.EDIT_CONTACT_DETAILS,
    ...holds(() => input('First name'), 'Abby'),
    asksOnClose: true,
  },
  'a contact without a name yet': {
    route: Modals.EDIT_CONTACT_DETAILS,
    ...holds(() => input('Email'), 'abby@shop.example'),
  },
  'a stored contact': {
    route: Modals.EDIT_CONTACT_DETAILS,
    // With kid the same route edits a stored contact instead of beginning a new one.
    params: async () => ({ kid: (await contact()).id }),
    ...holds(() => input('Job title'), 'Baker'),
    asksOnClose: true,
  },
  'an e-mail': {
    route: Modals.EMAIL_FORM,
    type: () => emailBody().fill('See you Friday'),
    // The body is read as text and not as a field's value, and includes allows for other text
    // around the typed words.
    isTyped: async () => (await emailBody().innerText()).includes('See you Friday'),
    stay: 'Keep Working',
    leave: 'Cancel and Delete',
    asksOnClose: true,
  },
  'a new invoice': {
    route: Modals.EDIT_MONEY,
    params: async () => ({ contactId: (await contact()).id }),
    // The entry is a line item, picked on a screen above the invoice. The last step waits until
    // the item shows, so that the notification is not tapped while that screen still closes.
    type: async () => {
      await press(page, 'Add a line item');
      await text('Sourdough loaf').click();
      await press(page, 'Done');
      await see('Sourdough loaf');
    },
    isTyped: () => text('Sourdough loaf').isVisible(),
    stay: 'Cancel',
    leave: 'Discard',
    asksOnClose: true,
  },
  'the items of an invoice': {
    route: Modals.MONEY_ITEMS_LIST,
    // The quantity is filled in only after the item has been tapped, and 12 is what isTyped looks
    // for.
    type: async () => {
      await text('Sourdough loaf').click();
      await page.getByTestId('invoice-item-quantity').fill('12');
    },
    isTyped: async () => (await page.getByTestId('invoice-item-quantity').inputValue()) === '12',
    close: 'Go back',
  },
  'a new item of an invoice': {
    route: Modals.EDIT_MONEY_ITEM_PRESENTATION,
    ...holds(() => page.getByTestId('edit-money-item-name'), 'Candles'),
  },
  'the place of a booking': {
    route: Modals.APPOINTMENTS_BOOK_TYPE,
    // A kind of meeting is chosen first, and then the link is filled in.
    type: async () => {
      await textWith(/^Wholesale meeting/).click();
      await meetingLink().fill('http://meet.example.com/rye');
    },
    isTyped: async () => (await meetingLink().inputValue()) === 'http://meet.example.com/rye',
    close: 'Go back',
  },
  'a task': { route: Modals.EDIT_TASK, ...holds(() => input('Task'), 'Order flour') },
  'a note': {
    route: Modals.EDIT_NOTE,
    params: async () => ({ contactId: (await contact()).id }),
    ...holds(() => input('Add a note...'), 'Likes rye'),
  },
  'a forwarding number': {
    route: Modals.ADD_CALL_FORWARDING,
    ...holds(() => input('Outbound device name'), 'Van'),
  },
  'a trusted number in the set-up': {
    route: Modals.TRUSTED_NUMBER_SETUP,
    ...holds(() => input('Mobile number'), '(503) 555-018'),
    close: null,
  },
  'a business review': {
    route: Modals.USER_VERIFICATION_RECONSIDER,
    ...holds(() => input('Products or services you provide'), 'Bread'),
  },
  'an import': {
    route: Modals.IMPORT_CONTACTS,
    // Nothing is typed here: the chosen person is the entry to keep, and the count in Import 1
    // proves the choice.
    type: () => text('Amara Lindqvist').click(),
    isTyped: () => text('Import 1').isVisible(),
  },
  feedback: {
    route: Modals.FEEDBACK_FORM,
    ...holds(() => input('Give us your feedback...'), 'More colours'),
  },
  'a scanned card': {
    route: RouteNames.SHOW_SNAP_CONTACT,
    params: async () => ({ cropUri: 'data:image/png;base64,iVBORw0KGgo=' }),
    ...holds(() => input('First name'), 'Theodora'),
  },
  'a tag': {
    route: Modals.TAGS_DETAIL,
    // Takes the first tag, whichever it is, so the sample data must hold at least one.
    params: async () => ({ tagId: (await readRows(page, 'Tags'))[0].id }),
    ...holds(() => input('Tag name'), 'Regulars'),
    close: 'Go back',
  },
  'a template': {
    route: Modals.TEMPLATE_EDITOR_SMS,
    ...holds(() => input('Enter message here...'), 'Your cake is ready'),
    close: 'Go back',
  },
  'an auto-reply': {
    route: Modals.AUTO_REPLY_MESSAGE_EDIT,
    ...holds(() => input('Add your message here'), 'We are baking'),
  },
  'a greeting': {
    route: Modals.CREATE_VOICEMAIL_GREETING,
    ...holds(() => input('Greeting name'), 'Holidays'),
  },
  'a task after a call': {
    route: Modals.POST_CALL,
    ...holds(() => input('Task'), 'Order flour'),
  },
  'the profile': { route: Modals.EDIT_CURRENT_USER_DETAILS, ...holds(() => input('Job title'), 'Baker') },
};

before(async () => {
  session = await openSignedIn({
    size: 5,
    prepare: (service) => {
      const { contacts, customValues, details } = bakeryOf(service);
      details.accountConfig!.editionName = 'Orva Mobile Edition';
      // Their fields write such values in another way once they are edited.
      contacts.get(1001)!.website = 'rye.example';
      // Pairs of a field's id and its value. as const keeps each pair a tuple, as the Map
      // constructor's type demands. touchFields later passes through the form that shows them, and
      // a value that is merely written in another way must not count as typed.
      const values = [
        [303, '1234.5'],
        [311, '5035550199'],
        [317, 'menu.example'],
      ] as const;
      customValues.set(1001, new Map(values));
    },
  });
  page = session.page;
  for (const type of [
    'APP_PAYMENTS_FTU',
    'IMPORT_CONTACTS_FIRST_TIME_USE',
    'MANUAL_ADD_CONTACT_FIRST_TIME_USE',
  ])
    await dispatch(page, { type });
  await drive(page, 'permissions', 'set', 'contacts', 'granted');
  // contact and the tag's row read the app's tables, so no test may start before a full sync has
  // filled them.
  await until('the contacts', async () => (await getState(page)).contacts.sync.lastFullSync);
});
after(async () => {
  // Closing comes before the assertion, which would otherwise keep the browser and the service
  // open when it fails.
  await session.close();
  assert.deepEqual(session.pageErrors, []);
});

/**
 * Returns without waiting for a screen, since it depends on the form whether a question or the
 * contact's record comes next.
 */
async function tapLead(): Promise<void> {
  session.service.play('A lead is captured on the web');
  await tapNotification('View Contact');
}

/** Goes through the fields as with the keyboard's "next", and leaves the last one. */
async function touchFields(): Promise<void> {
  // all does not wait for fields to appear, so the form must have been reached before. A form
  // without text fields gives an empty list, and the blur below is then skipped.
  const fields = await page.getByRole('textbox').filter({ visible: true }).all();
  for (const field of fields) await field.focus();
  await fields.at(-1)?.blur();
}

for (const [name, form] of Object.entries(FORMS)) {
  test(`a notification that is tapped over ${name} asks before it discards what was typed`, async () => {
    // A default replaces only undefined, so the null of a set-up step stays null and leads to the
    // back navigation below. A task, which names none of the three, gets Go back, Leave and
    // discard, and Cancel.
    const { stay = STAY, leave = LEAVE, close = 'Cancel' } = form;
    const openForm = async () => {
      await drive(page, 'navigation', 'navigate', form.route, (await form.params?.()) ?? {});
      await reach(page, form.route);
    };
    const open = async () => {
      await openForm();
      await form.type();
    };
    // Focus without typing must not count as a change: the notification leads straight to the
    // record, and a question would keep reach waiting.
    await openForm();
    await touchFields();
    await tapLead();
    await reach(page, RouteNames.CONTACT_RECORD);

    // The round before ended on the record, so the form is opened again. Staying must keep the
    // entry, and the next notification must ask again instead of reusing the first answer.
    await open();
    await tapLead();
    await answerAlert(stay);
    assert.ok(await form.isTyped());
    await tapLead();
    await answerAlert(leave);
    await reach(page, RouteNames.CONTACT_RECORD);

    // The form now lies above the record that the last round opened, so closing it must uncover
    // that record.
    await open();
    if (close) await press(page, close);
    else await drive(page, 'navigation', 'back');
    // Without asksOnClose nobody answers, so an unexpected question would stay open and fail the
    // next line.
    if (form.asksOnClose) await answerAlert(leave);
    await reach(page, RouteNames.CONTACT_RECORD);
  });
}

test('a notification that is tapped while a new product is saved asks too, since the save may fail', async () => {
  await drive(page, 'navigation', 'navigate', Modals.EDIT_MONEY_ITEM_PRESENTATION, { isNewProduct: true });
  await reach(page, Modals.EDIT_MONEY_ITEM_PRESENTATION);
  await page.getByTestId('edit-money-item-name').fill('Candles');
  await page.getByRole('textbox', { name: 'Price' }).last().fill('2');
  // The service holds back its response until answer is called, so the notification surely falls
  // into the time of saving.
  const { promise: hasStayed, resolve: answer } = Promise.withResolvers<void>();
  session.service.control.fail({
    contains: 'createOrUpdateProduct',
    until: hasStayed,
    status: 500,
    times: 1,
  });
  await press(page, 'Done');
  await tapLead();
  await answerAlert(STAY);
  // Only now does the 500 arrive. The form was kept, so it can show the error and still has the
  // name for another try.
  answer();
  await page.getByText(/^Oh no!/).waitFor();
  assert.equal(await page.getByTestId('edit-money-item-name').inputValue(), 'Candles');
  await press(page, 'Cancel');
  // Waits for the form to go, so that the next test does not start above it.
  await page.getByTestId('edit-money-item-name').waitFor({ state: 'detached' });
});

test('a link to a task opens above a new task, which is still there afterwards', async () => {
  const [task] = bakeryOf(session.service).tasks.values();
  await drive(page, 'navigation', 'navigate', Modals.EDIT_TASK, {});
  await input('Task').fill('Order flour');
  await drive(page, 'linking', 'open', `orva://tasks/${task.id}`);
  // Both forms have a field called Task, so its value tells which one is in front: the stored
  // title means that the linked task has opened.
  await until('the stored task', async () => (await input('Task').inputValue()) === task.title);
  await press(page, 'Cancel');
  await until('the new task', async () => (await input('Task').inputValue()) === 'Order flour');
  // The upper form may still be moving away, and its Cancel has the same name as the one pressed
  // next.
  await untilStill(page);
  await press(page, 'Cancel');
});

test('a number is added to a contact whose form is open beneath, and both are saved', async () => {
  const { id: kid } = await contact();
  // Looks the contact up at each call, so the wait below sees what the upload has stored.
  const atService = () => bakeryOf(session.service).contacts.get(1001)!;
  const phoneNumbers = [{ number: '(503) 555-0231' }];
  await drive(page, 'navigation', 'navigate', Modals.EDIT_CONTACT_DETAILS, { kid });
  // Baker marks the lower form. The upper one starts from the stored contact, which has another
  // job title, so the field's value tells the two apart.
  await input('Job title').fill('Baker');
  // As "Merge to existing contact" does in a conversation above the form.
  await drive(page, 'navigation', 'navigate', Modals.EDIT_CONTACT_DETAILS, {
    kid,
    seedContact: { phoneNumbers },
  });
  await until('the form with the number', async () => (await input('Job title').inputValue()) !== 'Baker');
  await untilStill(page);
  await press(page, 'Save');
  await until('the first form', async () => (await input('Job title').inputValue()) === 'Baker');
  await untilStill(page);
  await press(page, 'Save');
  await until('the upload', () => atService().jobTitle === 'Baker');
  // The lower form was opened before the number was added, so its later save must not write the
  // old list of numbers back.
  assert.ok(atService().phoneNumbers?.some(({ number }) => number === phoneNumbers[0].number));
});

test('an open invoice stays with its customer when one is begun in the conversation with another', async () => {
  const { id: contactId } = await contact();
  // Any contact but 1001 will do; the first such row is taken.
  const [other] = (await readRows(page, 'Contacts')).filter(({ id }) => id !== contactId);
  await drive(page, 'navigation', 'navigate', Modals.EDIT_MONEY, { contactId });
  await press(page, 'Add a line item');
  await text('Sourdough loaf').click();
  await press(page, 'Done');
  await see('Sourdough loaf');
  await drive(page, 'navigation', 'navigate', Modals.EDIT_MONEY, {
    contactId: other.id,
    shouldHideEmail: true,
    shouldHideSMS: true,
    timelineId: '15035550231',
  });
  await untilStill(page);
  await press(page, 'Next');
  // The second call asked to hide this choice with shouldHideSMS. That it is offered shows that
  // the open invoice did not take over the other's parameters.
  await see('Text it');
  await press(page, 'Done');
});

/** Taps the middle of a button twice, as fast as a finger does. */
async function doubleTap(control: Locator): Promise<void> {
  // Measured once, before the first click. A locator's second click would look for the button
  // again, whereas this one must hit whatever lies there by then. A button at x 300 with a width
  // of 60 is hit at 330 both times.
  const { x, y, width, height } = (await control.boundingBox())!;
  const at = [x + width / 2, y + height / 2] as const;
  await page.mouse.click(...at);
  // Gives the app time to act on the first tap before the second lands.
  await sleep(100);
  await page.mouse.click(...at);
  await untilStill(page);
}

test('the second tap of a double tap does nothing on the header that the first has uncovered', async () => {
  // Builds a stack of About, the user's details and the edit form, so that one step too many shows
  // in the route.
  await drive(page, 'linking', 'open', 'orva://more/about');
  await reach(page, RouteNames.ABOUT);
  await drive(page, 'navigation', 'navigate', RouteNames.CURRENT_USER_DETAILS);
  await reach(page, RouteNames.CURRENT_USER_DETAILS);
  await press(page, 'Edit');
  await reach(page, Modals.EDIT_CURRENT_USER_DETAILS);
  await untilStill(page);
  await doubleTap(button('Save'));
  // If the second tap counted, it would act on the header of the details and could open the form
  // again.
  assert.equal(await drive(page, 'navigation', 'getRoute'), RouteNames.CURRENT_USER_DETAILS);
  await doubleTap(page.getByLabel(/back$/i).last());
  // The double tap goes back one screen only; a second step would have left About too.
  assert.equal(await drive(page, 'navigation', 'getRoute'), RouteNames.ABOUT);

  // A contact's record draws its own header, with the contact's type in the place of Save.
  const { id } = await contact();
  await drive(page, 'navigation', 'navigate', RouteNames.CONTACT_RECORD, { kid: id });
  await reach(page, RouteNames.CONTACT_RECORD);
  await drive(page, 'navigation', 'navigate', Modals.EDIT_TASK, { contactId: id });
  await reach(page, Modals.EDIT_TASK);
  await input('Task').fill('Order yeast');
  await doubleTap(button('Save'));
  await reach(page, RouteNames.CONTACT_RECORD);
  // A second tap that counted would have opened the sheet for the contact's type.
  assert.equal(await sheet().isVisible(), false);
});
