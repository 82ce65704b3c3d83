import { fork } from 'node:child_process';
import { once } from 'node:events';
import { type App, createApp } from './app';

const BUILD_MS = 120_000;

/**
 * Builds a page with the component that a file exports, for all tests of a test file. The returned function opens the
 * page again.
 */
export function componentPage(file: string): () => Promise<App['page']> {
  let address = '';
  let stop = async (): Promise<unknown> => undefined;

  beforeAll(async () => {
    const server = fork('scripts/serveComponent.mjs', [file]);
    const end = once(server, 'exit');
    stop = () => {
      server.disconnect();
      return end;
    };
    [address] = await Promise.race([once(server, 'message'), end]);
    if (typeof address !== 'string') throw new Error(`${file} could not be built`);
  }, BUILD_MS);
  afterAll(() => stop());

  return async () => {
    const { page } = await createApp();
    await page.goto(address);
    return page;
  };
}
