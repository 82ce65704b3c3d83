import { spawn } from 'node:child_process';
import { randomUUID } from 'node:crypto';
import { once } from 'node:events';
import { Socket } from 'node:net';
import path from 'node:path';
import { createInterface } from 'node:readline';
import { SESSION_HEADER } from '@services/core/steering';
import { type Steering, steer } from './steer';

/** The local services for one test file, with a session of its own. */
export type Running = Steering & {
  /** The name of the test's session, which its requests send in a header. */
  session: string;
  port: string;
  /** Returns a service's address by the label of its host. */
  at(host: string): string;
  /** Sends a request in the test's session, or in another one. */
  ask(address: string, options?: RequestInit, session?: string): Promise<Response>;
  close(): Promise<void>;
};

const root = path.join(__dirname, '..', '..');

/** Starts the services on a free port, as "npm start" does. They end with the test, even if it does not close them. */
export async function startServices(): Promise<Running> {
  const child = spawn(process.execPath, ['--require', 'tsx/cjs', 'services/main.ts'], {
    cwd: root,
    env: { ...process.env, CORLA_SERVICES_PORT: '0' },
    stdio: ['ignore', 'pipe', 'inherit', 'ipc'],
  });
  const { stdout } = child;
  if (!(stdout instanceof Socket)) throw new Error('The local services have no output.');
  const [line] = await Promise.race([
    once(createInterface(stdout), 'line'),
    once(child, 'exit').then(() => Promise.reject(new Error('The local services did not start.'))),
  ]);
  // Lets this process end while the services still run. They end with it.
  child.unref();
  child.channel?.unref();
  stdout.unref();
  const port = new URL(String(line).split(' ').at(-1) ?? '').port;
  const own = randomUUID();
  return {
    ...steer(`http://localhost:${port}`, own),
    session: own,
    port,
    at: (host) => `http://${host}.localhost:${port}`,
    ask: (address, options = {}, session = own) =>
      fetch(address, {
        redirect: 'manual',
        ...options,
        headers: { ...options.headers, [SESSION_HEADER]: session },
      }),
    close: async () => {
      child.kill();
      await once(child, 'exit');
    },
  };
}
