/*
 * Checks three pure results without a store or a device: how a draft is addressed, how a card's
 * filename is built and how a line break in a card value is flattened.
 */
import { formatVCard } from '../../businessLine/card/formatVCard';
import { asTransactionalNumber as idOf } from '../../formatting/transactionalNumber';
import { addressDraft } from './drafts';
import { getVCardFilename } from './loadVCard';

test('a new message keeps nothing of the address of the one before', () => {
  const left = {
    body: 'Hi',
    phoneNumber: idOf('15035550100'),
    contactId: 7,
    firstName: 'Ann',
    lastName: 'Lee',
  };
  // Given in descending order on purpose: the joined `phoneNumber` comes out sorted while
  // `participants` keeps this order.
  const participants = [
    { phoneNumber: idOf('15035550102'), id: 'local', firstName: null },
    { phoneNumber: idOf('15035550101'), contactId: '9' },
  ];
  // `toEqual` ignores undefined fields, so the null `firstName` may become undefined. A missing
  // `contactId` turns into 0 and the string '9' into a number.
  expect(addressDraft(left, { participants })).toEqual({
    body: 'Hi',
    phoneNumber: '15035550101,15035550102',
    participants: [
      { contactId: 0, phoneNumber: idOf('15035550102') },
      { contactId: 9, phoneNumber: idOf('15035550101') },
    ],
  });
});

test.each([
  ['first second', 'FirstSecond.vcf'],
  ["Zoë o'neil-McRAE 3rd", 'ZoeOneilMcRae3Rd.vcf'],
  ['', '.vcf'],
])('the card of "%s" is %s', (name, expected) => {
  expect(getVCardFilename(name)).toBe(expected);
});

test('a line break in a value adds no line to the card', () => {
  // The first three lines are skipped, so an injected TEL line would show up as an extra element.
  expect(formatVCard({ title: 'Baker; owner\r\nTEL:1' }).split('\n').slice(3)).toEqual([
    'TITLE:Baker; owner TEL:1',
    'END:VCARD',
  ]);
});
