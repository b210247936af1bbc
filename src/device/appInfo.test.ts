/*
 * Checks how the build target and version are derived, by replacing fields of the shared settings
 * object.
 */
import { settings } from '../config/settings';
import { getVersionName } from '../host/appInfo';
import { getVersion, isPRBuild, isReleaseBuild } from './appInfo';

// The platform name is computed while appInfo loads, so the factory has to supply the operating
// system from the start.
jest.mock('../host/appInfo', () => ({ operatingSystem: 'android', getVersionName: jest.fn() }));

const build = settings as { buildTarget: string; scriptUpdate: string };

// Case is ignored, and whatever isn't DEV or ALPHA counts as a release.
test.each([
  ['Dev', false],
  ['ALPHA', false],
  ['beta', true],
  ['', true],
])('a build for "%s" is a release: %s', async (target, isRelease) => {
  jest.replaceProperty(build, 'buildTarget', target);
  expect(await isReleaseBuild()).toBe(isRelease);
});

test('a script update names the version in place of the installed one', async () => {
  jest.mocked(getVersionName).mockReturnValue('pr-1234');
  expect([getVersion(), await isPRBuild()]).toEqual(['pr-1234', true]);
  jest.replaceProperty(build, 'scriptUpdate', 'v77');
  // Still a preview build, because that check reads the installed name and not the script update.
  expect([getVersion(), await isPRBuild()]).toEqual(['v77', true]);
});
