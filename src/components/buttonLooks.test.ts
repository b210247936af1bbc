/*
 * Pins the colours and padding that combinations of button variants resolve to, including cases
 * where several rules match and their order decides.
 */
import { ThemeProvider } from '../theme/ThemeProvider';
import { buttonColors, buttonPadding, type ButtonVariants } from './buttonLooks';

/**
 * Primary and black are looked up in the theme, the hex colours in the fixed palette.
 */
const PRIMARY = 'rgb(0, 64, 219)';
const BLACK = 'rgb(0, 0, 0)';
const [WHITE, RED] = ['#ffffff', '#e6300d'];
const [GRAY20, GRAY30, GRAY60] = ['#f0f0f0', '#e6e6e8', '#b1b1ba'];

// `colorDestructive` appears in the background rules alone, so its border stays primary.
test.each<[ButtonVariants, label: string, background: string, border: string]>([
  [{}, WHITE, PRIMARY, PRIMARY],
  [{ disabled: true }, GRAY60, GRAY20, GRAY20],
  [{ destructive: true, disabled: true }, RED, GRAY20, GRAY20],
  [{ colorDestructive: true }, WHITE, RED, PRIMARY],
  [{ outline: true }, PRIMARY, WHITE, '#cdcdd1'],
  [{ grayscale: true, outline: true }, BLACK, WHITE, BLACK],
  [{ grayscale: true, outline: true, disabled: true }, GRAY60, WHITE, GRAY30],
  [{ darkGray: true, secondary: true }, PRIMARY, WHITE, '#242433'],
])('colours of %j', (variants, label, background, border) => {
  expect(buttonColors(variants, ThemeProvider.theme)).toEqual({ label, background, border });
});

// `large` stands before `small` in the list of sizes.
test('the larger of two sizes wins', () => {
  expect(buttonPadding({ small: true, large: true })).toEqual({ horizontal: 18, vertical: 18 });
});
