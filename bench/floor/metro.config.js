const path = require('path');
const { getDefaultConfig } = require('expo/metro-config');

// Expo's plain settings, with the app's own packages.
const config = getDefaultConfig(__dirname);
const packages = path.join(__dirname, '../../node_modules');
config.watchFolders = [packages];
config.resolver.nodeModulesPaths = [packages];
config.cacheVersion = `floor ${process.env.EXPO_PUBLIC_FLOOR}`;

module.exports = config;
