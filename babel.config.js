const LAZY_DEFAULT_IMPORTS = './plugins/lazyDefaultImports.js';

module.exports = (api) => {
  const isWeb = api.caller((caller) => caller?.platform) === 'web';
  if (!isWeb) return { presets: ['babel-preset-expo'], plugins: [LAZY_DEFAULT_IMPORTS] };
  return {
    presets: [['babel-preset-expo', { worklets: false, reanimated: false }]],
    // Worklet source strings are only needed for the phone's UI thread; they would bloat the browser bundle.
    plugins: [LAZY_DEFAULT_IMPORTS, ['react-native-worklets/plugin', { omitNativeOnlyData: true }]],
  };
};
