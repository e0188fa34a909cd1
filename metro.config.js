const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// A build inlines its settings, and Metro's cache doesn't know them: without this, another brand's build
// would still show the former one.
config.cacheVersion = JSON.stringify(getConfig(__dirname, { skipSDKVersionRequirement: true }).exp.extra);

config.resolver.assetExts.push('woff2');

module.exports = config;
