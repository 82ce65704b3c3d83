import { fork } from 'node:child_process';
import { once } from 'node:events';

/** Builds the component that a file exports, for the browser, and gives the address at which it can be opened. */
export async function serveComponent(
  file: string,
): Promise<{ address: string; stop: () => Promise<unknown> }> {
  const server = fork('scripts/serveComponent.mjs', [file]);
  const end = once(server, 'exit');
  const [address] = await Promise.race([once(server, 'message'), end]);
  if (typeof address !== 'string') throw new Error(`${file} could not be built`);
  return {
    address,
    stop: () => {
      server.disconnect();
      return end;
    },
  };
}
