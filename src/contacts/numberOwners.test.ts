/*
 * Tests number ownership against the real local database, which is emptied and filled again before
 * each test. The first test follows a shared number from one contact to another when its owner is
 * deleted. The second spoils the stored number formats and checks that refreshing them survives a
 * failed write and ends in a state that needs no further writes.
 */
import localDatabase from '../database/localDatabase';
import { getRecords } from '../database/recordHelpers';
import { resetRecords } from '../database/resetRecords';
import { formatTransactionalPhoneNumber } from '../formatting/transactionalNumber';
import { initialAccountDetails } from '../session/accountDetailsReducer';
import { initialSession } from '../session/sessionState';
import { connectStore, type RootState } from '../state/access';
import { createOrUpdateContacts, getContactByPhoneNumber, softDeleteContacts } from './contactsWriter';
import { findNumberOwners, observeNumberOwner } from './numberOwners';
import { refreshStoredNumbers } from './refreshStoredNumbers';

/**
 * The country code matters: it is what turns '(503) 555-0142', written without one, into
 * '15035550142'.
 */
const accountDetails = { ...initialAccountDetails, details: { appCountryCode: 'US' } };
const state = { session: initialSession, accountDetails } as RootState;
connectStore({ getState: () => state, dispatch: (action) => action, subscribe: () => () => undefined });

const SHARED = '(503) 555-0142';
const FOREIGN = '+47 406 12 345';
const idOf = formatTransactionalPhoneNumber;
const numbersOf = (...numbers: string[]) => ({ phoneNumbers: numbers.map((number) => ({ number })) });

beforeEach(async () => {
  await resetRecords();
  // Bo is stored first but has the higher id, so Ann can win only by her lower id, 7 against 9.
  // She has the shared number in another spelling, which must still match.
  await createOrUpdateContacts(
    [
      { id: 9, givenName: 'Bo', ...numbersOf(SHARED) },
      { id: 7, givenName: 'Ann', ...numbersOf('503 555 0142', FOREIGN) },
    ],
    'remote',
  );
});

test('a shared number belongs to the oldest contact until that is deleted, and is observed', async () => {
  const seen: (string | null | undefined)[] = [];
  const subscription = observeNumberOwner(idOf(SHARED)).subscribe((owner) => seen.push(owner?.givenName));
  // The third number belongs to nobody, so it must be missing from the result.
  const namesOf = async () =>
    [...(await findNumberOwners([SHARED, FOREIGN, '503 555 0199'].map(idOf)))].map(([number, owner]) => [
      number,
      owner.givenName,
    ]);
  expect(await namesOf()).toEqual([
    ['15035550142', 'Ann'],
    ['4740612345', 'Ann'],
  ]);

  const ann = await getContactByPhoneNumber({ phoneNumber: FOREIGN });
  await softDeleteContacts({ ids: [ann!.id] });
  // A soft-deleted contact keeps its row but no longer counts as an owner here, so the foreign
  // number, which only Ann has, drops out. The lookup of a single contact below still finds her by
  // it, as nobody else can take it.
  expect(await namesOf()).toEqual([['15035550142', 'Bo']]);
  expect((await getContactByPhoneNumber({ phoneNumber: SHARED }))?.givenName).toBe('Bo');
  expect((await getContactByPhoneNumber({ phoneNumber: FOREIGN }))?.givenName).toBe('Ann');
  // Gives the observer a turn to receive the change before it is unsubscribed.
  await new Promise(setImmediate);
  subscription.unsubscribe();
  // Only the first and last owners are compared, as the number of emissions between them is not
  // part of the rule.
  expect([seen[0], seen.at(-1)]).toEqual(['Ann', 'Bo']);
});

test('numbers that an earlier version stored are read again, also after an interruption', async () => {
  const rows = async () => getRecords({ tableName: 'PhoneNumbers' }).fetch();
  const stored = await rows();
  await localDatabase.write(() =>
    localDatabase.batch(
      stored.map((row) =>
        row.prepareUpdate((phone) => {
          // Without its plus sign a foreign number is read as a domestic one, which leaves a
          // stored format that has to be corrected.
          phone.transactionalFormat = idOf(phone.number.replace('+', ''));
        }),
      ),
    ),
  );
  // Only the next write is rejected; later ones reach the real database, so the second refresh can
  // finish the work.
  const write = jest.spyOn(localDatabase, 'write').mockRejectedValueOnce(new Error('The app was killed'));
  await expect(refreshStoredNumbers()).rejects.toThrow('killed');
  await refreshStoredNumbers();
  expect((await rows()).map((row) => row.transactionalFormat).sort()).toEqual([
    '15035550142',
    '15035550142',
    '4740612345',
  ]);

  // Forgets the writes made so far, so that the last check counts only those of the third refresh.
  write.mockClear();
  await refreshStoredNumbers();
  expect(write).not.toHaveBeenCalled();
});
