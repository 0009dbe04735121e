// Adds to app.json what differs from one publisher to the next (see .env.example). Without any setting, the native
// projects are made with stand-ins. What the JavaScript needs too is read from the same EXPO_PUBLIC_… variable.
module.exports = ({ config }) => {
  const { env } = process;
  const applicationId = env.EXPO_PUBLIC_ANDROID_APP_ID || 'com.example.mivo';
  const metaAppId = env.META_APP_ID || '1';

  return {
    ...config,
    android: {
      ...config.android,
      package: applicationId,
      googleServicesFile: env.GOOGLE_SERVICES_JSON || './placeholders/google-services.json',
    },
    ios: {
      ...config.ios,
      bundleIdentifier: env.IOS_BUNDLE_ID || applicationId,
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
        },
      ],
    ],
  };
};
