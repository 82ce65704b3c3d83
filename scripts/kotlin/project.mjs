import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { compile, output } from './compiler.mjs';

/*
 * Compiles the app's Kotlin without the Android SDK: its modules, the classes that `expo prebuild` has written, and the
 * lines that patches add to packages. The declarations of React Native and Expo come from the packages' own sources, so
 * that an update which renames something is noticed. Android and the marketing SDK are in `stubs/`, and what Gradle
 * generates in `gradle/`.
 */

const EXPO = 'node_modules/expo-modules-core/android/src/main/java/expo/modules/kotlin';
const REACT_NATIVE = 'node_modules/react-native/ReactAndroid/src/main/java';
const WEB_VIEW = 'node_modules/react-native-webview/android/src/main/java';
const REACT = `${REACT_NATIVE}/com/facebook/react`;

/** The files that declare the called classes and their superclasses. */
const SOURCES = [
  `${EXPO}/AppContext.kt`,
  `${EXPO}/Promise.kt`,
  `${EXPO}/exception/CodedException.kt`,
  `${EXPO}/exception/CommonExceptions.kt`,
  `${EXPO}/functions/AsyncFunctionBuilder.kt`,
  `${EXPO}/functions/AsyncFunctionComponent.kt`,
  `${EXPO}/functions/BaseAsyncFunctionComponent.kt`,
  `${EXPO}/modules/Module.kt`,
  `${EXPO}/modules/ModuleDefinitionBuilder.kt`,
  `${EXPO}/objects/ObjectDefinitionBuilder.kt`,
  'node_modules/expo-modules-core/android/src/withoutCompose',
  'node_modules/expo-splash-screen/android/src/main/java/expo/modules/splashscreen/SplashScreenManager.kt',
  'node_modules/expo/android/src/main/java/expo/modules/ApplicationLifecycleDispatcher.kt',
  'node_modules/expo/android/src/main/java/expo/modules/ExpoReactHostFactory.kt',
  'node_modules/expo/android/src/main/java/expo/modules/ReactActivityDelegateWrapper.kt',
  `${REACT}/ReactApplication.kt`,
  `${REACT}/ReactHost.kt`,
  `${REACT}/ReactPackage.kt`,
  `${REACT}/bridge/ActivityEventListener.kt`,
  `${REACT}/common/ReleaseLevel.kt`,
  `${REACT}/common/assets/ReactFontManager.kt`,
  `${REACT}/defaults/DefaultNewArchitectureEntryPoint.kt`,
  `${REACT}/defaults/DefaultReactActivityDelegate.kt`,
  `${REACT}/modules/core/DefaultHardwareBackBtnHandler.kt`,
  `${REACT}/modules/core/PermissionAwareActivity.kt`,
  `${REACT}/modules/core/PermissionListener.kt`,
  `${REACT}/modules/network/CustomClientBuilder.kt`,
  `${REACT}/modules/network/NetworkingModule.kt`,
  `${REACT}/views/modal/ReactModalHostView.kt`,
];

/** Returns the Kotlin lines that a patch adds to packages, in the compiler's format: "a/b.kt:12". */
function listAdded(patch) {
  const added = [];
  let [file, line] = ['', 0];
  for (const text of patch.split('\n')) {
    if (text.startsWith('+++ ')) file = text.slice('+++ b/'.length);
    else if (text.startsWith('@@')) line = Number(text.match(/\+(\d+)/)[1]);
    else if (!text.startsWith('-')) {
      if (text.startsWith('+') && file.endsWith('.kt')) added.push(`${file}:${line}`);
      line += 1;
    }
  }
  return added;
}

const APP_SOURCES = ['platform/native', 'android/app/src/main/java'];
const added = readdirSync('patches').flatMap((name) => listAdded(readFileSync(`patches/${name}`, 'utf8')));
const patched = new Set(added.map((location) => location.split(':')[0]));

/** Writes the class with the project's resources. The app's own classes only use its fonts. */
function writeResources() {
  const fonts = readdirSync('android/app/src/main/res/font').map((file) => path.parse(file).name);
  const values = fonts.map((name) => `const val ${name} = 0`).join('; ');
  const file = path.join(output, 'R.kt');
  mkdirSync(output, { recursive: true });
  writeFileSync(file, `package com.corla.app\nobject R { object font { ${values} } }\n`);
  return file;
}

const { output: compilerOutput } = await compile(
  ...['tests/kotlin/stubs', 'tests/kotlin/gradle', writeResources()],
  ...[`-Xjava-source-roots=${REACT_NATIVE},${WEB_VIEW}`, ...SOURCES, ...APP_SOURCES, ...patched],
);

const errors = compilerOutput.split('\n').filter((line) => line.includes(': error: '));
// The rest of the packages' files can't be compiled here, so their errors don't count. Without any, the compiler has
// not run.
if (errors.length === 0) throw new Error(compilerOutput);
const checkedLocations = [...APP_SOURCES, ...added.map((location) => `${location}:`)];
const reportedErrors = errors.filter((error) =>
  checkedLocations.some((location) => error.startsWith(location)),
);
console.log(reportedErrors.join('\n'));
process.exitCode = reportedErrors.length > 0 ? 1 : 0;
