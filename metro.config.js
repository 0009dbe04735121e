const path = require('path');
const { getDefaultConfig } = require('expo/metro-config');
const defineLater = require('./scripts/defineLater');
const withoutCommonChunk = require('./scripts/withoutCommonChunk');
require('./scripts/make-icons');

// A build is a production build unless it says otherwise. It needs a value, or the bundler can't drop the other branch.
process.env.EXPO_PUBLIC_ENVIRONMENT ??= 'production';

const config = getDefaultConfig(__dirname);

// EXPO_PUBLIC_… values are written into the cached files: without this, an export keeps the values of an earlier one.
const publicValues = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify([config.cacheVersion, publicValues]);

// What the bundler can't see it can't ship: a build that asks for one of these files fails.
const root = (__dirname + path.sep).replace(/[\\^$.*+?()[\]{}|]/g, '\\$&');
const hidden = [
  String.raw`(backend|bench|e2e|phone|dist|test-results)[\\/]`,
  // Expo has put these settings into the environment. A development bundle would prefer the files to the shell's.
  String.raw`[.]env`,
];
if (process.env.EXPO_PUBLIC_ENVIRONMENT !== 'development') {
  hidden.push(String.raw`(?!node_modules)(.*[\\/])?dev[\\/]`);
}
config.resolver.blockList = [
  config.resolver.blockList,
  ...hidden.map((rest) => new RegExp(`^${root}${rest}`)),
].flat();

// A phone pays for each module that runs before its first screen, so there a module runs when one of its exports is
// first used. An import that is there for its side effect names nothing (`import './x'`), and stays where it is.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (entries, options, ...rest) => {
  const usual = await getTransformOptions(entries, options, ...rest);
  return { ...usual, transform: { ...usual.transform, inlineRequires: options.platform !== 'web' } };
};

config.serializer.customSerializer = defineLater(withoutCommonChunk(config.serializer.customSerializer));

// The app logs every analytics event. In the terminal that would bury the list of people who can sign in.
config.server.forwardClientLogs = false;

module.exports = config;
