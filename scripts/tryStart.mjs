import { spawn } from 'node:child_process';
import path from 'node:path';
import { createInterface } from 'node:readline';
import { root } from './setup.mjs';

/** Runs `npm start` until it says whether the app can be opened, and fails if it can't. */

// The services of the tests have the port itself.
const port = Number(process.env.CORLA_SERVICES_PORT);
const ports = { CORLA_SERVICES_PORT: String(port + 10_000), CORLA_APP_PORT: String(port + 20_000) };
const start = spawn(process.execPath, [path.join(root, 'scripts/start.mjs')], {
  env: { ...process.env, ...ports },
  stdio: ['ignore', 'pipe', 'inherit'],
});
process.exitCode = 1;
createInterface(start.stdout).on('line', (line) => {
  console.log(line);
  if (!line.startsWith('The app')) return;
  if (line.startsWith('The app: ')) process.exitCode = 0;
  start.kill();
});
