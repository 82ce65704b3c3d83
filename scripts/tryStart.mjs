import { spawn } from 'node:child_process';
import path from 'node:path';
import { createInterface } from 'node:readline';
import { root } from './setup.mjs';

// The tests' services already use this port.
const port = Number(process.env.CORLA_SERVICES_PORT);
const ports = { CORLA_SERVICES_PORT: String(port + 10_000), CORLA_APP_PORT: String(port + 20_000) };

/** Runs `npm start` until it prints whether its page can be opened. */
const tryStart = (name, ...args) =>
  new Promise((resolve) => {
    const start = spawn(process.execPath, [path.join(root, 'scripts/start.mjs'), ...args], {
      env: { ...process.env, ...ports },
      stdio: ['ignore', 'pipe', 'inherit'],
    });
    let isOpen = false;
    createInterface(start.stdout).on('line', (line) => {
      console.log(line);
      if (!line.startsWith(name)) return;
      isOpen = line.startsWith(`${name}: `);
      start.kill();
    });
    start.on('exit', () => resolve(isOpen));
  });

const PREVIEW = 'framework/ui-kit/ToggleButton.preview.tsx';
process.exitCode = (await tryStart('The app')) && (await tryStart(PREVIEW, PREVIEW)) ? 0 : 1;
