const { createAppConfig } = require('./config/build');
const families = require('./assets/fonts/families.json');
const { version } = require('./package.json');

const { android, extra } = createAppConfig();

/** Installed with the app. Each family has its own name, with a file for each weight. */
const fonts = families.map(({ family, face, weights }) => ({
  fontFamily: family,
  fontDefinitions: weights.map((weight) => ({ path: `./assets/fonts/${face}-${weight}.ttf`, weight })),
}));

/** @type {import('expo/config').ExpoConfig} */
module.exports = {
  name: 'Corla',
  slug: 'corla',
  version,
  scheme: 'corla',
  orientation: 'portrait',
  platforms: ['android', 'web'],
  userInterfaceStyle: 'light',
  primaryColor: '#141414',
  icon: './assets/images/appIcon.png',
  android: {
    // Requested by the project's template and by packages: for advertising, overlays over other apps, and shared files.
    blockedPermissions: [
      'com.google.android.gms.permission.AD_ID',
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.READ_EXTERNAL_STORAGE',
    ],
    adaptiveIcon: { foregroundImage: './assets/images/adaptiveIcon.png', backgroundColor: '#FFFFFF' },
    ...android,
  },
  web: { bundler: 'metro', output: 'single' },
  plugins: [
    './config/withDeviceSupport',
    './config/withAppIcons',
    './config/withBuildMemory',
    './config/withDeployment',
    './config/withMarketingMessages',
    './config/withMainActivityChanges',
    './config/withThemeColors',
    './config/withoutBackup',
    ['expo-camera', { recordAudioAndroid: false }],
    ['expo-notifications', { icon: './assets/images/notificationIcon.png', color: '#141414' }],
    // Listed after the notifications plugin, it yields to the color above; otherwise the build finds two, and fails.
    '@react-native-firebase/messaging',
    // The minimum for the geofencing package.
    ['expo-build-properties', { android: { minSdkVersion: 26 } }],
    'expo-localization',
    ['expo-font', { android: { fonts } }],
    [
      'expo-splash-screen',
      { image: './assets/images/splash.png', imageWidth: 200, backgroundColor: '#FFFFFF' },
    ],
  ],
  extra,
  // Modules in this folder have the names of their files.
  experiments: { inlineModules: { watchedDirectories: ['platform/native'] }, reactCompiler: true },
};
