/**
 * Declares the app's Android fonts to the plugin of expo-font. The table maps each family name to
 * its weights and font files, and the code below turns it into the plugin's list.
 */
const { default: withExpoFont } = require('expo-font/app.plugin');

// The font families of the Android build. Without a bold face the system synthesizes one.
const families = {
  'ErySans-Regular': {
    300: 'ErySans-Light',
    400: 'ErySans-Regular',
    500: 'ErySans-Medium',
    700: 'ErySans-Bold',
    900: 'ErySans-Black',
  },
  'ErySans-Light': { 300: 'ErySans-Light', 700: 'ErySans-Bold' },
  'ErySans-Medium': { 500: 'ErySans-Medium', 700: 'ErySans-Bold' },
  'ErySans-Bold': { 700: 'ErySans-Bold' },
  'ErySans-Black': { 900: 'ErySans-Black' },
  'ErySans-Italic': { 400: 'ErySans-Italic' },
  'ErySans-LightItalic': { 300: 'ErySans-LightItalic' },
  'ErySans-MediumItalic': { 500: 'ErySans-MediumItalic' },
  'ErySans-BoldItalic': { 700: 'ErySans-BoldItalic' },
  'EryMono-Regular': { 400: 'EryMono-Regular' },
  'EryMono-Black': { 900: 'EryMono-Black' },
  'IvarHeadline-SemiBold-Soft': { 700: 'IvarHeadline-SemiBold-Soft' },
  'IvarSoft-Bold': { 700: 'IvarSoft-Bold' },
  ZeloIcons: { 400: 'ZeloIcons' },
};

/**
 * `ErySans-Light` becomes a family with weight 300 from `ErySans-Light.ttf` and 700 from
 * `ErySans-Bold.ttf`. Object keys are strings, hence the conversion to numbers.
 */
const fonts = Object.entries(families).map(([fontFamily, faces]) => ({
  fontFamily,
  fontDefinitions: Object.entries(faces).map(([weight, face]) => ({
    path: `./assets/fonts/${face}.ttf`,
    weight: Number(weight),
  })),
}));

module.exports = (config) => withExpoFont(config, { android: { fonts } });
