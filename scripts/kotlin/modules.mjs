import path from 'node:path';
import { run } from '../setup.mjs';
import { compile, libraries, output } from './compiler.mjs';

/** Tries the app's native modules: the tests in `modules/` put them on a small model of the phone. */

const tested = ['LauncherIcon', 'SentOnce'].map((name) => `platform/native/${name}.kt`);

let result = await compile('tests/kotlin/stubs', 'tests/kotlin/modules', ...tested);
if (result.code === 0) {
  result = await run('java', ['-cp', [output, ...libraries].join(path.delimiter), 'MainKt'], { quiet: true });
}
console.log(result.output);
process.exitCode = result.code;
