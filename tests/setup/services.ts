import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { Socket } from 'node:net';
import path from 'node:path';
import { createInterface } from 'node:readline';

let services: ChildProcess | undefined;

/** Starts the local services on a free port, once for all test files. They end with the test run. */
export default async function startServices(): Promise<void> {
  // Started again for each run in watch mode.
  services?.kill();
  services = spawn(process.execPath, ['--require', 'tsx/cjs', 'services/main.ts'], {
    cwd: path.join(__dirname, '..', '..'),
    env: { ...process.env, CORLA_SERVICES_PORT: '0' },
    stdio: ['ignore', 'pipe', 'inherit', 'ipc'],
  });
  const { stdout } = services;
  if (!(stdout instanceof Socket)) throw new Error('The local services have no output.');
  const [line] = await Promise.race([
    once(createInterface(stdout), 'line'),
    once(services, 'exit').then(() => Promise.reject(new Error('The local services did not start.'))),
  ]);
  services.once('exit', (_code, signal) => {
    if (signal !== 'SIGTERM')
      console.error('The local services have ended. Tests that need them fail from here on.');
  });
  // Lets this process exit while the services still run.
  services.unref();
  services.channel?.unref();
  stdout.unref();
  process.env.CORLA_UNIT_SERVICES = new URL(String(line).split(' ').at(-1) ?? '').port;
}
