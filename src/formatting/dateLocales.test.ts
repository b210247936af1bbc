/*
 * Checks how English layouts turn into the date forms of other languages, and that a language
 * without an entry, here de, falls back to English.
 */
import { formatLayout, setDateLanguage } from './dateLocales';
import { formatTimeLocales } from './dates';

const SUNDAY = new Date(2026, 11, 27, 21, 5);

// Importing dates also loads the dayjs plugins that expand LL, ll and LT.
beforeAll(() => formatTimeLocales());

test.each([
  ['en', 'ddd, MMM Do, YYYY, h:mm A', 'Sun, Dec 27th, 2026, 9:05 PM'],
  ['es', 'ddd, MMM Do, YYYY, h:mm A', 'dom., 27 dic 2026, 21:05'],
  ['fr', 'ddd, MMM D [at] h:mma', 'dim. 27 déc. 21:05'],
  ['zh', 'MMM[.] D', '12月27日'],
  ['zh', 'D MMMM YYYY', '2026年12月27日'],
  ['zh', 'ddd, MMM Do, YYYY, h:mm A', '2026年12月27日 周日 21:05'],
  ['zh', 'MMMM YYYY', '2026年12月'],
  ['es', 'MMMM YYYY', 'diciembre de 2026'],
  ['de', 'MMM[.] D', 'Dec. 27'],
])('%s writes %s as %s', (language, layout, expected) => {
  setDateLanguage(language);
  expect(formatLayout(SUNDAY, layout)).toBe(expected);
});
