/*
 * Drives the set-up of a phone line from the area code through the claim of a number to the check
 * of the user's own phone, and then uses, changes and shares that line. The tests of the first and
 * the last describe block build on one another and must run in order, while each test of an
 * interrupted set-up gets a fresh service and browser. Failures are planned at
 * session.service.control before the step that meets them, and results are read from the service's
 * state or its recorded requests as well as from the screen. session and page always belong to the
 * block that runs.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, beforeEach, describe, test } from 'node:test';
import type { Page } from 'playwright-core';
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import { bakeryOf, open, openSignedIn, type Session } from './harness.ts';
import { readQRCode } from './readQRCode.ts';
import { claimFirstNumber, enterCode, field, requestCode, see } from './signUpSteps.ts';
import { dispatch, drive, getState, press, reach, signIn, tab, until, untilStill } from './steps.ts';

const GENERIC_ERROR = "That didn't go as planned";

let session: Session;
let page: Page;

/**
 * Each number on offer is a radio button, and those of screens beneath are left out.
 */
const numbers = () => page.getByRole('radio').filter({ visible: true });
const go = (route: string, params?: object) => drive(page, 'navigation', 'navigate', route, params);
/**
 * Only the first matching request fails, so the same press, repeated after the error, goes
 * through.
 */
const refuse = (contains: string) => session.service.control.fail({ contains, errorStatus: 500, times: 1 });
/**
 * Counts are taken from the recorded bodies to prove that something was sent once or not at all. A
 * test that needs a fresh count empties the list first.
 */
const requestsWith = (text: string) =>
  session.service.control.requests.filter(({ body }) => body.includes(text));
const searchAreaCode = (code: string) => field(page, 'Search local area codes').fill(code);
/**
 * Writes each trusted number as one string, such as 15035550199 true, so that one comparison
 * covers the numbers, their order and their state.
 */
const trustedOf = ({ line }: ReturnType<typeof bakeryOf>) =>
  line.trustedNumbers.map(({ id, confirmed }) => `${id} ${confirmed}`);

async function closeSession(): Promise<void> {
  await session.close();
  assert.deepEqual(session.pageErrors, []);
}

// A failure without a limit would otherwise reach into the next test.
afterEach(() => session.service.control.clear());

/** The account of a mobile edition, which has no line. */
const catering = () => session.service.state.accounts.get('harborcatering')!;

/**
 * Opens the app up to its first screen. The permissions are set before anyone signs in, so the
 * set-up starts with them already granted.
 */
async function openSignedOut(): Promise<void> {
  session = await open({ size: 5 });
  page = session.page;
  // localStorage belongs to the page's address, so the app must have loaded before it is written.
  await page.getByTestId('log-in-button').waitFor();
  await page.evaluate(() =>
    localStorage.setItem('orva.permissions', '{"notifications":"granted","contacts":"granted"}'),
  );
  await dispatch(page, { type: 'PERMISSIONS_PRIMED' });
}

