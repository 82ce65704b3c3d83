const { writeDeployment } = require('./config/build');

// Tests sign in and buy: they must never use a real deployment whose settings are in the shell.
process.env.CORLA_DEPLOYMENT = 'local';

const aliases = {
  '^@deployment$': writeDeployment(),
  '^@/(.*)$': '<rootDir>/src/$1',
  // Tests use the browser version of every platform module, which records its calls.
  '^@platform/([^.]*)$': ['<rootDir>/platform/$1.ts', '<rootDir>/platform/$1.tsx'],
  '^@framework/(.*)$': '<rootDir>/framework/$1',
  '^@config/(.*)$': '<rootDir>/config/$1',
  '^@assets/(.*)$': '<rootDir>/assets/$1',
  '^@services/(.*)$': '<rootDir>/services/$1',
  '^@tests/(.*)$': '<rootDir>/tests/$1',
  '^@offered/(.*)$': '<rootDir>/offered/$1',
};
const ignored = ['/node_modules/', '<rootDir>/dist/', '<rootDir>/android/', '<rootDir>/.cache/'];

/** Compiles modules like those of the shipped app. */
const transform = {
  '\\.[jt]sx?$': [
    '<rootDir>/tests/setup/translate.cjs',
    {
      caller: {
        name: 'metro',
        bundler: 'metro',
        engine: 'hermes',
        platform: 'android',
        supportsReactCompiler: true,
      },
    },
  ],
};

/** Plain logic without components and React Native, so it starts at once. */
const logic = {
  displayName: 'logic',
  testEnvironment: 'node',
  testMatch: ['**/*.test.ts'],
  globalSetup: '<rootDir>/tests/setup/services.ts',
  moduleNameMapper: { '\\.(png|jpg|webp|ttf)$': '<rootDir>/tests/setup/picture.ts', ...aliases },
  setupFilesAfterEnv: ['<rootDir>/tests/setup/page.ts'],
  transformIgnorePatterns: ['/node_modules/(?!(@noble)/)'],
};

const preset = require('jest-expo/android/jest-preset');

const components = {
  displayName: 'components',
  preset: 'jest-expo/android',
  testEnvironment: '<rootDir>/tests/setup/AppEnvironment.cjs',
  testMatch: ['**/*.test.tsx'],
  globalSetup: '<rootDir>/tests/setup/services.ts',
  transformIgnorePatterns: preset.transformIgnorePatterns.map((pattern) =>
    pattern.replace('/node_modules/(?!', '/node_modules/(?!@noble/|'),
  ),
  moduleNameMapper: {
    ...aliases,
    // The Android preset would use its untranspiled modules.
    '^react-redux$': '<rootDir>/node_modules/react-redux/dist/cjs/index.js',
    // And for the HTTP client the version that has no network here.
    '^axios$': '<rootDir>/node_modules/axios/dist/node/axios.cjs',
    // There is no separate thread for animations here.
    '^react-native-worklets$': '<rootDir>/node_modules/react-native-worklets/src/mock.ts',
  },
  setupFilesAfterEnv: ['<rootDir>/tests/setup/page.ts', '<rootDir>/tests/setup/timeouts.ts'],
};

/** The platform's Android modules and the packages below them, on a fake native side. */
const android = {
  displayName: 'android',
  preset: '@react-native/jest-preset',
  testEnvironment: '<rootDir>/tests/setup/AppEnvironment.cjs',
  testMatch: ['**/*.test.android.ts?(x)'],
  globalSetup: '<rootDir>/tests/setup/services.ts',
  haste: preset.haste,
  moduleFileExtensions: preset.moduleFileExtensions,
  transform: { ...preset.transform, ...transform },
  transformIgnorePatterns: [
    '/node_modules/(?![^/]*(react-native|navigation|expo|datadog|noble|sentry|shopify|yoga))',
  ],
  moduleNameMapper: {
    // Only the bundler can list the files of a folder.
    '^@platform/media/images$': '<rootDir>/platform/media/images.ts',
    ...components.moduleNameMapper,
    // Metro and Node.js resolve these packages to different files.
    '^(react-native-pdf-renderer|react-native-screens|react-native-svg|react-native-safe-area-context|@shopify/checkout-sheet-kit)$':
      '<rootDir>/node_modules/$1/src',
    '^@react-native-picker/picker$': '<rootDir>/node_modules/@react-native-picker/picker/js',
    '^(@react-native-firebase/app/dist/module/internal/nativeModule)$':
      '<rootDir>/node_modules/$1.android.js',
    '^@platform/([^.]*)$': ['android.ts', 'android.tsx', 'ts', 'tsx'].map(
      (ending) => `<rootDir>/platform/$1.${ending}`,
    ),
  },
  setupFilesAfterEnv: ['<rootDir>/tests/phone/install.ts', '<rootDir>/tests/setup/timeouts.ts'],
};

/** The built app in Chromium with the local services. */
const browser = {
  displayName: 'browser',
  testEnvironment: '<rootDir>/tests/setup/BrowserEnvironment.ts',
  testMatch: ['**/*.spec.ts'],
  globalSetup: '<rootDir>/scripts/prepareBrowserTests.mjs',
  moduleNameMapper: aliases,
  setupFilesAfterEnv: ['<rootDir>/tests/setup/browser.ts'],
};

module.exports = {
  // The first component test on a cold cache compiles all of React Native, and other work may use most of the
  // processor.
  testTimeout: 60_000,
  testSequencer: '<rootDir>/tests/setup/Order.cjs',
  projects: [logic, components, android, browser].map((project) => ({
    rootDir: __dirname,
    testPathIgnorePatterns: ignored,
    modulePathIgnorePatterns: ['<rootDir>/dist', '<rootDir>/.cache', '<rootDir>/android'],
    transform,
    ...project,
  })),
};
