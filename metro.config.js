const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The stand-in platform and the tests are no part of the client.
const apart = ['server', 'tests', 'dist', '.cache'].map(
  (folder) => new RegExp(`^${path.join(__dirname, folder).replace(/[.\\]/g, '\\$&')}[/\\\\]`),
);
config.resolver.blockList = apart.concat(config.resolver.blockList ?? []);

// The decoder of bar codes for browsers.
config.resolver.assetExts.push('wasm');

// Expo would put a fetch of its own in place of React Native's, which alone streams a picked picture
// from its file.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';

// These values become part of the transformed files, which Metro keeps for later builds.
config.cacheVersion = JSON.stringify([
  process.env.EXPO_PUBLIC_USE_RN_FETCH,
  process.env.EXPO_PUBLIC_DEVELOPER || '',
  process.env.EXPO_PUBLIC_SETTINGS || '',
]);

// Modules run when they are first used, not all at the start.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

config.transformer.asyncRequireModulePath = './src/app/asyncRequire.ts';

module.exports = config;