describe('a mobile account without a line', () => {
  before(async () => {
    await openSignedOut();
    // Loading must wait for a slow phone account, and for the user, or it would skip the setup.
    session.service.control.fail(
      { contains: 'phoneNumberAccount', delayMs: 3000, times: 1 },
      { contains: 'currentlyLoggedInUser', errorStatus: 500, times: 2 },
    );
    await signIn(page, 'Harbor Catering');
  });
  after(closeSession);

  test('is asked for an area code, and told when it is unknown, sold out or cannot be searched', async () => {
    await searchAreaCode('999');
    await see(page, 'Area code does not exist');
    refuse('availableAreaCodes');
    await searchAreaCode('212');
    await see(page, GENERIC_ERROR);
    // Filling in 212 again would change nothing, so a digit is taken away first to bring about a
    // new search.
    await searchAreaCode('21');
    await searchAreaCode('212');
    await see(page, 'Brooklyn, NY');
    await session.shot('line-sold-out');
  });

  test('a late response for another area code is dropped', async () => {
    // The quotes tie the delay to the code as a whole value in the request, so the search for 503
    // is answered at once.
    session.service.control.fail({ contains: '"415"', delayMs: 1500 });
    await searchAreaCode('415');
    // The slow search must have reached the service before the code changes, or there would be no
    // late response to drop.
    await until('the slow search', () => requestsWith('"415"').length);
    await searchAreaCode('503');
    await see(page, 'Portland, OR, USA');
    // 2000 ms outlast the delay of 1500 ms, so the late response has arrived by now. Without the
    // wait, a count of 0 would prove nothing.
    await page.waitForTimeout(2000);
    assert.equal(await page.getByText('San Francisco').count(), 0);
    await session.shot('line-area-code');
  });

  test('pages through the numbers, and requests more only when they run out', async () => {
    await press(page, 'Continue');
    await see(page, '(503) 555-4496');
    await session.shot('line-numbers');
    // The first page and these five presses use up the 30 numbers that are already loaded, so none
    // of them needs a request.
    for (let presses = 0; presses < 5; presses += 1) await press(page, 'Load more');
    assert.equal(requestsWith('vanityQuery').length, 0);
    // Has no limit, so a request that the browser repeats is broken too, until clear.
    session.service.control.fail({ contains: 'availableNumbers(', drop: true });
    await press(page, 'Load more');
    await see(page, 'Please check your network connection');
    // A failed request must leave the numbers on offer as they were.
    assert.equal(await numbers().count(), 30);
    session.service.control.clear();
    await press(page, 'Load more');
    await until('more numbers', async () => (await numbers().count()) > 30);
  });

  test('finds a number that spells a word; a refused claim can be repeated', async () => {
    await press(page, 'Unique number lookup');
    await session.shot('line-vanity-tips');
    // Filling in the word does not search yet; Enter sends it.
    const search = async (term: string) => {
      await page.getByRole('searchbox').fill(term);
      await page.keyboard.press('Enter');
    };
    await search('zzzzz');
    await see(page, 'No results found');
    await session.shot('line-vanity-none');
    await search('cake');
    await numbers().first().waitFor();
    await session.shot('line-vanity');
    await numbers().first().click();
    refuse('provisionNumber');
    await press(page, 'Confirm my number');
    await see(page, 'An error occured with that number');
    await session.shot('line-confirm');
    // The second click must not claim again. Together with the refused attempt that makes the two
    // requests counted below.
    await page.getByRole('button', { name: 'Confirm my number' }).dblclick();
    await see(page, 'Enter your mobile number');
    assert.equal(catering().line.vanityName, '+1503555CAKE');
    assert.equal(requestsWith('provisionNumber').length, 2);
  });

  test('verifies the own phone, enters the app and stays signed in', async () => {
    // On a phone's keys 2253 spells CAKE, so this is the line that was just claimed, which cannot
    // serve as the user's own phone.
    await requestCode(page, '5035552253');
    await see(page, 'Do not enter your Orva Business Line phone number here.');
    await session.shot('line-trusted');
    await press(page, 'Why we ask for this');
    await session.shot('line-trusted-help');
    await press(page, 'Close');
    await field(page, 'Mobile number').fill('5035550199');
    await page.getByRole('button', { name: 'Send code' }).dblclick();
    await field(page, 'Enter code').fill('0000000');
    // One request in all: the line's own number was turned down before anything was sent, and the
    // second click sent nothing.
    assert.equal(requestsWith('addTrustedNumber').length, 1);
    await session.shot('line-code');
    await press(page, "Let's go");
    await see(page, 'Invalid code');
    await press(page, 'OK');
    // Takes the code from the service's account, where a real user would read it on the phone.
    await enterCode(page, catering(), '5035550199');
    await page.getByRole('tab').first().waitFor();

    await untilStill(page);
    // Starting again must neither ask for a sign-in nor add the app's entry to the phone's
    // contacts a second time, hence the count of 1 below.
    await page.reload();
    await page.getByRole('tab').first().waitFor();
    const book = await drive<{ givenName: string }[]>(page, 'deviceContacts', 'get');
    assert.equal(book.filter(({ givenName }) => givenName === 'Orva Phone Call').length, 1);
  });

  test('sends a text and places a call through its new line', async () => {
    await go(RouteNames.ORVA_BUSINESS_CARD);
    await press(page, 'Send via Orva text message');
    await page.getByLabel('to', { exact: true }).fill('5035550123');
    await page.getByText('Message:').click();
    await page.getByTestId('message').filter({ visible: true }).fill('Our new number');
    await session.shot('line-first-text');
    await press(page, 'Send');
    // The service keeps conversations under the number with its country code, so 5035550123 is
    // found as 15035550123.
    await until('the text', () => catering().conversations.get('15035550123')?.elements.length);

    await go(Modals.NEW_PHONE_CALL);
    // The number is entered key by key, as on a phone.
    for (const key of '5035550123') await press(page, key);
    await press(page, 'Call');
    await page.getByText('Ok, got it').click();
    await press(page, 'Allow');
    await press(page, 'Answer');
    await press(page, 'Hang up');
    // The questions that come between Call and the connection must not make the app request a
    // second route.
    assert.equal(requestsWith('createOutboundCallRoute').length, 1);
    await page.reload();
    await page.getByRole('tab').first().waitFor();
  });

  test('changes its number once, and still stays signed in', async () => {
    await go(RouteNames.ORVA_BUSINESS_LINE);
    await see(page, '(503) 555-2253');
    await session.shot('line-number');
    await press(page, 'Change');
    // The word is accepted although its case differs from the label's.
    await field(page, 'Type CHANGE').fill('Change');
    await session.shot('line-change');
    const change = async () => {
      await press(page, "I understand, I'm ready to change my number");
      await press(page, 'Yes, change');
    };
    // A refused deletion leaves the old number in place, so the change can be started again.
    refuse('deletePhoneAccount');
    await change();
    await see(page, GENERIC_ERROR);
    // The deletion takes place but its response is lost. The app can learn of it only by loading
    // the account again, which the wait below looks for.
    session.service.control.fail({ contains: 'deletePhoneAccount', loseAnswer: true });
    await change();
    await until('the reload', async () => (await getState(page)).session.phoneAccount?.hasBeenDeleted);
    // No second confirmation follows, since the old number is already gone; the press leads to the
    // search for an area code.
    await press(page, "I understand, I'm ready to change my number");
    // Whoever backs out of the choice finds it again in place of the conversations.
    await field(page, 'Search local area codes').waitFor();
    await drive(page, 'navigation', 'back');
    await untilStill(page);
    await go(RouteNames.COMMUNICATION);
    await see(page, 'Your account has no phone number.');
    await session.shot('line-given-up');
    await press(page, 'Find a new number');
    // The number from 604 replaces the one from 503, and the state must show it before the screens
    // are checked.
    await claimFirstNumber(page, '604');
    await until(
      'the new number',
      async () => (await getState(page)).session.phoneAccount?.phoneNumber === '+16045554496',
    );
    await see(page, 'Make outbound Orva calls');
    await see(page, 'My Phone 1');
    await session.shot('line-changed');
    await page
      .getByLabel(/go back|, back$/i)
      .filter({ visible: true })
      .last()
      .click();
    await see(page, 'Phone number has already been changed.');

    // The limit of one change must hold after a restart too, so it cannot rest on the page's
    // memory.
    await page.reload();
    await page.getByRole('tab').first().waitFor();
    await go(RouteNames.ORVA_BUSINESS_LINE);
    await see(page, 'Phone number has already been changed.');
  });
});

