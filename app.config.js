const { createAppConfig } = require('./config/build');
const { version } = require('./package.json');

const { android, extra } = createAppConfig();

/** @type {import('expo/config').ExpoConfig} */
module.exports = {
  name: 'Corla',
  slug: 'corla',
  version,
  scheme: 'corla',
  orientation: 'portrait',
  platforms: ['android', 'web'],
  userInterfaceStyle: 'light',
  android: { versionCode: 1, ...android },
  web: { bundler: 'metro', output: 'single' },
  plugins: ['@react-native-firebase/app', 'expo-secure-store', 'expo-localization'],
  extra,
  experiments: { reactCompiler: true },
};
