/*
 * Checks which style keys a spacing text produces and which texts are rejected with one logged
 * error. Console errors are silenced and counted.
 */
import { spacingStyle } from './spacingStyle';

const { s0, s1, s2, s3, s4 } = { s0: 4, s1: 8, s2: 12, s3: 16, s4: 20 };

let errors: jest.SpyInstance;
beforeEach(() => {
  errors = jest.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(() => errors.mockRestore());

// Three parts match no set of sides and give an empty style. "s9" passes the check for its first
// letter, but has no step, so its value is undefined.
test.each([
  ['s3', { margin: s3 }],
  ['s2 s4', { marginVertical: s2, marginHorizontal: s4 }],
  ['0 s3 s1 s0', { marginTop: undefined, marginRight: s3, marginBottom: s1, marginLeft: s0 }],
  ['s1 s2 s3', {}],
  ['0', { margin: undefined }],
  ['s9', { margin: undefined }],
])('"%s" spaces without complaint', (text, style) => {
  // Strict: a side without spacing keeps its key, which clears the caller's own.
  expect(spacingStyle('margin', text)).toStrictEqual(style);
  expect(errors).not.toHaveBeenCalled();
});

test.each(['', '4', 's1  s2', ' s1', 'm2'])('"%s" is logged and spaces nothing', (text) => {
  expect(spacingStyle('padding', text)).toBeUndefined();
  expect(errors).toHaveBeenCalledTimes(1);
});
