/*
 * Runs a sample contact through the form functions: building sections, collecting changes,
 * validating and tidying. The tests share that contact, so none of them may change it.
 */
import { connectStore } from '../../state/access';
import {
  adjustFieldsOnContact,
  getContact,
  getEditContactBasicSections,
  getEditContactSections,
  validate,
} from './editContactForm';

// A minimal store without account details, connected before the tests run.
connectStore({ getState: () => ({ accountDetails: null }) } as never);

/**
 * The phone slots leave a gap at PHONE2. The shipping address holds an empty string and the
 * optional one null, which decides whether their sections show.
 */
const contact = {
  givenName: 'Ann',
  prefix: 'Dr.',
  phoneNumbers: [
    { field: 'PHONE1', number: '4155550101' },
    { field: 'PHONE3', number: '4155550103' },
  ],
  addresses: [
    { field: 'SHIPPING', line1: '' },
    { field: 'OTHER', line1: null },
  ],
  socialAccounts: [{ type: 'Twitter', name: 'ann' }],
  customFields: [{ customFieldId: 1, name: 'Credit limit', type: 'Currency', value: '$1,234.50' }],
};

// The key phone2 comes from the position in the list, although that number sits in PHONE3.
test('the sections show what the contact has a value for', () => {
  const shown = getEditContactSections({ contact }).filter(({ isHidden }) => !isHidden);
  expect(shown.map(({ fields }) => fields.map(({ key }) => key).join(' '))).toEqual([
    'first-name last-name company job-title assigned-to tags title',
    'phone phone2 email fax',
    '',
    'billing-address',
    'shipping-address',
    'credit-limit',
    'birthday website twitter',
  ]);
});

test('the updates are the changed fields and all custom fields, the latter as the service stores them', () => {
  const formSections = getEditContactSections({ contact });
  formSections[0].fields[1].value = 'Lee';
  expect(getContact({ formSections, onlyUpdates: true })).toEqual({
    familyName: 'Lee',
    customFields: [{ ...contact.customFields[0], value: '1234.50' }],
  });
});

// In turn: a blank name is no name, an address alone is enough, and a name does not make up for a
// missing required address.
test.each([
  [{ givenName: ' ' }, [], false],
  [{ emailAddresses: [{ field: 'EMAIL1', email: 'ann@shop.example' }] }, [], true],
  [{ familyName: 'Lee' }, ['EMAIL1'], false],
])('%j with the required entries %j', (values, requiredFields, isValid) => {
  expect(validate(getEditContactBasicSections({ contact: values, requiredFields }), true).isValid).toBe(
    isValid,
  );
});

test('tidying closes the gaps between the slots and completes the web address', () => {
  const phoneNumbers = [{ field: 'PHONE1', number: '' }, ...contact.phoneNumbers.slice(1)];
  expect(adjustFieldsOnContact({ phoneNumbers, website: 'shop.example' })).toMatchObject({
    phoneNumbers: [{ field: 'PHONE1', number: '4155550103' }],
    website: 'http://shop.example',
  });
});
