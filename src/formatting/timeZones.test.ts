/*
 * Sets the mocked host's time zone for each row, then checks that zone's short and long name at a
 * fixed winter or summer moment.
 */
import { getTimeZone } from '../host/localization';
import { getTimeZoneName } from './timeZones';

jest.mock('../host/localization', () => ({ getLanguage: () => 'en', getTimeZone: jest.fn() }));

const winter = new Date('2024-01-05T12:00:00Z');
const summer = new Date('2024-07-05T12:00:00Z');

// New York's two rows differ only by daylight saving. An abbreviation without a translation has an
// empty long name, an unknown zone two.
test.each([
  ['America/New_York', winter, 'EST', 'Eastern Standard Time'],
  ['America/New_York', summer, 'EDT', 'Eastern Daylight Time'],
  ['America/Phoenix', summer, 'MST', 'Mountain Standard Time'],
  ['Europe/London', summer, 'BST', ''],
  ['Australia/Sydney', winter, 'AEDT', ''],
  ['Asia/Kathmandu', winter, '+0545', ''],
  ['America/Sao_Paulo', winter, '-03', ''],
  ['Nowhere/Town', winter, '', ''],
  ['', winter, '', ''],
])('%s at %s is "%s"', (zone, now, short, long) => {
  jest.mocked(getTimeZone).mockReturnValue(zone);
  expect([getTimeZoneName('short', now), getTimeZoneName('long', now)]).toEqual([short, long]);
});