describe('an interrupted setup of a mobile account', () => {
  const MOBILE = '5035550199';
  // Without a limit, since the browser repeats a request whose connection breaks.
  const lose = (contains: string) => session.service.control.fail({ contains, loseAnswer: true });
  // Both checks ask the service and not the app, since the app may be killed or waiting for a lost
  // response.
  const hasNumber = () => Boolean(catering().line.phoneNumber);
  const isVerified = () => catering().line.trustedNumbers.some(({ confirmed }) => confirmed);

  // The killed page is closed for good, so page has to be replaced before the next step. Until the
  // set-up is finished, a restarted app asks for the sign-in again.
  async function killAndSignIn(): Promise<void> {
    page = await session.killAndRestart();
    await signIn(page, 'Harbor Catering');
  }

  // A claimed number would change where the next test starts, so none of these tests shares a
  // session.
  beforeEach(openSignedOut);
  afterEach(closeSession);

  test('goes on after each response that is lost, and never back to a finished step', async () => {
    await signIn(page, 'Harbor Catering');
    // The claim succeeds at the service, but the app gets no response and must still go on to the
    // mobile number.
    lose('provisionNumber');
    await claimFirstNumber(page, '503');
    await field(page, 'Mobile number').waitFor();
    // Going back must not return to the choice of a number: requestCode below still needs the
    // field for the mobile number.
    await drive(page, 'navigation', 'back');
    await untilStill(page);
    lose('addTrustedNumber');
    await requestCode(page, MOBILE);
    await see(page, GENERIC_ERROR);
    // Without this the repeated request would lose its response as well.
    session.service.control.clear();
    await press(page, 'Send code');
    lose('verifyTrustedNumber');
    await enterCode(page, catering(), MOBILE);
    await page.getByRole('tab').first().waitFor();
    assert.deepEqual([hasNumber(), isVerified()], [true, true]);
  });

  test('goes on with the next step after the app was killed in each', async () => {
    await signIn(page, 'Harbor Catering');
    await claimFirstNumber(page, '503');
    // Waits for the service to carry out the claim, or the kill could come too early and the next
    // start would rightly ask for a number.
    await until('the claim', hasNumber);
    await killAndSignIn();
    await requestCode(page, MOBILE);
    // The kill comes after the code was made, so the same number is then sent a second time and
    // must be accepted.
    await until('the code', () => catering().verificationCodes.size);
    await killAndSignIn();
    await requestCode(page, MOBILE);
    await enterCode(page, catering(), MOBILE);
    await until('the verification', isVerified);
    page = await session.killAndRestart();
    // The app may have been killed before or after it stored the end of the setup.
    const logIn = page.getByRole('button', { name: 'Log in', exact: true });
    // isVisible does not wait, so one of the two screens has to be there before it is asked.
    await logIn.or(page.getByRole('tab')).first().waitFor();
    if (await logIn.isVisible()) await signIn(page, 'Harbor Catering');
    await page.getByRole('tab').first().waitFor();
    // By now the end of the set-up is surely stored, so this start must lead to the tabs without a
    // sign-in.
    page = await session.killAndRestart();
    await page.getByRole('tab').first().waitFor();
  });

  test('is not asked of a user who cannot claim a number', async () => {
    // Changed at the service before the sign-in, so the app never sees another role.
    for (const user of session.service.state.users) user.role = 'USER';
    // The user's data fails twice at first, and the app must not begin the set-up while the role
    // is still unknown.
    session.service.control.fail({ contains: 'currentlyLoggedInUser', errorStatus: 500, times: 2 });
    await signIn(page, 'Harbor Catering');
    await page.getByRole('tab').first().waitFor();
    // The user must have arrived before the kill, so that the restart runs with a known role.
    await until('the user', async () => (await getState(page)).session.currentUser.id);
    page = await session.killAndRestart();
    await page.getByRole('tab').first().waitFor();
  });
});

