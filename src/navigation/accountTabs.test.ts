/*
 * Checks which tabs an account gets, in what order, and which one opens first. Each row gives a
 * country, an edition, feature flags, the appointments switch and the expected tabs, with a phone
 * line as an optional last value. The test turns the row into a partial store state, which the
 * functions under test read through getState.
 */
import { EditionName, FeatureFlags } from '../flags/featureFlags';
import { getLocaleCountry } from '../host/localization';
import { initialAccountDetails } from '../session/accountDetailsReducer';
import { initialSession } from '../session/sessionState';
import * as access from '../state/access';
import type { RootState } from '../state/access';
import { getInitialRouteName, getTabs } from './accountTabs';
import { Tabs } from './routes';

jest.mock('../host/localization', () => ({
  ...jest.requireActual('../host/localization'),
  getLocaleCountry: jest.fn(),
}));

const { APPOINTMENTS, COMMUNICATION, CONTACTS, DIALER, MORE, NEWNAVMORE, PIPELINES, TASKS } = Tabs;
const { BOTTOMNAV_NEW, PIPELINES_WEBVIEW } = FeatureFlags;

// The first two rows also fix the precedence of the third tab. Both have appointments switched on,
// yet the mobile edition expects the dialer and the flagged account expects the pipelines.
test.each([
  [
    'a mobile edition',
    'US',
    EditionName.MobileOnly,
    [],
    true,
    [COMMUNICATION, CONTACTS, DIALER, TASKS, MORE],
  ],
  ['pipelines abroad', 'DE', 'Another', [PIPELINES_WEBVIEW], true, [CONTACTS, PIPELINES, TASKS, MORE]],
  ['appointments', 'DE', 'Another', [], true, [CONTACTS, APPOINTMENTS, TASKS, MORE]],
  ['the least', 'DE', 'Another', [], false, [CONTACTS, TASKS, MORE]],
  ['the new navigation', 'DE', 'Another', [BOTTOMNAV_NEW], false, [CONTACTS, TASKS, NEWNAVMORE]],
  ['an edition without the line', 'US', EditionName.Summit, [], false, [CONTACTS, TASKS, MORE]],
  [
    'an account between two numbers',
    'DE',
    EditionName.Summit,
    [],
    false,
    [COMMUNICATION, CONTACTS, TASKS, MORE],
    { hasBeenDeleted: true },
  ],
])(
  'tabs of %s',
  (_name, country, editionName, featureFlags, isAppointmentsEnabled, tabs, line: object | null = null) => {
    jest.mocked(getLocaleCountry).mockReturnValue(country);
    const details = { accountConfig: { editionName } };
    const session = { ...initialSession, isLoggedIn: true, phoneAccount: line };
    const accountDetails = { ...initialAccountDetails, details, featureFlags };
    // Only the two slices built above are filled in, hence the cast. A check that reads another
    // slice would find undefined here.
    jest.spyOn(access, 'getState').mockReturnValue({ accountDetails, session } as RootState);
    expect(getTabs(isAppointmentsEnabled)).toEqual(tabs);
    // The same line check decides the start tab and whether the conversations lead the list, so
    // the two must agree.
    expect(getInitialRouteName('')).toBe(tabs[0]);
    expect(getInitialRouteName('orva://contacts/7')).toBe(CONTACTS);
  },
);
