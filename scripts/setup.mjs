import { spawn, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { accessSync, constants, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { availableParallelism, totalmem } from 'node:os';
import path from 'node:path';

/* The functions that all commands share. They also run on a fresh clone, so they use only Node.js itself. */

export const root = path.join(import.meta.dirname ?? path.dirname(new URL(import.meta.url).pathname), '..');

const expoSettings = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

/** The environment of `npm start`, which uses the deployment from the shell. */
export const startEnvironment = { ...process.env, ...expoSettings };

/**
 * The environment of all tests and tools. They always use the local deployment, since random shoppers would place real
 * orders.
 */
export const environment = { ...startEnvironment, CORLA_DEPLOYMENT: 'local' };

/**
 * The URL of the built app on which `npm test` tests the other commands. They do not build it again, and measure as
 * little as possible.
 */
export const SMOKE_TEST_URL = process.env.CORLA_SMOKE_TEST_URL;

/** The lowest version of each Node.js line that the bundler supports, as in `engines` of package.json. */
const NODE_VERSIONS = { 20: 19, 22: 13, 24: 3 };

function requireNode() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major > 24 || minor >= NODE_VERSIONS[major]) return;
  console.error(`Node.js 20.19, 22.13, 24.3 or a later version is needed; this is ${process.versions.node}.`);
  process.exit(1);
}

const INSTALLED_FILE = path.join(root, 'node_modules', '.corla-installed');

/** Returns a hash of everything that an installation depends on: the packages, their patches, and the Node.js line. */
function hashInstallation() {
  const patches = readdirSync(path.join(root, 'patches'))
    .filter((name) => name.endsWith('.patch'))
    .map((name) => path.join('patches', name));
  const hash = createHash('sha256').update(process.versions.node.split('.')[0]);
  for (const file of ['package-lock.json', ...patches]) hash.update(readFileSync(path.join(root, file)));
  return hash.digest('hex');
}

/** Records that the packages have been installed. */
export const markInstalled = () => writeFileSync(INSTALLED_FILE, hashInstallation());

function isInstalled() {
  try {
    return readFileSync(INSTALLED_FILE, 'utf8') === hashInstallation();
  } catch {
    return false;
  }
}

/** Contains the id of the installing process. Two simultaneous installations would delete each other's packages. */
const LOCK_FILE = path.join(root, '.cache', 'installing');

function isInstalling() {
  try {
    process.kill(Number(readFileSync(LOCK_FILE, 'utf8')), 0);
    return true;
  } catch {
    return false;
  }
}

/** Installs the packages if they are missing or do not match the lock file. */
export function ensureDependencies() {
  requireNode();
  while (!isInstalled() && isInstalling()) Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, 500);
  if (isInstalled()) return;
  mkdirSync(path.dirname(LOCK_FILE), { recursive: true });
  writeFileSync(LOCK_FILE, String(process.pid));
  console.log('Installing the dependencies …');
  const quick = ['--prefer-offline', '--no-audit', '--no-fund'];
  const { status } = spawnSync('npm', ['ci', ...quick, '--loglevel=error'], {
    cwd: root,
    stdio: 'inherit',
  });
  rmSync(LOCK_FILE);
  if (status !== 0) process.exit(status ?? 1);
}

function isProgram(file) {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

const findOnPath = (command) =>
  (process.env.PATH ?? '')
    .split(path.delimiter)
    .map((folder) => path.join(folder, command))
    .find(isProgram);

/** Installs system packages, if this process runs as root. */
function installPackages(title, ...names) {
  if (process.getuid?.() !== 0 || !findOnPath('apt-get')) return;
  console.log(`Installing ${title} …`);
  const quiet = { stdio: ['ignore', 'ignore', 'inherit'] };
  spawnSync('apt-get', ['update'], quiet);
  spawnSync('apt-get', ['install', '-y', '--no-install-recommends', ...names], quiet);
}

/** A headless Chromium, which takes half the time. */
const HEADLESS_CHROMIUM = 'chromium-headless-shell';

/** Finds the browser for the tests. It is installed if this process runs as root. */
export function ensureChromium() {
  const selected = process.env.CORLA_CHROMIUM;
  if (selected && isProgram(selected)) return selected;
  if (!findOnPath(HEADLESS_CHROMIUM)) installPackages('Chromium', HEADLESS_CHROMIUM, 'fonts-noto-cjk');
  const browser = [HEADLESS_CHROMIUM, 'chromium', 'chromium-browser', 'google-chrome']
    .map(findOnPath)
    .find(Boolean);
  if (browser) return browser;
  console.error(
    selected
      ? `There is no program at CORLA_CHROMIUM (${selected}).`
      : 'A browser is missing: install the package "chromium", or name the program of another Chromium in CORLA_CHROMIUM.',
  );
  process.exit(1);
}

function hasJava() {
  const { stderr } = spawnSync('java', ['-version'], { encoding: 'utf8' });
  return Number(/version "(\d+)/.exec(stderr)?.[1]) >= 17;
}

/** Returns whether there is a Java for the Kotlin compiler. It is installed if this process runs as root. */
export function ensureJava() {
  if (!hasJava()) installPackages('Java', 'openjdk-17-jre-headless');
  return hasJava();
}

/** Puts the programs of the installed packages first in the path. */
export const withPackageCommands = (env) => ({
  ...env,
  PATH: `${path.join(root, 'node_modules', '.bin')}${path.delimiter}${process.env.PATH}`,
});

const GIGABYTE = 1024 ** 3;
const memory = Math.min(totalmem(), process.constrainedMemory?.() || totalmem());

/** How many heavy processes this machine can run in parallel: one for each core, if it has enough memory for them. */
export const MAX_WORKERS = Math.max(
  2,
  Math.min(availableParallelism(), Math.floor(memory / (1.75 * GIGABYTE))),
);

/** Runs the tasks in parallel, or one after the other on a small machine. */
export async function runAll(tasks) {
  if (MAX_WORKERS > 4) return Promise.all(tasks.map((task) => task()));
  for (const task of tasks) await task();
}

/** Runs a command to its end and returns its output, which is also printed unless `quiet` is set. */
export function run(command, args, { env = {}, quiet = false } = {}) {
  return new Promise((resolve) => {
    const child = spawn(command, args, {
      cwd: root,
      env: withPackageCommands({ ...environment, ...env }),
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    let output = '';
    for (const stream of [child.stdout, child.stderr]) {
      stream.on('data', (chunk) => {
        output += chunk;
        if (!quiet) process.stdout.write(chunk);
      });
    }
    child.on('close', (code) => resolve({ code: code ?? 1, output }));
  });
}

/** Starts the local services, and returns the function that stops them. They also end with this process. */
export async function startServices(port, env = {}) {
  const services = spawn(process.execPath, ['--require', 'tsx/cjs', 'services/main.ts'], {
    cwd: root,
    env: { ...environment, ...env, CORLA_SERVICES_PORT: port },
    stdio: ['ignore', 'pipe', 'inherit', 'ipc'],
  });
  await new Promise((resolve) => {
    services.stdout.once('data', resolve);
    services.once('exit', () => process.exit(1));
  });
  return () => {
    services.removeAllListeners('exit');
    services.kill();
  };
}

export const cacheFolder = () => {
  const folder = path.join(root, '.cache');
  mkdirSync(folder, { recursive: true });
  return folder;
};
