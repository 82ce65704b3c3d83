/** @type {import('expo/config').ExpoConfig} */
module.exports = {
  name: 'Corla',
  slug: 'corla',
  version: '1.0.0',
  scheme: 'corla',
  orientation: 'portrait',
  platforms: ['android', 'web'],
  userInterfaceStyle: 'light',
  android: { package: 'com.corla.app', versionCode: 1 },
  web: { bundler: 'metro', output: 'single' },
  experiments: { reactCompiler: true },
};
