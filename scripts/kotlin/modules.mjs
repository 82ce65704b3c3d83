import path from 'node:path';
import { run } from '../setup.mjs';
import { compile, libraries, output } from './compiler.mjs';

/*
 * Tests the app's native modules, and the activity that `expo prebuild` has written. The tests in `modules/` run them
 * on a small model of the phone.
 */

const testedSources = [
  'android/app/src/main/java/com/corla/app/MainActivity.kt',
  'platform/native/ContentFonts.kt',
  'platform/native/KeyboardEdge.kt',
  'platform/native/LauncherIcon.kt',
  'platform/native/OutsideLink.kt',
  'platform/native/SecretsFile.kt',
  'platform/native/SentOnce.kt',
  'platform/native/WebPageData.kt',
];

let result = await compile(
  ...['tests/kotlin/stubs', 'tests/kotlin/modules', 'tests/kotlin/gradle/com.corla.app.kt'],
  ...testedSources,
);
if (result.code === 0) {
  result = await run('java', ['-cp', [output, ...libraries].join(path.delimiter), 'MainKt'], { quiet: true });
}
console.log(result.output);
process.exitCode = result.code;
