/*
 * Checks which rows the settings offer and in what order, by joining their keys into one string
 * and comparing it whole. The lower rows vary with the edition and with sharing, the main rows
 * with the business number and the developer tools.
 */
import { platformConfigurations } from '../flags/platformConfigurations';
import { initialSession } from '../session/sessionState';
import { configureStore } from '../store/configureStore';
import { getLowerOptions, getMainOptions } from './settingsOptions';

jest.mock('../host/storage');

const keys = (options: { key: string }[]) => options.map(({ key }) => key).join(' ');
const lower = { logout: jest.fn(), setFtuAlert: jest.fn(), desktopAccess: false };

afterEach(() => jest.restoreAllMocks());

// The place of "gift" depends on "desktopAccess": it comes before "rss" when that row is there,
// and after "rss" when it is not.
test.each([
  [true, true, 'notifPrefs lightbulb import desktopAccess gift rss rate-orva info-outline log-out'],
  [true, false, 'notifPrefs lightbulb import desktopAccess rss rate-orva info-outline log-out'],
  [false, true, 'notifPrefs lightbulb import rss gift rate-orva info-outline log-out'],
  [false, false, 'notifPrefs lightbulb import rss rate-orva info-outline log-out'],
])('mobile or free edition: %s, sharing: %s', (isMobileOrFreemium, canShare, expected) => {
  // The cast is for the property's declared type, which does not admit true. restoreAllMocks puts
  // the original value back.
  jest.replaceProperty(platformConfigurations.share, 'android', canShare as false);
  expect(keys(getLowerOptions({ ...lower, isMobileOrFreemium }))).toBe(expected);
});

test.each([
  [null, false, 'profile'],
  [null, true, 'settings profile'],
  ['+16175550100', true, 'settings profile business-line'],
])('with the number %s and developer tools: %s', (phoneNumber, isDevToolsEnabled, expected) => {
  // The number reaches getMainOptions through the store, not as an argument, so the store must be
  // set up first. The rows with null expect no business line, which holds only where isIOS is
  // false.
  configureStore({ session: { ...initialSession, phoneAccount: { phoneNumber } } });
  expect(keys(getMainOptions({ isDevToolsEnabled, isBusinessLineBadged: false }))).toBe(expected);
});
