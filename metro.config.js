const path = require('path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The browser build loads SQLite as WebAssembly.
config.resolver.assetExts.push('wasm');

// The gallery of components is a bundle of its own: the same build with another entry.
if (process.env.ORVA_ENTRY === 'gallery') {
  config.resolver.resolveRequest = (context, name, platform) =>
    context.resolveRequest(context, name === './index.ts' ? './gallery/index.tsx' : name, platform);
}

module.exports = config;
