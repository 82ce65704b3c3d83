import { spawn } from 'node:child_process';
import { existsSync } from 'node:fs';
import { createServer } from 'node:net';
import path from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { pathToFileURL } from 'node:url';
import { writeComponentEntry } from './componentEntry.mjs';
import { cacheFolder, ensureDependencies, root, startEnvironment } from './setup.mjs';

/*
 * `npm start` runs the local services and the app in development, until Ctrl-C. Only this machine can open the app,
 * since it contains the deployment's keys. With the name of a file, it shows that file's default export instead of the
 * app: `npm start -- framework/ui-kit/ToggleButton.preview.tsx`.
 */

const APP_PORT = Number(process.env.CORLA_APP_PORT ?? 8081);
const SERVICES_PORT = Number(process.env.CORLA_SERVICES_PORT ?? 4010);
const url = `http://localhost:${APP_PORT}`;

const [component] = process.argv.slice(2);
if (component && !existsSync(component)) {
  console.error(`There is no file "${component}".`);
  process.exit(1);
}

const isFree = (port) =>
  new Promise((resolve) => {
    const probe = createServer();
    probe.once('error', () => resolve(false));
    probe.listen(port, () => probe.close(() => resolve(true)));
  });

for (const [port, setting] of [
  [SERVICES_PORT, 'CORLA_SERVICES_PORT'],
  [APP_PORT, 'CORLA_APP_PORT'],
]) {
  if (await isFree(port)) continue;
  console.error(`Port ${port} is taken. Stop what uses it, or set ${setting} to another one.`);
  process.exit(1);
}

ensureDependencies();

const endWithParent = pathToFileURL(path.join(root, 'scripts/endWithParent.mjs')).href;

/** A folder that doesn't exist, since the services would otherwise serve an outdated app that tests have built. */
const MISSING_FOLDER = path.join(root, 'dist', 'none');

const componentEnvironment = component && {
  CORLA_LOOK: writeComponentEntry(component, path.join(cacheFolder(), `shown-${APP_PORT}.tsx`)),
};

/**
 * Starts a program with piped output. In a terminal, the bundler would show a QR code for phones, on which this app
 * can't run.
 */
function start(...args) {
  const child = spawn(process.execPath, args, {
    cwd: root,
    env: { ...startEnvironment, BROWSER: 'none', CORLA_APP_FOLDER: MISSING_FOLDER, ...componentEnvironment },
    stdio: ['ignore', 'pipe', 'inherit', 'ipc'],
  });
  child.stdout.pipe(process.stdout);
  return child;
}

const bundler = ['node_modules/expo/bin/cli', 'start', '--web', '--port', String(APP_PORT), '--localhost'];
const children = [
  // The services end with this process automatically. With `--import`, Node.js 20 would not read TypeScript.
  start('--require', 'tsx/cjs', 'services/main.ts'),
  start('--import', endWithParent, ...bundler),
];

let isStopping = false;
const stop = () => {
  if (isStopping) return;
  isStopping = true;
  for (const child of children) child.kill('SIGTERM');
};
process.on('SIGINT', stop);
process.on('SIGTERM', stop);
// npm ends immediately when it receives a signal, and doesn't pass that on.
const parent = process.ppid;
setInterval(() => process.ppid === parent || stop(), 500).unref();
// If one program ends, the other one is stopped too.
for (const child of children) {
  child.on('exit', (code) => {
    if (!isStopping) process.exitCode = code ?? 1;
    stop();
  });
}

/** Waits for the bundler, and returns the app's HTML. */
async function fetchHtml() {
  while (!isStopping) {
    try {
      return await (await fetch(url)).text();
    } catch {
      await wait(200);
    }
  }
  return '';
}

/**
 * Loads the scripts once, so that the first visitor does not have to wait for the first bundle. Returns whether they
 * could be built.
 */
async function loadScripts() {
  const html = await fetchHtml();
  const scripts = html.matchAll(/<script[^>]* src="([^"]+)"/g);
  const areBuilt = await Promise.all(
    Array.from(scripts, async ([, script]) => {
      const response = await fetch(new URL(script.replaceAll('&amp;', '&'), url));
      await response.text();
      return response.ok;
    }),
  );
  return areBuilt.length > 0 && areBuilt.every(Boolean);
}

const name = component ?? 'The app';
const isBuilt = await loadScripts();
if (!isStopping) {
  console.log(`\n${isBuilt ? name : `${name} has an error (see above). After the fix`}: ${url}\n`);
}
