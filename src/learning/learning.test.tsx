/*
 * Tests the content and rules of the learning area: lesson and release texts, which notes and tips
 * an account gets, the reported video progress, and the sheets that open at a milestone. The
 * content functions read the account from the connected store, so a small fake store with an
 * edition name stands in for the real one.
 */
import { render } from '@testing-library/react-native';
import { BottomSheetService } from '../components/overlays/BottomSheetService';
import { percentViewed } from '../components/VideoPlayer.component';
import { isPhoneAccountAllowed } from '../flags/lineChecks';
import { connectStore, type StoreAccess } from '../state/access';
import { LEARN_CARD_IDS } from './cards/learnCards';
import { getLearnModal } from './lessons/lessons';
import { getTipCards, getVideoAndLearnCards } from './tips/tipCards';
import { AutoBottomSheet } from './tips/AutoBottomSheet.component';
import { getWhatsNewItems } from './whatsNew/releases';

jest.mock('../flags/lineChecks', () => ({ isPhoneAccountAllowed: jest.fn(), isOrvaPhoneSetUp: () => false }));

/**
 * Holds just the state these tests touch, hence the cast to the full store type.
 */
const openEdition = (editionName: string) =>
  connectStore({
    getState: () => ({ session: {}, accountDetails: { details: { accountConfig: { editionName } } } }),
  } as unknown as StoreAccess);

// Runs before each test, so the free edition set in one of them does not carry over.
beforeEach(() => openEdition('Orva Summit Edition'));

// Their keys are built from numbers, so the compiler cannot check them.
test('every text of the lessons and release notes exists', () => {
  jest.mocked(isPhoneAccountAllowed).mockReturnValue(true);
  // Pictures are replaced with null, which leaves the texts to be searched.
  const content = JSON.stringify([LEARN_CARD_IDS.map(getLearnModal), getWhatsNewItems()], (key, value) =>
    key === 'image' ? null : value,
  );
  // A key without a text translates to itself, so a leftover group name in the output reveals a
  // missing one.
  expect(content).not.toMatch(/learnModals|whatsNewContent|"text":""/);
});

test('a free account without a line gets no notes about it', () => {
  jest.mocked(isPhoneAccountAllowed).mockReturnValue(false);
  openEdition('Orva Free Edition');
  const releases = getWhatsNewItems();
  // Three of the four releases must be gone altogether, while 2.0.0 stays with an empty list.
  expect(releases.filter(({ title }) => ['2.5.0', '2.3.0', '2.0.0', '1.8.1'].includes(title))).toMatchObject([
    { title: '2.0.0', data: [] },
  ]);
});

// The lists are wrapped in functions so that they are built inside the test, after the store is
// connected.
test.each([
  [() => getTipCards(), 'message snap share'],
  [() => getTipCards(true, false, true), 'message learn leads snap'],
  [() => getVideoAndLearnCards([], ['obl']), 'contacts-organized'],
  [() => getVideoAndLearnCards(['contacts'], [], true, true), 'contacts-organized learn appointments'],
])('tip list %#', (getTips, ids) => {
  expect(
    getTips()
      .map(({ id }) => id)
      .join(' '),
  ).toBe(ids);
});

// Progress is rounded to the nearest ten, with halves going up: 44 gives 40 and 45 gives 50.
test.each([
  [4, 0],
  [5, 10],
  [44, 40],
  [45, 50],
])('%s percent of a video is reported as %s', (position, percent) => {
  expect(percentViewed({ position, playableDuration: 100 })).toBe(percent);
});

test('a progress sheet shows once, and not for a value that was reached before', async () => {
  const shown = jest.spyOn(BottomSheetService, 'showBottomSheet').mockImplementation();
  const triggers = [1, 3].map((value) => ({ value, bottomSheet: { dismissLabel: `sheet ${value}` } }));
  const sheet = (value: number, isDue: boolean) => (
    <AutoBottomSheet shouldShowBottomSheet={isDue} triggers={triggers} triggerValue={value} />
  );
  const { rerender } = await render(sheet(1, false));
  // Value 1 was already there at mount, 2 has no trigger, the first 3 opens its sheet, and the
  // second 3 and the return to 1 stay quiet.
  for (const value of [1, 2, 3, 3, 1]) {
    // The value arrives before the sheet is due, so reaching it and showing it are separate steps.
    await rerender(sheet(value, false));
    await rerender(sheet(value, true));
  }
  expect(shown.mock.calls).toEqual([[{ dismissLabel: 'sheet 3' }]]);
});
