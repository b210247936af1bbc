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
if (entry) {
  config.resolver.resolveRequest = (context, name, platform) =>
    context.resolveRequest(context, name === './index.ts' ? entry : name, platform);
}

module.exports = config;
