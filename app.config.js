// Adds to app.json what differs from one publisher to the next (see .env.example). What the JavaScript needs too is read
// from the same EXPO_PUBLIC_… variable. Expo's tools, Gradle and Xcode all read this file.
const { readFileSync } = require('node:fs');
const path = require('node:path');
const { parseEnv } = require('node:util');

module.exports = ({ config }) => {
  const { env } = process;
  const applicationId = env.EXPO_PUBLIC_ANDROID_APP_ID || 'com.example.mivo';
  const metaAppId = env.META_APP_ID || '1';
  const buildNumber = env.BUILD_NUMBER || '1';

  return {
    ...config,
    android: {
      ...config.android,
      package: applicationId,
      versionCode: Number(buildNumber),
      googleServicesFile: env.GOOGLE_SERVICES_JSON || './placeholders/google-services.json',
    },
    ios: {
      ...config.ios,
      bundleIdentifier: env.IOS_BUNDLE_ID || applicationId,
      buildNumber,
      googleServicesFile: env.GOOGLE_SERVICE_INFO_PLIST || './placeholders/GoogleService-Info.plist',
    },
    plugins: [
      refuseStandIns,
      ...config.plugins,
      [
        'react-native-fbsdk-next',
        {
          appID: metaAppId,
          clientToken: env.META_CLIENT_TOKEN || 'placeholder',
          displayName: config.name,
          scheme: `fb${metaAppId}`,
        },
      ],
      [
        './plugins/withNativeKits',
        {
          juspayClientId: env.EXPO_PUBLIC_JUSPAY_MERCHANT_ID || 'duvizov',
          moengageAppId: env.EXPO_PUBLIC_MOENGAGE_APP_ID || 'placeholder',
          moengageDataCenter: Number(env.MOENGAGE_DATA_CENTER || 1),
        },
      ],
    ],
  };
};

/**
 * Without its keys, the app would still sell coins, but neither call nor chat. A plugin, as Expo leaves plugins out where it
 * only installs a package or hasn't read .env.local yet.
 */
function refuseStandIns(config) {
  const { env } = process;
  if (env.EXPO_PUBLIC_ENVIRONMENT === 'development' || env.STAND_INS_WILL_DO) return config;

  const needed = Object.keys(parseEnv(readFileSync(path.join(__dirname, '.env.example'), 'utf8')));
  const missing = needed.filter((name) => !isFilledIn(name, env[name]));
  if (missing.length === 0) return config;
  throw new Error(
    `A production build needs these settings in .env.local, filled in as .env.example says: ${missing.join(', ')}. ` +
      'For a development build, set EXPO_PUBLIC_ENVIRONMENT=development.',
  );
}

function isFilledIn(name, value = '') {
  if (/\b(example|placeholders?)\b/.test(value)) return false;
  // Else only Gradle would stumble over these, or the app at its start.
  if (/^(BUILD_NUMBER|MOENGAGE_DATA_CENTER)$/.test(name)) return /^\d+$/.test(value);
  if (/_URLS?$/.test(name)) return value.startsWith('https://');
  return value.trim() !== '';
}
