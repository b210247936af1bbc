const LAZY_DEFAULT_IMPORTS = './plugins/lazyDefaultImports.js';

module.exports = (api) => {
  const isWeb = api.caller((caller) => caller?.platform) === 'web';
  if (!isWeb) return { presets: ['babel-preset-expo'], plugins: [LAZY_DEFAULT_IMPORTS] };
  return {
    presets: [['babel-preset-expo', { worklets: false, reanimated: false }]],
    // The texts of the functions that a phone hands to its second thread: a browser has none, and they are long.
    plugins: [LAZY_DEFAULT_IMPORTS, ['react-native-worklets/plugin', { omitNativeOnlyData: true }]],
  };
};
