import { spawn, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';

/** What every command shares: it runs on a fresh clone, so it uses nothing but Node.js itself. */

export const root = path.join(import.meta.dirname ?? path.dirname(new URL(import.meta.url).pathname), '..');

export const environment = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

/** Installs the dependencies when they are missing or no longer those of the lock file. */
export function ensureDependencies() {
  const lock = readFileSync(path.join(root, 'package-lock.json'));
  const digest = createHash('sha256').update(lock).digest('hex');
  const mark = path.join(root, 'node_modules', '.corla-installed');
  if (existsSync(mark) && readFileSync(mark, 'utf8') === digest) return;
  console.log('Installing the dependencies …');
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: root,
    stdio: 'inherit',
  });
  if (status !== 0) process.exit(status ?? 1);
  writeFileSync(mark, digest);
}

const onPath = (command) => spawnSync('which', [command], { encoding: 'utf8' }).stdout.trim();

/** Without the windows around its pages, Chromium takes half the time. */
const SHELL = 'chromium-headless-shell';

/** The browser of the tests; installed where that can be done without asking. */
export function ensureChromium() {
  if (!onPath(SHELL) && process.getuid?.() === 0 && onPath('apt-get')) {
    console.log('Installing Chromium …');
    const quiet = { stdio: ['ignore', 'ignore', 'inherit'] };
    spawnSync('apt-get', ['update'], quiet);
    spawnSync('apt-get', ['install', '-y', '--no-install-recommends', SHELL, 'fonts-noto-cjk'], quiet);
  }
  const found = [SHELL, 'chromium', 'chromium-browser', 'google-chrome'].map(onPath).find(Boolean);
  if (found) return found;
  console.error('The browser tests need Chromium: install the package "chromium" so that it is on the PATH.');
  process.exit(1);
}

/** Runs a command to its end and gives its output; the output is also shown unless `quiet`. */
export function run(command, args, { env = {}, quiet = false } = {}) {
  return new Promise((resolve) => {
    const child = spawn(command, args, {
      cwd: root,
      env: { ...environment, ...env, PATH: `${root}/node_modules/.bin:${process.env.PATH}` },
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

/** Starts the local services and gives the function that stops them; they end with this process at the latest. */
export async function startServices(port, env = {}) {
  const services = spawn(process.execPath, ['--import', 'tsx', 'services/main.ts'], {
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
