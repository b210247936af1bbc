/*
 * Drives the contact picker of the dialer's search and checks at the service what an import leaves
 * behind. `openSearch` signs in, waits until the contacts are synced, grants access to the address
 * book and opens the search. Each test then types a name, double-clicks to import and counts the
 * matching contacts at the service. The flags passed to the session decide which picker appears.
 */
import assert from 'node:assert/strict';
import { test, type TestContext } from 'node:test';
import { Modals } from '../src/navigation/routes.ts';
import { bakeryOf, openSignedIn } from './harness.ts';
import { dispatch, drive, getState, press, until } from './steps.ts';

/** The dialer's search, with access to the phone's address book. */
async function openSearch(context: TestContext, flags: string[] = []) {
  const session = await openSignedIn({ size: 300, flags });
  context.after(session.close);
  const { page, service } = session;
  await until('the contacts', async () => (await getState(page)).contacts.sync.lastFullSync);
  await drive(page, 'permissions', 'set', 'contacts', 'granted');
  await drive(page, 'navigation', 'navigate', Modals.NEW_PHONE_CALL);
  await press(page, 'Search');
  return {
    ...session,
    field: page.getByPlaceholder(/^Search (contacts|by name)$/).last(),
    picker: page.getByTestId('contact-picker'),
    // A function, because each call has to count anew what the service holds at that moment.
    imported: () =>
      [...bakeryOf(service).contacts.values()]
        .filter(({ familyName }) => familyName === 'Okafor')
        .filter(({ middleName }) => middleName === 'Jon'),
  };
}

test('the picker scrolls to the typed number, and imports a contact of the phone once', async (context) => {
  const { page, field, picker, imported, shot } = await openSearch(context);
  await dispatch(page, { type: 'FETCH_NATIVE' });
  await field.fill('555');
  await shot('picker-numbers');
  await picker.hover();
  // One turn of the wheel may fall short of the end, so each poll turns it again.
  await until('the end of the list', async () => {
    await page.mouse.wheel(0, 3000);
    return picker.getByText('Place a call:').isVisible();
  });
  await shot('picker-end');

  await field.fill('benedikt j');
  await picker.getByText('...and 1 additional phone contact').click();
  await shot('picker-phone-contacts');
  await picker.getByText('Benedikt Jon Okafor').dblclick();
  await until('the import', () => imported().length);
  // A second import caused by the double click could arrive later, so the count is taken again
  // after a pause.
  await page.waitForTimeout(1000);
  assert.equal(imported().length, 1);
});

test('the improved picker copies the address book, and creates a contact added just before it closes', async (context) => {
  const { page, field, picker, imported, shot } = await openSearch(context, ['omob.dialer.improved.enabled']);
  await field.fill('benedikt j');
  await picker.getByText('Add to Orva').waitFor();
  await shot('picker-improved');
  await picker.getByText('Add to Orva').dblclick();
  await picker.getByText('Added!').waitFor();
  // Closes the picker before the service is known to have the contact, so the import has to
  // outlive it.
  await press(page, 'Cancel');
  await until('the import', () => imported().length);
  await page.waitForTimeout(1000);
  assert.equal(imported().length, 1);
});
