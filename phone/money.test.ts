/*
 * Follows invoices from the editor or a draft to being sent, checking both the screens and the
 * service's records. Changes to the account are made in `prepare`, before the app starts, so the
 * app never sees the earlier data. The edition decides the flow: invoices are created in the
 * mobile edition, while the default one only hands over a draft. Within a test the steps form one
 * path, and each tap needs the screen that the step before it left.
 */
import assert from 'node:assert/strict';
import type { Service } from '../service/index.ts';
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import type { Phone } from './harness/Phone.ts';
import { phoneTest } from './harness/phoneTest.ts';
import { billedContact, storedInvoice } from './money.params.ts';

const bakery = ({ state }: Service) => state.accounts.get('harborbakery')!;
/**
 * Reads the route that is in front at the moment of the call, so `reach` has to come first.
 */
const shownParams = (phone: Phone) =>
  (
    phone.navigation.getTopLevelNavigator()?.getCurrentRoute() as unknown as {
      params: Record<string, unknown>;
    }
  ).params;

for (const [currency, symbol] of [
  ['EUR', '€'],
  ['GBP', '£'],
]) {
  const prepare = (service: Service) => void (bakery(service).details.appCurrencyCode = currency);
  phoneTest(
    `the back key leads to the editor of the one saved invoice, in ${currency}`,
    { edition: 'Orva Mobile Edition', prepare },
    async (phone) => {
      const { invoices } = bakery(phone.service);
      const count = invoices.size;
      // The editor takes the service's contact number as a string here, not the id of the row.
      await phone.open(Modals.EDIT_MONEY, { contactId: String((await billedContact(phone)).contactId) });
      await phone.tap('Send your first mobile invoice');
      await phone.tap('Add a line item');
      await phone.tap('Birthday cake');
      await phone.tap('invoice-item-edit');
      await phone.reach(Modals.EDIT_MONEY_ITEM);
      await phone.type('Quantity', '2');
      // With the tax removed the total is just the items: 2 x 64.50 = 129.00.
      await phone.tap('Clear Select a sales tax');
      await phone.tap('Done');
      await phone.reach(Modals.MONEY_ITEMS_LIST);
      await phone.find(`Total ${symbol}129.00`);
      await phone.tap('Done');
      await phone.tap('Next');
      // The label goes on after these words, and a string would have to match it whole.
      await phone.tap(/^Preview what/);
      await phone.find(`2 x ${symbol}64.50`);
      // The first press leads from the preview to the sharing screen, the second to the editor.
      // Its title shows that it now edits the saved invoice.
      await phone.pressBack();
      await phone.reach(Modals.PAYMENT_PREVIEW_SHARE);
      await phone.pressBack();
      await phone.find('Edit invoice');
      await phone.tap('Next');
      await phone.tap('Email it');
      await phone.reach(Modals.EMAIL_FORM);

      // A map keeps the order of insertion, so the last invoice is the new one.
      const { id, total } = [...invoices.values()].at(-1)!;
      // `Next` was pressed twice, yet there is one more invoice and not two: the second pass must
      // reuse the saved one.
      assert.deepEqual([invoices.size, total], [count + 1, 129]);
      assert.equal(shownParams(phone).invoiceId, id);
      await phone.tap('Send');
      await phone.until('the invoice to be marked sent', () => invoices.get(id)!.status === 'SENT');
    },
  );
}

const withOneNumber = (service: Service) => {
  // The digits with a leading 1 give 15035550177, the key under which the conversation is looked
  // up later.
  bakery(service).contacts.get(1001)!.phoneNumbers = [
    { number: '(503) 555-0177', type: 'Mobile', field: 'PHONE1' },
  ];
};

phoneTest(
  'a draft is handed to the conversation with its payment link, and is marked as sent from there',
  { prepare: withOneNumber },
  async (phone) => {
    await phone.open(RouteNames.CONTACT_MONEY_DETAIL, await storedInvoice(phone, 2045));
    await phone.find('Draft');
    // `findAll` looks once without waiting. The wait for the draft's status comes first, or the
    // button could be missing merely because nothing was drawn yet.
    assert.deepEqual(phone.findAll('Edit'), [], 'the Summit edition cannot edit invoices');
    await phone.tap('Overflow menu');
    await phone.tap('Send invoice via text');
    await phone.reach(Modals.CONVERSATION);
    // The quote after 2045 makes the link end there. The numeric id must follow it, so the pattern
    // also depends on the order of the fields.
    assert.match(
      JSON.stringify(shownParams(phone).paymentData),
      /\/invoice\/harborbakery\/2045".*"invoiceId":2045/,
    );
    await phone.tap('conversation-attachment-send-button');
    const { conversations, invoices } = bakery(phone.service);
    await phone.until('the invoice to be marked sent', () => invoices.get(2045)!.status === 'SENT');
    assert.match(
      conversations.get('15035550177')!.elements.at(-1)!.data.message!,
      /\/invoice\/harborbakery\/2045$/,
    );
    await phone.pressBack();
    await phone.reach(RouteNames.CONTACT_MONEY_DETAIL);
    // The service already has the new status; this checks that the app's own screen has caught up.
    await phone.find('Sent');
  },
);

phoneTest(
  'an invoice that was begun in the conversation comes back to it',
  { edition: 'Orva Mobile Edition', prepare: withOneNumber },
  async (phone) => {
    await phone.open(RouteNames.CONTACT_MONEY_DETAIL, await storedInvoice(phone, 2045));
    await phone.tap('Overflow menu');
    await phone.tap('Send invoice via text');
    await phone.tap('conversation-attachment-send-button');
    await phone.tap('Create an invoice');
    await phone.tap('Send your first mobile invoice');
    await phone.tap('Add a line item');
    await phone.tap('Sourdough loaf');
    await phone.tap('Done');
    await phone.tap('Next');
    await phone.find(/will be invoiced for/);
    await phone.tap('Next');
    await phone.reach(Modals.CONVERSATION);
    // The new invoice must be attached to the conversation that was left for the editor.
    await phone.find('Invoice #2047');
    // A single press reaches the invoice's record, so no screen of the editor may remain in
    // between.
    await phone.pressBack();
    await phone.reach(RouteNames.CONTACT_MONEY_DETAIL);
  },
);

phoneTest(
  'a list with nothing left in it returns to the record',
  {
    prepare: (service) => {
      // Invoices and quotes both have to go, while the contact stays for `billedContact` to find.
      bakery(service).invoices.clear();
      bakery(service).quotes.clear();
    },
  },
  async (phone) => {
    const { id } = await billedContact(phone);
    await phone.open(RouteNames.CONTACT_RECORD, { kid: id });
    // The record is opened first so that it lies beneath the list. No step leaves the list
    // afterwards: it has to close by itself.
    await phone.open(RouteNames.CONTACT_MONEY, { contactId: id });
    await phone.reach(RouteNames.CONTACT_RECORD);
  },
);
