const { getDefaultConfig } = require('expo/metro-config');

const checkSettings = require('./scripts/releaseSettings');

const config = getDefaultConfig(__dirname);
// The browser's fonts come compressed.
config.resolver.assetExts.push('woff2');
// A bundle holds the addresses of its services, so another set of them is another cache.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify(settings.sort());

// Whichever tool makes a bundle asks for this first.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = (entries, options, ...rest) => {
  if (!options.dev) checkSettings();
  return getTransformOptions(entries, options, ...rest);
};

module.exports = config;
