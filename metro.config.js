const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

// React Native's own `fetch` in place of Expo's. That one refuses headers beyond ASCII on Android and takes half a reply
// for a whole one there, and monitoring doesn't see it. The setting is read while a bundle is made.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';

const config = getDefaultConfig(__dirname);

// Metro's cache knows neither the settings that a build inlines nor the version of the preset: without this,
// another brand's build would still show the former one, and an update would change nothing.
config.cacheVersion = JSON.stringify([
  getConfig(__dirname, { skipSDKVersionRequirement: true }).exp.extra,
  require('babel-preset-expo/package.json').version,
  process.env.EXPO_PUBLIC_USE_RN_FETCH,
]);

config.transformer.asyncRequireModulePath = require.resolve('./scripts/asyncRequire.js');
config.resolver.assetExts.push('woff2');

module.exports = config;
