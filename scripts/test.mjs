import { readFileSync, rmSync } from 'node:fs';
import path from 'node:path';
import {
  cacheFolder,
  ensureChromium,
  ensureDependencies,
  ensureJava,
  MAX_WORKERS,
  root,
  run,
  runAll,
  startServices,
} from './setup.mjs';

/*
 * `npm test` runs all checks that must pass before a change is merged. `npm test -- browser` runs one suite, and `npm
 * test -- browser search` only its files with "search" in their path.
 */

ensureDependencies();

const TEST_PORT = process.env.CORLA_SERVICES_PORT ?? '4110';
const env = {
  CORLA_SERVICES_PORT: TEST_PORT,
  CORLA_SMOKE_TEST_URL: `http://localhost:${TEST_PORT}`,
  CI: '1',
};
let passed = 0;
let failed = 0;

async function check(name, command, ...args) {
  const started = Date.now();
  const { code, output } = await run(command, args, { env, quiet: true });
  const seconds = ((Date.now() - started) / 1000).toFixed(1);
  console.log(`${code === 0 ? 'ok    ' : 'FAILED'} ${name} (${seconds} s)`);
  if (code !== 0) console.log(output);
  if (code === 0) passed += 1;
  else failed += 1;
  return code === 0;
}

const checkAll = (checks) => runAll(checks.map((args) => () => check(...args)));

let app;
/**
 * Builds the app and starts it with its services, once for all suites that need it. Returns the function that stops it.
 */
function startApp() {
  const start = async () => {
    const isBuilt = await check('web bundle', 'expo', 'export', '-p', 'web', '--output-dir', 'dist/web');
    return isBuilt ? startServices(TEST_PORT) : undefined;
  };
  app ??= start();
  return app;
}

/** V8 flags that reduce the tests' CPU time by a fifth. */
const V8_FLAGS = ['--single-threaded-gc', '--max-semi-space-size=64', '--no-flush-bytecode'];
/** The projects of the unit and component tests. */
const UNIT_PROJECTS = ['logic', 'components', 'android'];
const JEST = path.join(root, 'node_modules', '.bin', 'jest');

/** Runs test files, and returns their report, unless they could not start. */
async function jest(name, workers, projects, ...selected) {
  // Runs on other ports may write theirs at the same time.
  const report = path.join(cacheFolder(), `jest-${TEST_PORT}-${projects.join('-')}.json`);
  rmSync(report, { force: true });
  console.log(`\n${name}`);
  const options = ['--json', `--outputFile=${report}`, '--selectProjects', ...projects];
  options.push(`--maxWorkers=${workers}`);
  // A complete run hides the tests' logs, and replaces a worker that uses too much memory.
  if (files.length === 0) options.push('--silent', '--workerIdleMemoryLimit=1.5GB');
  await run('node', [...V8_FLAGS, JEST, ...options, ...selected], {
    env: { ...env, NODE_OPTIONS: `--require ${path.join(root, 'tests/setup/endAtOnce.cjs')}` },
  });
  try {
    return JSON.parse(readFileSync(report, 'utf8'));
  } catch {
    return undefined;
  }
}

const getFileFilter = () => (files.length ? ['--testPathPattern', ...files] : []);

/** Returns the results of single tests, with their files. */
const readTests = (report) =>
  (report?.testResults ?? []).flatMap(({ assertionResults, name }) =>
    assertionResults.map((test) => ({ ...test, file: name })),
  );

const failures = [];
/** Counts a report's tests. A file whose tests could not start counts as one failure. */
function countTests(report) {
  passed += report?.numPassedTests ?? 0;
  failed += report ? report.numFailedTests + report.numRuntimeErrorTestSuites : 1;
  failures.push(...readTests(report).filter(({ status }) => status === 'failed'));
}

/** With more failures than this, something is broken. */
const MAX_FLAKY = 10;

const escapePattern = (text) => text.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&');

/**
 * Reruns the failed tests alone, and returns those that pass now. They are flaky: they are listed at the end of the
 * output, to be fixed without blocking anybody.
 */
