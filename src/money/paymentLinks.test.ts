/*
 * Checks what `handleEmailPaymentLink` puts into the e-mail body, for a web link and for a script
 * link. A spy stands in for the modal and records its arguments.
 */
import type { Contact } from '../database/models/Contact';
import { NavigationShortcuts } from '../navigation/NavigationShortcuts';
import { handleEmailPaymentLink } from './paymentLinks';

const names = { givenName: '<img src=x>' };
const contact = { ...names, _raw: names, contactId: 5 } as unknown as Contact;

test.each([
  ['https://pay.example/1?a="b"', 'href="https://pay.example/1?a=&quot;b&quot;"'],
  ['javascript:alert(1)', 'href=""'],
])('the e-mail escapes the name, and links %s safely', (invoiceUrl, link) => {
  // `spyOn` hands back the existing spy on the second row, so without `mockClear` the first
  // recorded call could be the previous row's.
  const showEmail = jest.spyOn(NavigationShortcuts, 'showEmailModal').mockImplementation().mockClear();
  handleEmailPaymentLink({ id: 1, invoiceUrl }, { contact, emailAddresses: [], phoneNumbers: [] });
  const [{ body }] = showEmail.mock.calls[0];
  expect(body).toContain('Hi &lt;img src=x&gt;,');
  expect(body).toContain(link);
});
