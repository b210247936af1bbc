module.exports = (api) => {
  const isWeb = api.caller((caller) => caller?.platform) === 'web';
  if (!isWeb) return { presets: ['babel-preset-expo'] };
  return {
    presets: [['babel-preset-expo', { worklets: false, reanimated: false }]],
    // The texts of the functions that a phone hands to its second thread: a browser has none, and they are long.
    plugins: [['react-native-worklets/plugin', { omitNativeOnlyData: true }]],
  };
};
