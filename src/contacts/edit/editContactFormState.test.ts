/*
 * Drives stored contacts through a whole edit and checks what ends up in the local records. A
 * contact is merged as remote data, read back and turned into a form, which each test changes and
 * saves through `editToSave` and a local merge. The saved record carries the form as it was
 * opened, so the tests can tell the user's edits apart from untouched or synced values. The last
 * test needs no stored contact and condenses a new form directly.
 */
import { resetRecords } from '../../database/resetRecords';
import { initialAccountDetails } from '../../session/accountDetailsReducer';
import { initialSession } from '../../session/sessionState';
import { connectStore, type RootState } from '../../state/access';
import type { ContactEntry } from '../contactEntries';
import { mergeContacts } from '../contactsWriter';
import { formatCustomField } from '../customFields/customFieldFormatters';
import { readUnsentChanges } from '../unsentChanges';
import {
  addArrived,
  condenseFormState,
  defaultContactState,
  editToSave,
  generateFormContact,
  readContactRecords,
} from './editContactFormState';
import { replaceAt, replaceByCode, type FormContact } from './formContact';

const state = { session: initialSession, accountDetails: initialAccountDetails } as RootState;
// `getState` returns the same mutable object on each call, so a test can switch the country by
// assigning to `state.accountDetails`.
connectStore({ getState: () => state, dispatch: (action) => action, subscribe: () => () => undefined });

afterEach(() => void (state.accountDetails = initialAccountDetails));

const cake = { customFieldId: 1, name: 'Cake', type: 'Text' };
const ratio = { customFieldId: 2, name: 'Ratio', type: 'Percent' };
const limit = { customFieldId: 5, name: 'Limit', type: 'Currency' };
const delivery = { customFieldId: 4, name: 'Delivery', type: 'Phone' };
const weekday = { customFieldId: 3, name: 'Day', type: 'DayOfWeek' };
const ann = {
  id: 7,
  givenName: 'Ann',
  birthday: '1985-03-10',
  userId: 55,
  phoneNumbers: [{ field: 'PHONE2', number: '4155550102' }],
};

/**
 * `opened` never contains the seed while `form` does, so seeded values count as edits when `form`
 * is saved.
 */
async function open(entry: ContactEntry = {}, seed?: Partial<FormContact>) {
  await resetRecords();
  const [kid] = await mergeContacts([{ ...ann, ...entry }], 'remote');
  const read = async () => (await readContactRecords(kid))!;
  const records = await read();
  const opened = generateFormContact(records);
  // `from` is the baseline of the comparison; a test that reopens the contact must pass the newer
  // form.
  const save = async (form: FormContact, from = opened) => {
    await mergeContacts([editToSave(from, form)], 'local');
    return read();
  };
  return { kid, read, save, opened, form: generateFormContact(records, seed) };
}

test('a save leaves alone what the form does not show and what a sync changed meanwhile', async () => {
  const { form, kid, save } = await open({
    customFields: [
      { ...weekday, value: '0' },
      { ...ratio, value: '12.345' },
    ],
  });
  // Lands after the form was generated, so the job title and the tag are in neither side of the
  // comparison and must survive the save.
  await mergeContacts([{ ...ann, jobTitle: 'Baker', tags: [{ id: 9, name: 'VIP' }] }], 'remote');
  // 12.345 and 12.35% are laid out as the same text, so `editToSave` puts the opened entry back
  // and the third decimal is not lost.
  const reformatted = replaceByCode('customFields', 'customFieldId', {
    ...form.customFields[0],
    value: '12.35%',
  })(form);
  const { contact, customFieldValues, tags } = await save({ ...reformatted, familyName: ' Lee ' });
  expect(contact).toMatchObject({ familyName: 'Lee', sortingName: 'annlee', jobTitle: 'Baker', userId: 55 });
  expect([customFieldValues.map(({ value }) => value).sort(), tags.length]).toEqual([['0', '12.345'], 1]);
  expect(await readUnsentChanges(kid)).toEqual([{ values: { familyName: 'Lee' } }]);
});

