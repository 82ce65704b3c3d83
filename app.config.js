const { createAppConfig } = require('./config/build');
const families = require('./assets/fonts/families.json');
const { version } = require('./package.json');

const { android, extra } = createAppConfig();

/** Installed with the app, each family under its own name with a file for each weight. */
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
  icon: './assets/images/appIcon.png',
  android: {
    versionCode: 1,
    adaptiveIcon: { foregroundImage: './assets/images/adaptiveIcon.png', backgroundColor: '#FFFFFF' },
    ...android,
  },
  web: { bundler: 'metro', output: 'single' },
  plugins: [
    '@react-native-firebase/app',
    'expo-secure-store',
    'expo-localization',
    ['expo-font', { android: { fonts } }],
    [
      'expo-splash-screen',
      { image: './assets/images/splash.png', imageWidth: 200, backgroundColor: '#FFFFFF' },
    ],
  ],
  extra,
  experiments: { reactCompiler: true },
};
