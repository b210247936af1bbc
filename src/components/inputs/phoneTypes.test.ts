/*
 * Checks that a stored phone type selects the offered option despite its letter case, or itself.
 */
import { getTypeChoices } from './phoneTypes';

test.each([
  ['MOBILE', { value: 'Mobile', label: 'Mobile' }],
  ['PAGER', { value: 'PAGER', label: 'Pager' }],
  ['', undefined],
])('the stored type "%s" selects %j', (stored, selected) => {
  expect(getTypeChoices(['Work', 'Mobile'], stored).selected).toEqual(selected);
});