test('fields that are only visited are no edit, though they lay out their texts', async () => {
  const { form, opened } = await open({
    website: 'annlee.example',
    customFields: [{ ...delivery, value: '503-555-0142' }],
  });
  const [field] = form.customFields;
  const visited = {
    ...form,
    website: 'http://annlee.example',
    customFields: [{ ...field, value: '(503) 555-0142' }],
  };
  // Without an edit, the values to save equal the condensed baseline that travels with them in
  // `opened`.
  const { opened: before, ...after } = editToSave(opened, visited);
  expect(after).toEqual(before);
});

test('in Germany a stored number keeps its decimals, and a typed one is read as Germans mean it', async () => {
  state.accountDetails = { ...initialAccountDetails, details: { appCountryCode: 'DE' } as never };
  const { form, save } = await open({
    customFields: [
      { ...ratio, value: '12.345' },
      { ...limit, value: '1500.0000' },
    ],
  });
  const amounts = form.customFields.map(({ type, value }) => formatCustomField(type, value));
  expect(amounts).toEqual(['12.35%', '$1,500.00']);
  // The dot groups thousands here, so 2.500 is stored as 2500. The untouched 12.345 is the same
  // entry on both sides of the comparison, so it yields no change.
  const typed = replaceByCode('customFields', 'customFieldId', { ...form.customFields[1], value: '2.500' });
  const { customFieldValues } = await save(typed(form));
  expect(customFieldValues.map(({ value }) => value)).toEqual(['12.345', '2500']);
});

test('a birthday and a salutation can be removed', async () => {
  const { form, save } = await open({ prefix: 'Dr.' });
  // Null values are dropped before saving, so the null birthday has to become an empty text to
  // clear the stored one; the salutation is stored as `prefix`.
  expect((await save({ ...form, birthday: null, title: '' })).contact).toMatchObject({
    birthday: '',
    prefix: '',
  });
});

test('a seeded number takes the first free slot', async () => {
  const { form, save } = await open({}, { phoneNumbers: [{ number: '4155550109' }] });
  expect((await save(form)).phoneNumbers.map(({ field }) => field).sort()).toEqual(['PHONE1', 'PHONE2']);
  // Position 1 would take PHONE2, but the first entry holds that code, so the new number falls
  // back to the free PHONE1.
  expect(replaceAt('phoneNumbers', 1, { number: '1' })(form).phoneNumbers.map(({ field }) => field)).toEqual([
    'PHONE2',
    'PHONE1',
  ]);
});

test('a typed tag survives a second edit before it is uploaded', async () => {
  const { form, save } = await open();
  // The typed tag has no id and no row yet; reading the contact again has to restore it from the
  // contact itself.
  const reopened = generateFormContact(await save({ ...form, tags: [{ name: 'Fair' }] }));
  expect((await save({ ...reopened, jobTitle: 'Baker' }, reopened)).tags).toEqual([{ name: 'Fair' }]);
});

test('values that arrive during editing fill empty fields and replace no typed one', async () => {
  const { opened, read } = await open();
  await mergeContacts(
    [
      {
        id: 7,
        customFields: [
          { ...cake, value: 'Plum' },
          { ...ratio, value: '5' },
        ],
      },
    ],
    'remote',
  );
  // Both fields were added during editing: Cake already has a text and keeps it, while Ratio is
  // still null and takes the arriving 5.
  const customFields = [
    { ...cake, fieldName: 'Cake', value: 'Pear' },
    { ...ratio, fieldName: 'Ratio', value: null },
  ];
  const form = addArrived(opened, generateFormContact(await read()))({ ...opened, customFields });
  expect(form.customFields.map(({ value }) => value)).toEqual(['Pear', '5']);
});

// The default address has only its BILLING code set, and one set value is too few to be kept; the
// blank e-mail and number entries go as well.
test('a new contact is saved without its empty entries, and with amounts as plain numbers', () => {
  const customFields = [{ customFieldId: 4, fieldName: 'Limit', type: 'Currency', value: '$1,234.50' }];
  expect(condenseFormState(defaultContactState({ givenName: 'Ann ', customFields }))).toMatchObject({
    givenName: 'Ann',
    addresses: [],
    emailAddresses: [],
    faxNumbers: [],
    phoneNumbers: [],
    customFields: [{ value: '1234.50' }],
  });
});
