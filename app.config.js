// Adds to app.json what differs from one publisher to the next (see .env.example). What the JavaScript needs too is read
// from the same EXPO_PUBLIC_… variable. Expo's tools, Gradle and Xcode all read this file.
const { existsSync, readFileSync } = require('node:fs');
const path = require('node:path');
const { parseEnv } = require('node:util');

const readSettings = (name) => {
  const file = path.join(__dirname, name);
  return existsSync(file) ? parseEnv(readFileSync(file, 'utf8')) : {};
};

module.exports = ({ config }) => {
  // `expo export` asks for this once before it has read .env.local.
  const env = { ...(!process.env.EXPO_NO_DOTENV && readSettings('.env.local')), ...process.env };
  if (env.EXPO_PUBLIC_ENVIRONMENT !== 'development' && !env.STAND_INS_WILL_DO) refuseStandIns(env);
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

/** Without its keys, the app would still sell coins, but neither call nor chat. */
function refuseStandIns(env) {
  const missing = Object.keys(readSettings('.env.example')).filter((name) => !isFilledIn(name, env[name]));
  if (missing.length > 0) {
    throw new Error(
      `A production build needs these settings in .env.local, filled in as .env.example says: ${missing.join(', ')}. ` +
        'For a development build, set EXPO_PUBLIC_ENVIRONMENT=development.',
    );
  }
}

function isFilledIn(name, value = '') {
  if (/\b(example|placeholders?)\b/.test(value)) return false;
  // Else only Gradle would stumble over these, or the app at its start.
  if (/^(BUILD_NUMBER|MOENGAGE_DATA_CENTER)$/.test(name)) return /^\d+$/.test(value);
  if (/_URLS?$/.test(name)) return value.startsWith('https://');
  return value.trim() !== '';
}
