/*
 * Checks that saving a picture needs a question on API level 29 and none on 30.
 */
import { PermissionsAndroid, Platform } from 'react-native';
import { checkPermission, requestPermission } from './permissions';

afterEach(() => jest.restoreAllMocks());

test.each([
  [29, 'denied', 1],
  [30, 'granted', 0],
] as const)(
  'on API level %i, saving a picture is %s after %i questions',
  async (version, status, questions) => {
    jest.spyOn(Platform as { Version: number }, 'Version', 'get').mockReturnValue(version);
    jest.spyOn(PermissionsAndroid, 'check').mockResolvedValue(false);
    // With no answers, level 29 reads undefined and gives "denied"; level 30 has an empty list,
    // for which `every` is true.
    const request = jest.spyOn(PermissionsAndroid, 'requestMultiple').mockResolvedValue({} as never);
    expect(await checkPermission('WRITE_EXTERNAL_STORAGE')).toBe(status);
    expect(await requestPermission('WRITE_EXTERNAL_STORAGE')).toBe(status);
    // Counts permissions rather than calls: level 30 still calls, with `[]`.
    expect(request.mock.calls.flat(2)).toHaveLength(questions);
  },
);
