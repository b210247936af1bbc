/*
 * Checks that the token sets of both brands supply the values that the theme is built from.
 */
import { orva } from './orvaTokens';
import { ThemeProvider } from './ThemeProvider';
import { vantorel } from './vantorelTokens';

/**
 * Returns the paths of empty fields in a nested object, such as '.colors.teal'.
 */
const fieldsWithoutValue = (value: unknown, path = ''): string[] => {
  if (typeof value === 'object' && value !== null) {
    return Object.entries(value).flatMap(([name, inner]) => fieldsWithoutValue(inner, `${path}.${name}`));
  }
  // NaN counts as empty because a missing token that is read as a number becomes NaN, not
  // undefined.
  return value === undefined || Number.isNaN(value) ? [path] : [];
};

test('both brands fill the theme, but for the colour that one of them lacks', () => {
  expect(fieldsWithoutValue(ThemeProvider.getThemeFromDesignToken(orva))).toEqual([]);
  expect(fieldsWithoutValue(ThemeProvider.getThemeFromDesignToken(vantorel))).toEqual(['.colors.teal']);
});

test('only whole numbers of the former brand become numbers', () => {
  const { tabOverflowContainerHeight, buttonBorderThickness, zindexModal } = vantorel;
  expect([tabOverflowContainerHeight, buttonBorderThickness, zindexModal]).toEqual([
    '42.666666666666664',
    '1px',
    900,
  ]);
  expect(orva.zindexModal).toBe('900');
});
