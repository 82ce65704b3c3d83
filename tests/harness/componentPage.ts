import { fork } from 'node:child_process';
import { once } from 'node:events';
import { type App, createApp } from './app';

const BUILD_MS = 120_000;

/**
 * For a file of tests that drives one component: builds what the given file exports, and opens it anew for each test
 * that asks.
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
