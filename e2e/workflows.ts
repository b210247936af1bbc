/*
 * Bundles the tap sequences that end-to-end tests repeat, such as opening a record, adding a task
 * or sending a text. workflowsOf takes a function that returns the page and calls it again at each
 * step, so the helpers can be built before a page exists and follow it when it changes. Sequences
 * that start on a contact's record go through chooseFromRecordMenu, which first navigates there
 * and then picks from the sheet. The returned object mixes these actions with locators for the
 * elements that tests inspect.
 */
import type { Page } from 'playwright-core';
import { RouteNames } from '../src/navigation/routes.ts';
import { controlsOf } from './controls.ts';
import { drive, press, pressFab, reach, tab, until, untilStill } from './steps.ts';

/** What a user does in several taps. The steps that need a contact begin on its record. */
export function workflowsOf(getPage: () => Page) {
  const { chooseInSheet, input, see, tap } = controlsOf(getPage);
  // Keeps visible matches only, so a hidden element with the same test id is not picked.
  const shownWithId = (testId: string) => getPage().getByTestId(testId).filter({ visible: true });
  const messageInput = () => shownWithId('message');

  async function chooseFromFab(label: string): Promise<void> {
    await pressFab(getPage());
    await chooseInSheet(label);
  }

  async function chooseFromRecordMenu(label: string): Promise<void> {
    await reach(getPage(), RouteNames.CONTACT_RECORD);
    // A scrolled record has the button in its top bar as well.
    await getPage().getByRole('button', { name: 'More', exact: true }).first().click();
    await chooseInSheet(label);
  }

  /** A second tap on a tab leads to its first screen. */
  async function openTab(name: string, firstRoute: string): Promise<void> {
    const page = getPage();
    // Each attempt taps, waits for rest and compares the route. If the first tap lands on a deeper
    // screen of the tab, the next attempt's tap leads on to its first one.
    await until(`the tab ${name}`, async () => {
      await tab(page, name).last().click();
      await untilStill(page);
      return (await drive(page, 'navigation', 'getRoute')) === firstRoute;
    });
  }

  return {
    activityCard: (type: string, part: string) =>
      shownWithId(`activity-card-${type}`).filter({ hasText: part }),
    bubble: (part: string) => shownWithId('chat-bubble').filter({ hasText: part }),
    // Takes the first of several matching rows. The other locators here don't, so a text that fits
    // two elements makes a click on them fail.
    conversationRow: (part: string) => shownWithId('Conversation').filter({ hasText: part }).first(),
    taskRow: (title: string) => shownWithId('Expand Task Item').filter({ hasText: title }),
    messageInput,
    chooseFromFab,
    chooseFromRecordMenu,
    openTab,

    // The row's test id is the contact's name. Waiting for that name in the header makes sure that
    // the right record is open.
    async openRecord(name: string): Promise<void> {
      await openTab('Contacts', RouteNames.CONTACTS);
      await shownWithId(name).click();
      await shownWithId('testid-contact-record-header').getByText(name).waitFor();
      await untilStill(getPage());
    },

    async addTask(title: string): Promise<void> {
      await chooseFromRecordMenu('Add a task');
      await input('Task').fill(title);
      await press(getPage(), 'Save');
    },

    async addNote(body: string): Promise<void> {
      await chooseFromRecordMenu('Add a note');
      await input('Add a note...').fill(body);
      await press(getPage(), 'Save');
    },

    // The click flips the checkbox, so a second call with the same name undoes the first.
    async toggleTag(name: string): Promise<void> {
      await chooseFromRecordMenu('Add a tag');
      await shownWithId('bottomSheet').getByRole('checkbox', { name, exact: true }).click();
      await press(getPage(), 'Done');
    },

    /** In an open conversation. */
    async sendText(message: string): Promise<void> {
      await messageInput().fill(message);
      await press(getPage(), 'Send');
    },

    /** In the last step of a booking, since one of today's times could begin before it is booked. */
    async showNextMonth(): Promise<void> {
      await shownWithId('booking-slot').first().waitFor();
      // Runs in the browser, so the month follows the page's clock. Scrolling by one strip width
      // moves one month on, and in December month 12 rolls over to January of the next year.
      const month = await shownWithId('calendar-months').evaluate((strip) => {
        strip.scrollLeft = strip.clientWidth;
        const now = new Date();
        const next = new Date(now.getFullYear(), now.getMonth() + 1);
        return next.toLocaleDateString('en-US', { month: 'long', year: 'numeric' });
      });
      await see(month);
      await untilStill(getPage());
    },

    /** In the invoice editor. */
    async addInvoiceLine(product: string): Promise<void> {
      await press(getPage(), 'Add a line item');
      await tap(product);
      await press(getPage(), 'Done');
    },
  };
}
