import path from 'node:path';
import { cacheFolder, run } from '../setup.mjs';

const library = (name) => `node_modules/kotlin-compiler/lib/${name}.jar`;

/** The folder of the compiled classes. */
export const output = path.join(cacheFolder(), 'kotlin');

export const libraries = ['kotlin-stdlib', 'kotlinx-coroutines-core-jvm', 'annotations-13.0'].map(library);

/** Compiles Kotlin files and folders. Returns the exit code, and the compiler's output. */
export const compile = (...sources) =>
  run(
    'java',
    [
      // The compiler runs only for seconds, so optimizing its own code would not pay off.
      ...['-XX:TieredStopAtLevel=1', '-XX:+UseSerialGC'],
      ...['-cp', library('kotlin-compiler'), 'org.jetbrains.kotlin.cli.jvm.K2JVMCompiler'],
      ...['-no-stdlib', '-no-reflect', '-nowarn', '-jvm-target', '17'],
      ...['-cp', libraries.join(path.delimiter), '-d', output, ...sources],
    ],
    { quiet: true },
  );
