import { spawn } from 'node:child_process';
import { randomUUID } from 'node:crypto';
import { once } from 'node:events';
import { Socket } from 'node:net';
import path from 'node:path';
import { createInterface } from 'node:readline';
import { SESSION_HEADER } from '@services/core/steering';
import { type Steering, steer } from './steer';

/** The local services for one test file, steered in a session of its own. */
export type Running = Steering & {
  /** Names this test's session in the header of its requests. */
  session: string;
  port: string;
  /** The address of a service by its host label. */
  at(host: string): string;
  /** Asks as this test, or as somebody else by another session's name. */
  ask(address: string, options?: RequestInit, session?: string): Promise<Response>;
  close(): Promise<void>;
};

const root = path.join(__dirname, '..', '..');

/** Starts them as "npm start" does, on a free port; a test that fails to close them takes them down with itself. */
export async function startServices(): Promise<Running> {
  const child = spawn(process.execPath, ['--import', 'tsx', 'services/main.ts'], {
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
  // They end with this process, and keep it from ending no longer than it has tests.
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
