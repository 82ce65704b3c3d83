import { fork } from 'node:child_process';
import { once } from 'node:events';

/**
 * Starts the server that builds the components of the browser tests, once for all test files. It ends with the test
 * run.
 */
export default async function startComponents(): Promise<void> {
  // In its own process group, so that a running build ends with the server.
  const server = fork('scripts/serveComponents.mjs', { detached: true });
  [process.env.CORLA_COMPONENTS] = await Promise.race([
    once(server, 'message'),
    once(server, 'exit').then(() => Promise.reject(new Error('The server of components did not start.'))),
  ]);
  // Lets this process exit while the server still runs.
  server.unref();
  server.channel?.unref();
}
