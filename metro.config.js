const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Metro's cache knows neither the settings that a build inlines nor the version of the preset: without this,
// another brand's build would still show the former one, and an update would change nothing.
config.cacheVersion = JSON.stringify([
  getConfig(__dirname, { skipSDKVersionRequirement: true }).exp.extra,
  require('babel-preset-expo/package.json').version,
]);

config.transformer.asyncRequireModulePath = require.resolve('./scripts/asyncRequire.js');
config.resolver.assetExts.push('woff2');

module.exports = config;
