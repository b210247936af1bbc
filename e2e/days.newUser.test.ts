/*
 * Takes a new user from the sign-up forms to her first text: a business number, the confirmation
 * of her own phone, permissions, an import from the address book and a message to one of the
 * imported contacts. The session starts without an account, so the tests build up the state that
 * the next ones need and must run in order. What the screens claim is checked against the newest
 * account in the service.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { open, type Session } from './harness.ts';
import {
  chooseVariant,
  claimFirstNumber,
  enterCode,
  enterCredentials,
  enterNames,
  newestAccount,
  requestCode,
  see,
} from './signUpSteps.ts';
import { press, pressFab, tab, until } from './steps.ts';

// A new user's first day on a fresh phone. The app is driven only by taps and typing; the service is only read.

const MOBILE = '5035550199';
const FIRST_TEXT = 'Hi Amara, this is our new shop number.';

let session: Session;
let page: Page;

/**
 * Looked up at each call, because the account doesn't exist until the first test has signed her
 * up.
 */
const account = () => newestAccount(session.service);
/**
 * The key is the contact's mobile number with the country code in front. Searching the JSON of an
 * element spares the test from knowing which field holds the text, and a missing conversation
 * gives an empty list.
 */
const sentTexts = () =>
  account()
    .conversations.get('14155550117')
    ?.elements.filter((element) => JSON.stringify(element).includes(FIRST_TEXT)) ?? [];
/**
 * The same text can occur several times on the page, so this takes the last visible match in
 * document order.
 */
const shown = (text: string) => page.getByText(text, { exact: true }).filter({ visible: true }).last();

before(async () => {
  session = await open({
    size: 1,
    prepare: (service) => chooseVariant(service, 'Business Segmentation Screens', 'businessEmployees'),
  });
  page = session.page;
});
after(async () => {
  await session.close();
  assert.deepEqual(session.pageErrors, []);
});

test('she signs up', async () => {
  await enterCredentials(page, 'noor@flowers.example');
  await enterNames(page, 'Noor', 'Haddad', 'Noor Flowers');
  await shown('Just me').click();
  await see(page, 'Find a phone number');
  await until('the business name', () => account().companyProfile.companyName === 'Noor Flowers');
});

test('she gets a number and confirms her own phone', async () => {
  await claimFirstNumber(page, '503');
  // The code has to be requested for this number before it can be entered.
  await requestCode(page, MOBILE);
  await enterCode(page, account(), MOBILE);
});

test('she allows notifications and contacts, and reaches the tabs', async () => {
  await page.getByRole('switch', { name: 'Notifications' }).click();
  await session.shot('new-user-permissions');
  await press(page, 'Continue');
  // The questions come one after the other behind buttons with the same name. Waiting for the text
  // first ties each tap on Allow to the right question.
  for (const access of ['send you notifications', 'access your contacts']) {
    await see(page, access);
    await press(page, 'Allow');
  }
  await tab(page, 'Comms').waitFor();
  await session.shot('new-user-comms');
  await tab(page, 'Contacts').click();
  await see(page, 'Scan in your stack of business cards');
  await session.shot('new-user-contacts');
});

test('she imports two contacts from the address book', async () => {
  await pressFab(page);
  await shown('Import from device').click();
  await press(page, 'Import contacts');
  await shown('Amara Lindqvist').click();
  await shown('Carmela Whitlock').click();
  await session.shot('new-user-import');
  // The label contains the number of chosen contacts, so finding it also proves that both taps
  // above have counted.
  await shown('Import 2').click();
  await see(page, 'Successfully imported 2 contacts!');
  // A minimum is enough to end the wait, as the exact list is compared next and a third contact
  // would fail there. The names are sorted because the order of arrival is not fixed.
  await until('the upload', () => account().contacts.size >= 2);
  assert.deepEqual([...account().contacts.values()].map(({ givenName }) => givenName).sort(), [
    'Amara',
    'Carmela',
  ]);
  await session.shot('new-user-imported');
});

test('she texts one of them from the contact record', async () => {
  await shown('Amara Lindqvist').click();
  await press(page, 'Text');
  await press(page, 'Mobile (415) 555-0117');
  await page.getByTestId('message').filter({ visible: true }).fill(FIRST_TEXT);
  await press(page, 'Send');
  await until('the text', () => sentTexts().length);
  await see(page, FIRST_TEXT);
  await session.shot('new-user-first-text');
  // The wait above is content with any number of texts. Counting again once the text is on the
  // screen rules out a second one.
  assert.equal(sentTexts().length, 1);
});
