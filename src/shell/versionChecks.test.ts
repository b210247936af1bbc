import { settings } from '../config/settings';
import { AppActions } from '../state/AppActions';
import { initialAppState } from '../state/appReducer';
import { configureStore } from '../store/configureStore';
import { isCurrentVersionUnsupported, runUpgradeCheck } from './versionChecks';

const build = settings as { buildTarget: string; scriptUpdate: string };
const { store } = configureStore();

test.each([
  ['3.0', '3.0.1', false],
  ['3.0.1', '3.0.1', false],
  ['3.0.1', '3.0', true],
  ['3.0.2', '3.0.1', true],
  [undefined, '0.0.1', false],
])('a minimum of %s locks out %s: %s', async (minimumAndroidVersion, current, expected) => {
  jest.replaceProperty(build, 'buildTarget', 'release');
  jest.replaceProperty(build, 'scriptUpdate', current);
  store.dispatch(AppActions.setRemoteConfig({ minimumAndroidVersion }));
  expect(await isCurrentVersionUnsupported()).toBe(expected);
});

test.each([
  ['2.3.3', '2.4.1', true, ['REFRESH_ALL_SYNCS', 'APP_VERSION_CHANGE']],
  ['2.4.0', '2.4.1', true, ['APP_VERSION_CHANGE']],
  ['2.3.3', '2.4.1', false, ['REFRESH_ALL_SYNCS']],
  ['2.4.1', '2.4.1', true, []],
  [null, '2.4.1', false, []],
])('an update from %s to %s, onboarded %s', (version, current, isOnboarded, expected) => {
  jest.replaceProperty(build, 'scriptUpdate', current);
  const { store: updated } = configureStore({ app: { ...initialAppState, version, isOnboarded } });
  const dispatch = jest.spyOn(updated, 'dispatch').mockImplementation((action) => action);
  runUpgradeCheck();
  expect(dispatch.mock.calls.map(([{ type }]) => type)).toEqual(expected);
});
