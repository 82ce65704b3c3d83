import { spawn } from 'node:child_process';
import { createServer } from 'node:net';
import path from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { pathToFileURL } from 'node:url';
import { ensureDependencies, root, shownEnvironment } from './setup.mjs';

/**
 * `npm start`: the local services and the app in development, until Ctrl-C. The app has the deployment's keys in it, so it
 * is there for this machine only.
 */

const APP_PORT = Number(process.env.CORLA_APP_PORT ?? 8081);
const SERVICES_PORT = Number(process.env.CORLA_SERVICES_PORT ?? 4010);
const address = `http://localhost:${APP_PORT}`;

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

/** A built app, which tests leave behind, would be an old one. */
const NO_APP = path.join(root, 'dist', 'none');

/** Both write to a pipe: to a terminal, the bundler would show a code for phones on which this app can't run. */
function start(...args) {
  const child = spawn(process.execPath, ['--import', endWithParent, ...args], {
    cwd: root,
    env: { ...shownEnvironment, BROWSER: 'none', CORLA_APP_FOLDER: NO_APP },
    stdio: ['ignore', 'pipe', 'inherit', 'ipc'],
  });
  child.stdout.pipe(process.stdout);
  return child;
}

const children = [
  start('--import', 'tsx', 'services/main.ts'),
  start('node_modules/expo/bin/cli', 'start', '--web', '--port', String(APP_PORT), '--localhost'),
];

let isStopping = false;
const stop = () => {
  if (isStopping) return;
  isStopping = true;
  for (const child of children) child.kill('SIGTERM');
};
process.on('SIGINT', stop);
process.on('SIGTERM', stop);
// One without the other is no app.
for (const child of children) {
  child.on('exit', (code) => {
    if (!isStopping) process.exitCode = code ?? 1;
    stop();
  });
}

/** Gives the page as soon as the bundler answers. */
async function openPage() {
  while (!isStopping) {
    try {
      return await (await fetch(address)).text();
    } catch {
      await wait(200);
    }
  }
  return '';
}

/** The first bundle takes a while: whoever opens the app then need not look at an empty page. */
async function loadScripts() {
  const page = await openPage();
  const scripts = page.matchAll(/<script[^>]* src="([^"]+)"/g);
  await Promise.all(
    Array.from(scripts, async ([, script]) =>
      (await fetch(new URL(script.replaceAll('&amp;', '&'), address))).text(),
    ),
  );
}

await loadScripts();
if (!isStopping) console.log(`\nThe app: ${address}\n`);