async function rerunFailures() {
  if (failures.length === 0 || failures.length > MAX_FLAKY) return [];
  const names = failures.map(({ fullName }) => escapePattern(fullName)).join('|');
  const only = ['-t', `^(${names})$`, '--runTestsByPath', ...new Set(failures.map(({ file }) => file))];
  const results = readTests(await jest('Failed tests, alone', 1, [...UNIT_PROJECTS, 'browser'], ...only));
  const flakyTests = failures.filter(({ fullName }) =>
    results.some((result) => result.fullName === fullName && result.status === 'passed'),
  );
  passed += flakyTests.length;
  failed -= flakyTests.length;
  return flakyTests;
}

/** Generates the Android project over the existing one, and fails if that changes anything. */
const REGENERATE = `
  rm -rf .cache/android && cp -r android .cache/android &&
  expo prebuild -p android --no-install && diff -r .cache/android android`;

const suites = {
  async check() {
    await checkAll([
      ['types, browser', 'tsc', '--noEmit'],
      ['types, Android', 'tsc', '--noEmit', '-p', 'tsconfig.android.json'],
      ['types, Android tests', 'tsc', '--noEmit', '-p', 'tests/phone'],
      ['lint and format', 'biome', 'check', '--error-on-warnings'],
      ['types of responses', 'tsx', 'scripts/graphqlTypes/run.ts', '--check'],
      ['list of pipes', 'tsx', 'scripts/pipeList.ts', '--check'],
    ]);
  },
  async unit() {
    countTests(await jest('Unit and component tests', MAX_WORKERS - 1, UNIT_PROJECTS, ...getFileFilter()));
  },
  async android() {
    const bundling = 'expo export -p android --output-dir dist/android --no-bytecode --no-minify';
    await check('Android bundle', ...bundling.split(' '));
    await check('Android project', 'expo', 'prebuild', '-p', 'android', '--no-install', '--clean');
    await check('Android project, regenerated', 'sh', '-c', REGENERATE);
    if (ensureJava()) {
      await checkAll([
        ['Kotlin', 'node', 'scripts/kotlin/project.mjs'],
        ['native modules', 'node', 'scripts/kotlin/modules.mjs'],
      ]);
    } else {
      console.log('The Kotlin was not compiled, since Java 17 is missing.');
    }
  },
  async browser() {
    if (!(await startApp())) return;
    // A browser uses more than one core. With more workers, each test would be slower.
    countTests(await jest('Browser tests', Math.floor(MAX_WORKERS * 0.75), ['browser'], ...getFileFilter()));
  },
  /** Tests the other commands of the README, each in its shortest form. */
  async commands() {
    if (!(await startApp())) return;
    console.log('\nCommands');
    const image = path.join(cacheFolder(), 'look.png');
    await checkAll([
      ['npm start', 'node', 'scripts/tryStart.mjs'],
      ['npm run bench', 'npm', 'run', 'bench'],
      ['npm run shoppers', 'npm', 'run', 'shoppers'],
      ['npm run look', 'npm', 'run', 'look', '--', '/shop > New for Men', image],
    ]);
  },
};

const isSuite = (arg) => Object.hasOwn(suites, arg);
const args = process.argv.slice(2);
const requestedSuites = args.filter(isSuite);
const files = args.filter((arg) => !isSuite(arg));

const selectedSuites = requestedSuites.length > 0 ? requestedSuites : Object.keys(suites);
// Checked first, so that a missing browser is reported before the other tests run.
if (selectedSuites.includes('browser') || selectedSuites.includes('commands')) ensureChromium();
const runSequentially = async (...names) => {
  for (const name of names) if (selectedSuites.includes(name)) await suites[name]();
};
// Checks and builds run beside the tests, which often wait for a response.
await runAll([
  () => runSequentially('unit', 'browser'),
  () => runSequentially('check', 'android', 'commands'),
]);
const flakyTests = await rerunFailures();
(await app)?.();

for (const { failureMessages, fullName } of flakyTests) {
  console.log(`\nFlaky, passed only when rerun alone: ${fullName}\n${failureMessages.join('\n')}`);
}
console.log(`\n${passed} passed, ${failed} failed`);
process.exitCode = failed > 0 ? 1 : 0;
