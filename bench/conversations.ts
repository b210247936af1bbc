/*
 * Measures opening a chat, typing in it and scrolling the list of conversations, all in one
 * session. The account gets 500 conversations: one of 5,000 messages, one of 50, one with extreme
 * texts, and 497 with a single question. Each of the first three ends in a text of its own, by
 * which its row is found in the list and its chat is recognised as rendered. The measures share
 * one page, so whatever opens a chat also goes back to the list for the next.
 */
import type { Page } from 'playwright-core';
import { bakeryOf, openSignedIn } from '../e2e/harness.ts';
import { dispatch, readRows, until, untilStill } from '../e2e/steps.ts';
import type { Service } from '../service/index.ts';
import { addElement } from '../service/modules/conversations/conversations.ts';
import { compare, type Result } from './measure.ts';

const LONG = '15035551000';
const SHORT = '15035551001';
const HOSTILE = '15035551002';
const STEP_MS = 5 * 60_000;

function prepare(service: Service): void {
  const account = bakeryOf(service);
  account.conversations.clear();
  const write = (id: string, messages: string[], endsAgo = 0) =>
    messages.forEach((message, index) => {
      // Messages lie five minutes apart and the last is at least five minutes old. Of 50 messages,
      // the first is 250 minutes old. A single question with `endsAgo` 3 is 20 minutes old, so
      // higher numbers give older conversations.
      const createTime = new Date(Date.now() - (endsAgo + messages.length - index) * STEP_MS).toISOString();
      addElement(account, id, { createTime, outgoing: index % 2 === 0, data: { message } });
    });
  // The closing text is part of the count: 50 means 49 numbered orders and the last line.
  const texts = (count: number, last: string) => [
    ...Array.from({ length: count - 1 }, (_, index) => `Order ${index}: two loaves, please.`),
    last,
  ];
  write(LONG, texts(5000, 'End of the long one'));
  write(SHORT, texts(50, 'End of the short one'));
  write(HOSTILE, [
    ' '.repeat(10_000),
    '1'.repeat(10_000),
    '😀'.repeat(2000),
    'مرحبا '.repeat(1500),
    '<b>'.repeat(3000),
    'End of the hostile one',
  ]);
  // Starts at 3 because the numbers ending in 0 to 2 are taken by the conversations above. The
  // index is also `endsAgo`, which places these behind them in time.
  for (let index = 3; index < 500; index += 1)
    write(String(Number(LONG) + index), [`Question ${index}`], index);
}

const back = async (page: Page) => {
  await page.getByRole('button', { name: /back/i }).filter({ visible: true }).first().click();
  await untilStill(page);
};

/** From the tap on a row until its last message is rendered in the chat. */
const open = (page: Page, last: string): Promise<number> =>
  page
    .getByTestId('Conversation')
    .filter({ hasText: last })
    .evaluate(async (row: HTMLElement, wanted) => {
      // The clock starts inside the page, so the time to find the row from outside is not part of
      // the result.
      const start = performance.now();
      row.click();
      while (!document.querySelector('[data-testid="chat-list"]')?.textContent.includes(wanted))
        await new Promise(requestAnimationFrame);
      return performance.now() - start;
    }, last);

/**
 * Returns a function because `compare` runs it once per round. Settling and going back happen
 * after the time is taken.
 */
const openAndClose = (page: Page, last: string) => async () => {
  const time = await open(page, last);
  await untilStill(page);
  await back(page);
  return time;
};

/** React hands an element new props whenever it renders it. */
async function countRenderedBubbles(page: Page): Promise<number> {
  await open(page, 'End of the short one');
  await page.waitForTimeout(2000);
  const readProps = () =>
    [...document.querySelectorAll('[data-testid="chat-bubble"]')].map(
      (bubble) => Object.entries(bubble).find(([key]) => key.startsWith('__reactProps'))![1] as object,
    );
  // A handle keeps the props objects in the page. Copied out as JSON they would lose their
  // identity, which is all that the comparison below looks at.
  const before = await page.evaluateHandle(readProps);
  await page.getByTestId('message').pressSequentially('Hello');
  const after = await page.evaluateHandle(readProps);
  // If 2 of 50 bubbles got new props, the count is 2. A chat without bubbles gives NaN, so that it
  // does not pass for the ideal 0.
  const count = await page.evaluate(
    ([old, now]) => (old.length > 0 ? old.filter((props) => !now.includes(props)).length : NaN),
    [before, after] as const,
  );
  // The scrolling measured afterwards needs the rows of the list again.
  await back(page);
  return count;
}

const countLongTasks = (page: Page): Promise<number> =>
  page
    .getByTestId('Conversation')
    .first()
    .evaluate(async (row) => {
      let list = row;
      // Climbs from the row to its nearest scrolling ancestor. Without one, `parentElement` ends
      // in null and the next style lookup throws.
      while (!/auto|scroll/.test(getComputedStyle(list).overflowY)) list = list.parentElement!;
      let count = 0;
      const observer = new PerformanceObserver((entries) => (count += entries.getEntries().length));
      observer.observe({ type: 'longtask' });
      for (let frame = 0; frame < 240; frame += 1) {
        // Moves 9,600 pixels in 240 frames. Nothing resets the position, so a further run
        // continues where the previous one stopped.
        list.scrollTop += 40;
        await new Promise(requestAnimationFrame);
      }
      // Leaves time for the entries of the last frames, which would be lost once the observer is
      // disconnected.
      await new Promise((resolve) => setTimeout(resolve, 200));
      observer.disconnect();
      return count;
    });

export async function measureConversations(): Promise<Result[]> {
  const { page, close } = await openSignedIn({ size: 30, prepare });
  try {
    await page.getByTestId('testid-communication-tab-id').click();
    await page.getByText('End of the long one').waitFor();
    // A cursor from long ago brings the whole history at once.
    await dispatch(page, {
      type: 'FETCH_TIMELINE_ELEMENTS_SUCCESS',
      timelineId: LONG,
      lastUpdated: '2000-01-01T00:00:00Z',
    });
    // Has to follow the action above, whose old cursor makes this fetch reach back to the first
    // message.
    await dispatch(page, { type: 'FETCH_TIMELINE_ELEMENTS', timelineId: LONG });
    // The table also holds elements of other conversations, hence a minimum and not an exact
    // number.
    await until('the history', async () => (await readRows(page, 'TimelineElements')).length >= 5000);

    const short = openAndClose(page, 'End of the short one');
    const results = [
      await compare(
        'opening a conversation of 5,000 elements against one of 50',
        1.5,
        7,
        openAndClose(page, 'End of the long one'),
        short,
      ),
      await compare(
        'opening five texts of up to 10,000 characters against the same',
        null,
        3,
        openAndClose(page, 'End of the hostile one'),
        short,
      ),
      {
        name: 'bubbles rendered by typing',
        ratio: await countRenderedBubbles(page),
        aim: 0,
        detail: 'five keys',
      },
    ];
    // Takes the best of several runs, to filter out pauses caused by the machine.
    const runs = [await countLongTasks(page), await countLongTasks(page), await countLongTasks(page)];
    return [
      ...results,
      {
        name: 'tasks above 50 ms in scrolling 500 conversations',
        ratio: Math.min(...runs),
        aim: 0,
        detail: `${runs.join(', ')} in three runs of 240 frames`,
      },
    ];
  } finally {
    await close();
  }
}
