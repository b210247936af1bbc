/*
 * Three tests walk the contact screens through their controls: the form, the import from the
 * address book and the photographed card. Where a contact is saved, the test goes on until that
 * contact stands in the service's state, so the upload is covered along with the screen.
 */
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import type { Phone } from './harness/Phone.ts';
import { phoneTest } from './harness/phoneTest.ts';

const bakery = (phone: Phone) => phone.service.state.accounts.get('harborbakery')!;
/**
 * Polls by exact given name. The edit below renames Aaron to Aron, so the second wait cannot be
 * met by the contact that the first save uploaded.
 */
const uploaded = (phone: Phone, name: string) =>
  phone.until(`${name} to reach the service`, () =>
    [...bakery(phone).contacts.values()].find(({ givenName }) => givenName === name),
  );

phoneTest('a contact is added, and edited with a custom field of every type', async (phone) => {
  await phone.open(Modals.EDIT_CONTACT_DETAILS, {});
  await phone.tap('Try it out');
  await phone.type('first-name', 'Aaron');
  await phone.tap('Save');
  await phone.reach(RouteNames.ADD_CONTACT_DONE);
  const { id } = await uploaded(phone, 'Aaron');

  // Fills the ids 301 to 319 in the service directly. Index 4 gives 305 a date, index 16 gives 317
  // a host name, and the others get '1'.
  bakery(phone).customValues.set(
    id,
    new Map(
      Array.from({ length: 19 }, (_, index) => [
        301 + index,
        { 4: '2027-06-05', 16: 'a.example' }[index] ?? '1',
      ]),
    ),
  );
  // The service's id sits in the `contactId` column, while the form is opened by the local
  // record's own `id`.
  const stored = await phone.record('Contacts', (row) => row._getRaw('contactId') === id);
  await phone.open(Modals.EDIT_CONTACT_DETAILS, { kid: stored.id });
  await phone.find('Newsletter');
  await phone.type('first-name', 'Aron');
  await phone.tap('Save');
  await uploaded(phone, 'Aron');
});

phoneTest('the import reads the address book', async (phone) => {
  phone.device.permissions.grant('READ_CONTACTS');
  phone.device.permissions.grant('WRITE_CONTACTS');
  await phone.open(Modals.IMPORT_CONTACTS, {});
  await phone.tap('Import contacts');
  await phone.find('Search contacts');
  await phone.find(/^Looks like you|^[A-Z]$/);
});

phoneTest('a photographed card becomes a contact', async (phone) => {
  phone.device.permissions.grant('CAMERA');
  await phone.open(Modals.SNAP_CAMERA);
  await phone.tap('Try it out');
  await phone.tap('Take photo');
  await phone.find('Sales Manager');
  await phone.tap('Save');
  await phone.reach(RouteNames.SNAP_ADD_CONTACT_DONE);
  await uploaded(phone, 'Nora');
});
