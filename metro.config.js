const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The browser build loads SQLite as WebAssembly.
config.resolver.assetExts.push('wasm');

// A module runs when it is first used, not when the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// Bundles beside the app's: the same build with another entry.
const ENTRIES = {
  gallery: './gallery/index.tsx',
  empty: './bench/emptyPage.tsx',
  phone: './phone/probes/index.ts',
};
const entry = ENTRIES[process.env.ORVA_ENTRY];

function replace(name, platform, importer) {
  if (entry && name === './index.ts') return entry;
  const isStackOnWeb = platform === 'web' && /@react-navigation.stack/.test(importer);
  if (isStackOnWeb && name === 'react-native-screens')
    return require.resolve('./src/host/stackScreens.web.tsx');
  const isListOnWeb = platform === 'web' && /@shopify.flash-list/.test(importer);
  if (isListOnWeb && name === './utils/measureLayout')
    return require.resolve('./src/host/measureLayout.web.ts');
  return name;
}
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(context, replace(name, platform, context.originModulePath), platform);

module.exports = config;