describe('inside the app', () => {
  const bakery = () => bakeryOf(session.service);

  before(async () => {
    session = await openSignedIn({
      size: 5,
      // Takes the line away from an account that has one and leaves its first trusted number
      // unconfirmed, which is the old number that the first test replaces.
      prepare: (service) => {
        const { line } = bakeryOf(service);
        Object.assign(line, { phoneNumber: null, unregistered: true });
        line.trustedNumbers[0].confirmed = false;
      },
    });
    page = session.page;
  });
  after(closeSession);

  test('a line is set up, and the old trusted number goes only once the new one is added', async () => {
    await go(RouteNames.CHOOSE_AREA_CODE, { areTermsAccepted: true, termsVersion: '1' });
    await claimFirstNumber(page, '541');
    await field(page, 'Mobile number').fill('5035550199');
    refuse('addTrustedNumber');
    await press(page, 'Send code');
    await see(page, GENERIC_ERROR);
    // After the refused request the old number must still be there, or the account would be left
    // with none.
    assert.deepEqual(trustedOf(bakery()), ['15035550177 false']);
    await press(page, 'Send code');
    await enterCode(page, bakery(), '5035550199');
    await see(page, '541-555-4496');
    await session.shot('line-ready');
    await press(page, 'Done');
    await tab(page, 'Comms').waitFor();
    // The new number has taken the old one's place, so the list holds a single entry.
    assert.deepEqual(trustedOf(bakery()), ['15035550199 true']);
  });

  test('a further trusted number is added, renamed and deleted', async () => {
    const trustedNumberId = '15035550188';
    // Gives undefined once the number is deleted, which the last assertion relies on.
    const stored = () => bakery().line.trustedNumbers.find(({ id }) => id === trustedNumberId);
    // Locators search only when they are used, so they can be made before their screen is open.
    const name = page.getByTestId('update-call-forwarding-name');
    const code = page.getByTestId('trusted-number-mananagement-verification-code-input');
    const edit = () =>
      go(RouteNames.TRUSTED_NUMBER_MANAGEMENT, { trustedNumberId, canDeleteTrustedNumbers: true });

    await go(RouteNames.CALL_ROUTING);
    await go(RouteNames.TRUSTED_NUMBER_MANAGEMENT, { addNew: true });
    await name.fill('Counter');
    await page.getByTestId('update-call-forwarding-number').fill('5035550188');
    refuse('addTrustedNumber');
    await press(page, 'Send code');
    await see(page, GENERIC_ERROR);
    await session.shot('line-outbound-add');
    await press(page, 'Send code');
    await code.fill('0000000');
    await see(page, 'did not match');
    await session.shot('line-outbound-code');
    // No button is pressed afterwards: the complete code is sent by itself.
    await code.fill(bakery().verificationCodes.get(trustedNumberId)!);
    // Waits until neither field is left, whichever of the two steps was showing.
    await name.or(code).waitFor({ state: 'detached' });
    assert.equal(stored()?.confirmed, true);

    await edit();
    await name.fill('Van');
    await session.shot('line-outbound-edit');
    // Leaving the screen is what saves the new name; there is no separate button for it here.
    await press(page, 'Go back');
    await until('the rename', () => stored()?.name === 'Van');
    await name.waitFor({ state: 'detached' });

    await edit();
    await press(page, 'Delete');
    await press(page, 'Yes, delete');
    await name.waitFor({ state: 'detached' });
    assert.equal(stored(), undefined);
  });

  test('a set-up that is canceled while its code is sent does not go on', async () => {
    await go(Modals.TRUSTED_NUMBER_SETUP, { isModal: true });
    await field(page, 'Mobile number').fill('5035550143');
    // The response is held until answer is called, so Cancel surely comes while the code is being
    // sent.
    const { promise: isCanceled, resolve: answer } = Promise.withResolvers<void>();
    session.service.control.fail({ contains: 'addTrustedNumber', until: isCanceled, times: 1 });
    await press(page, 'Send code');
    await press(page, 'Cancel');
    await untilStill(page);
    // The screen that Cancel led to; the late response must not move the app away from it.
    const route = await drive(page, 'navigation', 'getRoute');
    // Emptied so that the wait below counts only requests that follow the late response.
    session.service.control.requests.length = 0;
    answer();
    // The app loads the line again once the response has arrived. Without this wait, the route
    // would be compared too early.
    await until('the line with the number', () => requestsWith('phoneNumberAccount').length);
    await untilStill(page);
    assert.equal(await drive(page, 'navigation', 'getRoute'), route);
  });

  test('a number that is verified after its screen was left closes no other form', async () => {
    const { requests } = session.service.control;
    const task = page.getByRole('textbox', { name: 'Task', exact: true });
    await go(Modals.TRUSTED_NUMBER_SETUP, { isModal: true });
    await field(page, 'Mobile number').fill('5035550144');
    await press(page, 'Send code');
    // until hands back the value it waited for, here the code itself.
    const code = await until('the code', () => bakery().verificationCodes.get('15035550144'));
    await reach(page, RouteNames.TRUSTED_NUMBER_CODE_VERIFICATION);
    await page.getByRole('textbox').last().fill(code);
    const { promise: isTyped, resolve: answer } = Promise.withResolvers<void>();
    // Holds the check of the code while another form is opened above its screen.
    session.service.control.fail({ contains: 'verifyTrustedNumber', until: isTyped });
    await press(page, "Let's go");
    await go(Modals.EDIT_TASK);
    await task.fill('Order flour');
    requests.length = 0;
    answer();
    await until('the line with the number', () => requestsWith('phoneNumberAccount').length);
    await untilStill(page);
    // If the finished check closed whatever screen is in front, the task and its text would be
    // gone.
    assert.equal(await task.inputValue(), 'Order flour');
    await press(page, 'Cancel');
  });

  test('the business card can be scanned and shared', async () => {
    await go(RouteNames.ORVA_BUSINESS_CARD);
    await see(page, '(541) 555-4496');
    await session.shot('line-card');
    const card = await readQRCode(page.getByRole('img', { name: 'My business card' }));
    // With the s flag a dot also matches line breaks, so the pattern spans the whole card. The
    // number is the one from 541 that this block's first test claimed.
    assert.match(card, /^BEGIN:VCARD\n.*ORG:Harbor Street Bakery.*PREF:\+15415554496\n.*END:VCARD$/s);
    await press(page, 'Share via other apps');
    await see(page, /Hi, it's Maya .*\+1 \(541\) 555-4496/);
    await press(page, 'Cancel');
  });

  test("the contact list's menu shares the number", async () => {
    await tab(page, 'Contacts').click();
    await page.getByTestId('Contact List Overflow').click();
    await session.shot('line-share-row');
    await page.getByText('Share business card').click();
    await see(page, /Hi, it's Maya/);
    await press(page, 'Cancel');
  });

  test('a second review of the business is requested', async () => {
    await go('user.verification.reconsider.modal');
    // The spaces around the word must be trimmed: the request below is looked for with "Bread" and
    // no blanks.
    await field(page, 'Products or services').fill(' Bread ');
    await session.shot('line-reconsider');
    await press(page, 'Submit');
    await see(page, 'Business verification pending');
    await until('the request', () => requestsWith('"product":"Bread"').length);
  });
});
