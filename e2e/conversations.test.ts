/*
 * Drives the conversation list and the chat screen in a browser through one signed-in session, and
 * compares what they show with the records of the service behind them. The session and its page
 * are opened once and shared, so the tests need the order in which they are written: several begin
 * on the screen that the one before has left, or count on messages it sent. A typical step taps or
 * types through the helpers, waits with until for a state of the page or of the service, and then
 * asserts. Many tests empty the input before they leave, so that no draft of theirs turns up
 * later.
 */
import assert from 'node:assert/strict';
import { join } from 'node:path';
import { after, afterEach, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { ROOT } from '../scripts/build.ts';
import { stamp } from '../service/modules/conversations/conversations.ts';
import { NEW_CUSTOMER } from '../service/modules/conversations/sampleConversations.ts';
import { Modals } from '../src/navigation/routes.ts';
import { controlsOf } from './controls.ts';
import { bakeryOf, openSignedIn, type Session } from './harness.ts';
import { dispatch, drive, getState, press, pressFab, until, untilStill } from './steps.ts';
import { workflowsOf } from './workflows.ts';

/**
 * Rows are found by a text they show: here a number, and for BRIDE a part of a message. KEIRA is
 * the id under which the service keeps the BRIDE conversation.
 */
const CUSTOMER = '(503) 555-0231';
const BRIDE = 'tasting on Saturday';
const KEIRA = '15095550108';

let session: Session;
let page: Page;

/**
 * The helpers get a function, not the page itself, because page has no value until before() has
 * run.
 */
const { chooseInSheet, textWith } = controlsOf(() => page);
const { bubble, conversationRow: row, messageInput: input } = workflowsOf(() => page);
const atService = (id: string) => bakeryOf(session.service).conversations.get(id);
/**
 * Gives an empty list for an id that the service does not know yet, so a test can wait for a
 * length of 1 before the conversation exists. The order is that of the service's elements, and
 * later tests pick messages by their index in it.
 */
const sentTo = (id: string) =>
  atService(id)
    ?.elements.filter(({ outgoing }) => outgoing)
    .map(({ data }) => data) ?? [];

async function open(shown: string): Promise<void> {
  await row(shown).click();
  await page.getByTestId('chat-list').waitFor();
  await untilStill(page);
}

async function back(): Promise<void> {
  await page.getByRole('button', { name: /back/i }).filter({ visible: true }).first().click();
  await untilStill(page);
}

/**
 * The double click makes each use a check against sending twice as well: after one call, the tests
 * wait for one message more at the service, not two.
 */
async function send(message: string): Promise<void> {
  await input().fill(message);
  await page.getByTestId('conversationScreen.send').dblclick();
}

/**
 * Listens for the file chooser before the press that opens it, or the event could pass unheard.
 * What meanwhile does happens while the chooser is open and no file is chosen, so a message can be
 * sent between the two.
 */
async function attach(file: string, meanwhile?: () => Promise<void>): Promise<void> {
  const chooser = page.waitForEvent('filechooser');
  await press(page, 'Attach a photo or video');
  const opened = await chooser;
  await meanwhile?.();
  await opened.setFiles(join(ROOT, file));
}

/**
 * Adds to the recipients that are already there: two calls in a row make a group. The tap on the
 * label follows because filling the field does not by itself leave it.
 */
async function addRecipient(number: string): Promise<void> {
  await page.getByLabel('to', { exact: true }).fill(number);
  await textWith('Message:').click();
}

async function openNewMessage(): Promise<void> {
  await pressFab(page);
  await chooseInSheet(/message|text/i);
  await input().waitFor();
  await untilStill(page);
}

async function startMessage(recipient: string): Promise<void> {
  await openNewMessage();
  await addRecipient(recipient);
}

/** As from the record of a contact without a conversation. */
async function openFrom(timeline_id: string, message?: string): Promise<void> {
  // With timeline_id and isNewConversation the screen starts as a new message to that contact. The
  // tests that follow a link pass timelineId instead, and get the conversation itself.
  const opener = { isFromContactDetails: true, isNewConversation: true, timeline_id, message };
  await drive(page, 'navigation', 'navigate', Modals.CONVERSATION, opener);
  await input().waitFor();
  await untilStill(page);
}

before(async () => {
  session = await openSignedIn({ size: 30 });
  page = session.page;
  // Otherwise the fifth new conversation asks for a store review, above whatever is shown.
  await dispatch(page, { type: 'UPDATE_USAGE_METADATA', hasWrittenReview: true });
  await page.getByTestId('testid-communication-tab-id').click();
});
// Without this, a failure that one test asks for, such as a dropped connection, would still hold
// in the next.
afterEach(() => session.service.control.clear());
// Page errors are gathered over the whole run, so an error in an early test is reported here and
// not where it arose.
after(async () => {
  await session.close();
  assert.deepEqual(session.pageErrors, []);
});

test('the list is searched; the support conversation is not in it', async () => {
  await row('School bake sale').waitFor();
  await session.shot('conversations-list');
  // The exact count is the check that the support conversation is left out, since one more row
  // would make it 10.
  assert.equal(await page.getByTestId('Conversation').count(), 9);
  await press(page, 'Search messages');
  await page.getByPlaceholder('Search messages').fill('bake sale');
  await until('one match', async () => (await page.getByTestId('Conversation').count()) === 1);
  await page.getByPlaceholder('Search messages').fill('nobody');
  await textWith(/No results found/).waitFor();
  await press(page, 'Cancel');
});

test('a swipe marks a conversation unread and read, and calls one member of a group', async () => {
  const swipeAndPress = async (button: string) => {
    await untilStill(page);
    // The box is null for a row that is not visible, which would stop the test here. It is
    // measured anew for each swipe, after the list has come to rest, because a row can move when
    // its state changes.
    const { y } = (await row('School bake sale').boundingBox())!;
    await page.mouse.move(330, y + 10);
    await page.mouse.down();
    await page.mouse.move(200, y + 10, { steps: 5 });
    await page.mouse.move(40, y + 10, { steps: 5 });
    await page.mouse.up();
    await untilStill(page);
    const buttons = page.getByRole('button', { name: button, exact: true });
    // Many nested divs hold both the row and the button. Ancestors come before their descendants
    // in document order, so last() gives the innermost one, and a button of the same name in
    // another row is not pressed.
    await page
      .locator('div', { has: row('School bake sale') })
      .filter({ has: buttons })
      .last()
      .locator(buttons)
      .click();
  };
  const badgeIs = (count: number) =>
    until(`a badge of ${count}`, async () => (await getState(page)).app.badgeCount === count);
  await swipeAndPress('Unread');
  await badgeIs(4);
  await swipeAndPress('Read');
  await badgeIs(3);
  await swipeAndPress('Call');
  await page.getByTestId('bottomSheet').getByText('555-0234').waitFor();
  await session.shot('conversations-call-sheet');
  await page.keyboard.press('Escape');
  // The reload ends whatever the swipe and the sheet have left open. The tab is then chosen again,
  // because the next test opens its conversation from this list.
  await page.reload();
  await page.getByTestId('testid-communication-tab-id').click();
});

test('a conversation shows its media, is marked read, and keeps its stars', async () => {
  await open(BRIDE);
  await textWith(/^Unread$/).waitFor();
  await session.shot('conversations-chat');
  await page.getByTestId('mms-image').click();
  await textWith('(1 of 1)').waitFor();
  await session.shot('conversations-viewer');
  await press(page, 'Done');
  await bubble(BRIDE).click();
  await session.shot('conversations-message-actions');
  await chooseInSheet('Star message');
  // Two messages are starred beforehand, so the new star makes three, and the loop below has three
  // to take away.
  await until('the third star', async () => (await page.getByLabel('Unstar message').count()) === 3);
  await page.getByTestId('Conversation Overflow').click();
  await session.shot('conversations-menu');
  await chooseInSheet('Starred messages');
  await session.shot('conversations-starred');
  const removals = page.getByTestId('icon-button:x-circle');
  for (let left = 3; left > 0; left -= 1) {
    // The count is awaited before each tap: 3, then 2, then 1. A tap made earlier could hit an
    // entry that is just being removed, and one star would be left over.
    await until('a star less', async () => (await removals.count()) === left);
    await removals.first().click();
  }
  await input().waitFor();
  await untilStill(page);
  await back();
  // The swipe test ended with a badge of 3. Reading this one conversation takes away 2, so the
  // badge does not count conversations.
  await until('the badge to fall', async () => (await getState(page)).app.badgeCount === 1);
});

test('a double tap sends once, a failed message is sent by one tap, and a reply appears', async () => {
  await open(CUSTOMER);
  await send('Yes, two kinds');
  await until('the message', () => sentTo(NEW_CUSTOMER).length === 1);
  await untilStill(page);
  session.service.control.fail({ drop: true });
  await send('Until 6');
  await textWith('Message not sent. Tap to retry.').waitFor();
  await session.shot('conversations-failed');
  // The service has to accept requests again before the tap, or the retry would be dropped like
  // the first attempt. The comparison at the end shows that the failed text arrived once, and
  // after the earlier one.
  session.service.control.clear();
  session.service.play('A text arrives');
  await textWith('Message not sent. Tap to retry.').click();
  await bubble('pick it up at 4').waitFor();
  await until('the retry', () => sentTo(NEW_CUSTOMER).length === 2);
  assert.deepEqual(
    sentTo(NEW_CUSTOMER).map(({ message }) => message),
    ['Yes, two kinds', 'Until 6'],
  );
});

test('what arrives in an open conversation is read at once', async () => {
  const unread = async () => (await getState(page)).app.badgeCount;
  const before = await unread();
  session.service.play('A text arrives', { from: NEW_CUSTOMER, text: 'And a rye loaf, please' });
  await bubble('rye loaf').waitFor();
  await until('the read mark', () =>
    session.service.control.requests.some(
      ({ body }) => body.includes('updateConversation') && body.includes('"unreadCount":0'),
    ),
  );
  // The badge has this value before the text arrives too, so the check says something only after
  // the bubble and the read mark have been awaited.
  await until('the same badge', async () => (await unread()) === before);
});

test('a card, a template, a booking link and a video are sent', async () => {
  await press(page, 'Attach your contact card');
  await session.shot('conversations-card');
  await press(page, 'Send');
  await press(page, 'Insert a template');
  await session.shot('conversations-templates');
  await chooseInSheet('Ready for pickup');
  // Nothing stands between "Hi" and the comma, because this customer is known by number only and
  // the template has no name to fill in.
  await until('the template', async () => (await input().inputValue()).startsWith('Hi , your order'));
  await input().fill('Book: ');
  // Puts the caret behind "Book: ", so that the link is inserted after the text, as the next check
  // expects.
  await input().press('End');
  await press(page, 'Insert a booking link');
  await chooseInSheet(/minutes/);
  await until('the link', async () => (await input().inputValue()).startsWith('Book: https://'));
  await attach('e2e/fixtures/61-seconds.mp4');
  await textWith(/maximum allowable duration/).waitFor();
  await press(page, 'OK');
  await attach('service/media/cake.mp4');
  await page.getByTestId('media-preview').waitFor();
  await press(page, 'Send');
  // The two texts of the double-tap test are still in this conversation: 2 texts, the card and the
  // video make 4. The video of 61 seconds was refused and is not among them, and slice(2) skips
  // the texts.
  await until('both attachments', () => sentTo(NEW_CUSTOMER).length === 4);
  assert.deepEqual(
    sentTo(NEW_CUSTOMER)
      .slice(2)
      .map(({ mediaUrls }) => mediaUrls?.[0].contentType),
    ['text/vcard', 'video/mp4'],
  );
});

test('a draft with a picture is there after a reload, and waits while the phone is offline', async () => {
  await attach('service/media/bread.jpg');
  await page.getByTestId('media-preview').waitFor();
  await session.shot('conversations-picture-draft');
  // The limit leaves room for a reference to the picture but not for its encoded content, which
  // must stay out of this state.
  assert.ok(JSON.stringify((await getState(page)).conversationScreens).length < 2000);
  await page.reload();
  await page.getByTestId('testid-communication-tab-id').click();
  await open(CUSTOMER);
  await drive(page, 'network', 'setConnected', false);
  await textWith(/You appear to be offline/).waitFor();
  assert.ok(await page.getByTestId('conversation-attachment-send-button').isDisabled());
  await session.shot('conversations-offline');
  await drive(page, 'network', 'setConnected', true);
  await press(page, 'Send');
  // Index 4 is the fifth message, after two texts, the card and the video. Until it exists the
  // optional chaining gives undefined, and the wait goes on.
  await until('the picture', () => sentTo(NEW_CUSTOMER)[4]?.mediaUrls?.[0].contentType === 'image/jpeg');
});

test('a refused deletion keeps the conversation; "Delete and block" removes it', async () => {
  const remove = async (button: string) => {
    await page.getByTestId('Conversation Overflow').click();
    await chooseInSheet('Delete conversation');
    await press(page, button);
  };
  // With times at 1 only the first deletion is refused. The second one, further down, gets through
  // without a call to clear().
  session.service.control.fail({ contains: 'deleteConversation', errorStatus: 500, times: 1 });
  await remove('Delete only');
  await textWith(/didn't go as planned/).waitFor();
  // Opening the row again is the proof that the refused deletion has left the conversation in the
  // list.
  await open(CUSTOMER);
  await remove('Delete and block');
  await textWith('Conversation deleted').waitFor();
  await row(CUSTOMER).waitFor({ state: 'detached' });
  // The service keeps a deleted conversation and marks it, so the mark is checked and not its
  // absence.
  assert.ok(atService(NEW_CUSTOMER)?.deleted);
});

test('a text whose conversation a colleague deleted comes back with its recipient', async () => {
  await open(BRIDE);
  await input().fill('Saturday at ten?');
  await back();
  const conversation = atService(KEIRA)!;
  // Changes the service's record directly, as if another user had deleted the conversation. The
  // app learns of it through the refresh below, and the row must be gone before the same number is
  // written to again.
  Object.assign(conversation, { deleted: true, elements: [], updateTime: stamp() });
  await dispatch(page, { type: 'REFRESH_TIMELINES' });
  await row(BRIDE).waitFor({ state: 'detached' });

  await startMessage(KEIRA);
  await until('the text', async () => (await input().inputValue()) === 'Saturday at ten?');
  await input().fill('');
  await back();
});

// Drafts are kept per place. The text without a recipient stays with the new message, while each
// contact opened from a record has its own. Once the new message is empty, adding the first number
// brings up her text, and adding the second leaves it in the input. Afterwards the new message is
// empty again, and the text is still under the first contact.
test('a text waits where it was begun: in the new message, or under the name from whose record it came', async () => {
  const [carmen, elena] = ['15035550311', '15035550312'];
  await openNewMessage();
  await input().fill('Cake is ready, come by');
  await back();
  await openFrom(carmen);
  assert.equal(await input().inputValue(), '');
  await input().fill('Your bill is still open');
  await back();
  await openFrom(elena);
  assert.equal(await input().inputValue(), '');
  await back();
  await openNewMessage();
  assert.equal(await input().inputValue(), 'Cake is ready, come by');
  await input().fill('');
  await addRecipient(carmen);
  await until('her text', async () => (await input().inputValue()) === 'Your bill is still open');
  await addRecipient(elena);
  await untilStill(page);
  assert.equal(await input().inputValue(), 'Your bill is still open');
  await back();
  await openNewMessage();
  assert.equal(await input().inputValue(), '');
  await back();
  await openFrom(carmen);
  assert.equal(await input().inputValue(), 'Your bill is still open');
  await input().fill('');
  await back();
});

test('a prepared text that was left, offered again and sent is gone from the input', async () => {
  const id = '15035550313';
  await openFrom(id, 'Here is the invoice');
  await back();
  // The same text is offered a second time, after the first visit may have left it as a draft.
  // Sending it must clear both, or it would be back in the input.
  await openFrom(id, 'Here is the invoice');
  await press(page, 'Send');
  await bubble('Here is the invoice').waitFor();
  // The recipient field goes when the new message has turned into a conversation. The input is
  // checked after that, because a draft could come back with this change.
  await until('the conversation', async () => (await page.getByLabel('to', { exact: true }).count()) === 0);
  await untilStill(page);
  assert.equal(await input().inputValue(), '');
  await back();
});

test('a new group gets its first message and a name', async () => {
  // The id lists the numbers in ascending order with the leading 1, although the test enters 0302
  // first and 0301 second.
  const id = '15035550301,15035550302';
  await startMessage('5035550302');
  await input().fill('Cakes are ready');
  await addRecipient('(503) 555-0301');
  await session.shot('conversations-new-group');
  await press(page, 'Send');
  await bubble('Cakes are ready').waitFor();
  await textWith('(503) 555-0301, (503) 555-0302').click();
  await textWith('2 People').waitFor();
  await session.shot('conversations-details');
  await textWith('Group name').click();
  await page.getByRole('textbox', { name: 'Group name' }).fill('Pickups');
  await session.shot('conversations-group-name');
  // Leaving the details is what saves the name; no button is pressed for it. The service is
  // therefore asked only after this step.
  await back();
  await until('the name', () => atService(id)?.name === 'Pickups');
  await back();
  assert.equal(await input().inputValue(), '');
  await back();
  await row('Pickups').waitFor();
});

test('a text that is typed right after a new message belongs to that conversation', async () => {
  await startMessage('15035550304');
  await input().fill('Your order is ready');
  // In one step, so that the database has not stored the first message yet.
  await page.getByTestId('conversationScreen.send').evaluate(async (button: HTMLElement) => {
    button.click();
    // Lets the microtasks that are already queued run, but no timer and no database answer. The
    // typing below thus falls between the tap and the storing of the message.
    await new Promise<void>(queueMicrotask);
    const field = document.querySelector<HTMLTextAreaElement>('[data-testid=message]')!;
    field.focus();
    // Inserts at the caret and fires an input event, as typing does, so the app takes notice. It
    // acts on the focused element, which is why the field is focused first.
    document.execCommand('insertText', false, 'We close at 6');
  });
  await bubble('Your order is ready').waitFor();
  await until('the text', async () => (await input().inputValue()) === 'We close at 6');
  await input().fill('');
  await back();
});

test('a picture that is ready only after the new message was sent belongs to that conversation', async () => {
  const id = '15035550303';
  await startMessage(id);
  await input().fill('A picture follows');
  // The chooser is opened in the new message, and the file is handed over only when the service
  // has the text. By then the new message has become a conversation, and the picture must follow
  // it there.
  await attach('service/media/bread.jpg', async () => {
    await press(page, 'Send');
    await until('the text', () => sentTo(id).length === 1);
  });
  await page.getByTestId('media-preview').waitFor();
  await press(page, 'Send');
  await until('the picture', () => sentTo(id).length === 2);
  await back();
});

test('a long conversation is paged back to its start, and sending returns to the newest message', async () => {
  await open('at your door by 7');
  // Each attempt scrolls 1500 pixels further back, until older pages have loaded and the first
  // order is drawn. The colon in "Order 1:" keeps "Order 10:" from matching.
  await until('the first order', async () => {
    await page.getByTestId('chat-list').evaluate((list) => list.scrollBy(0, 1500));
    return (await bubble('Order 1:').count()) > 0;
  });
  await textWith(/Conversation started on/).waitFor();
  await send('Thank you for all the orders');
  // Position 0 is the newest end of this list, and scrolling by positive amounts leads to older
  // messages.
  await until('the end of the list', () =>
    page.getByTestId('chat-list').evaluate((list) => list.scrollTop === 0),
  );
  await back();
});

test('hostile texts are drawn as texts', async () => {
  // If the last text were parsed as markup, its broken image would throw, and the error would fail
  // the check in after(). The row is opened by this text because it is the last to arrive.
  const messages = [
    ' '.repeat(10_000) + 'x',
    '1'.repeat(10_000),
    'مرحبا بالعالم',
    '<img src=x onerror="throw 1"><b>bold</b>',
  ];
  for (const message of messages)
    session.service.play('A text arrives', { from: '15035550400', text: message });
  await dispatch(page, { type: 'FETCH_TIMELINES' });
  await open('<b>bold</b>');
  await bubble('<b>bold</b>').waitFor();
  await back();
});

test("a link's text is offered once; what was typed stands aside until it is left", async () => {
  const timelineId = '15035550500';
  await drive(page, 'navigation', 'navigate', Modals.CONVERSATION, { timelineId, message: 'See you at 4' });
  await textWith('(503) 555-0500').waitFor();
  await session.shot('conversations-without-row');
  await press(page, 'Send');
  await until('the message', () => sentTo(timelineId).length === 1);
  await bubble('See you at 4').waitFor();
  assert.equal(await input().inputValue(), '');
  await input().fill('Bring the key');
  await back();
  // Each link shows its own text, and the one left before it does not return: "at 5" gives way to
  // "at 6". The third pass brings no text, so the typed one is back, and the screen stays open for
  // it to be cleared.
  for (const message of ['See you at 5', 'See you at 6', undefined]) {
    await drive(page, 'navigation', 'navigate', Modals.CONVERSATION, { timelineId, message });
    await input().waitFor();
    await untilStill(page);
    assert.equal(await input().inputValue(), message ?? 'Bring the key');
    if (message) await back();
  }
  await input().fill('');
  await back();
});

test('several conversations are selected and deleted; the back key leaves edit mode', async () => {
  // Holding the button for 600 ms counts as a long press, which starts edit mode. Escape stands
  // for the back key, and the second long press starts the mode again.
  await row('Pickups').click({ delay: 600 });
  await page.keyboard.press('Escape');
  await row('Pickups').click({ delay: 600 });
  await row('School bake sale').click();
  await session.shot('conversations-edit-mode');
  await page.getByLabel('Delete', { exact: true }).first().click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
  await row('School bake sale').waitFor({ state: 'detached' });
  assert.equal(await row('Pickups').count(), 0);
});

test('a first message that fails is listed as not sent, until it is deleted', async () => {
  await drive(page, 'navigation', 'navigate', Modals.CONVERSATION, { timelineId: '15035550501' });
  session.service.control.fail({ drop: true });
  await send('Is this your number?');
  await textWith('Message not sent. Tap to retry.').waitFor();
  await back();
  // The service never got the message, so this row exists in the app alone. With its one message
  // deleted, the row has to go too.
  await row('Is this your number?').getByText('Not sent').waitFor();
  await session.shot('conversations-not-sent');
  await row('Is this your number?').click();
  await bubble('Is this your number?').click();
  await chooseInSheet('Delete');
  await bubble('Is this your number?').waitFor({ state: 'detached' });
  await back();
  assert.equal(await row('(503) 555-0501').count(), 0);
});
