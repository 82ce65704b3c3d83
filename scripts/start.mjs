import { spawn } from 'node:child_process';
import { createServer } from 'node:net';
import { ensureDependencies, environment, root } from './setup.mjs';

/**
 * `npm start`: the local services and the app in development, until Ctrl-C. The app has the deployment's keys in it, so it
 * is there for this machine only; `npm start -- --lan` lets the whole network open it.
 */

const APP_PORT = Number(process.env.CORLA_APP_PORT ?? 8081);
const SERVICES_PORT = Number(process.env.CORLA_SERVICES_PORT ?? 4010);
const REACH = process.argv.includes('--lan') ? '--lan' : '--localhost';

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

const start = (...args) =>
  spawn(process.execPath, args, { cwd: root, env: { ...environment, BROWSER: 'none' }, stdio: 'inherit' });

const children = [
  start('node_modules/tsx/dist/cli.mjs', 'services/main.ts'),
  start('node_modules/expo/bin/cli', 'start', '--web', '--port', String(APP_PORT), REACH),
];
console.log(`\nThe app: http://localhost:${APP_PORT}\n`);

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
