import { once } from 'node:events';
import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { createAppService } from './app';
import { createServicesServer } from './core/server';

/** Requests a path twice from a server of the folder, and returns both responses as texts with their status. */
async function request(folder: string, url: string): Promise<string[]> {
  const server = createServicesServer([], createAppService(folder)).listen(0);
  await once(server, 'listening');
  const address = server.address();
  const port = typeof address === 'object' ? address?.port : undefined;
  const send = async () => {
    const response = await fetch(`http://localhost:${port}${url}`);
    return `${response.status} ${await response.text()}`;
  };
  const responses = [await send(), await send()];
  server.close();
  return responses;
}

test('the services respond with 404 for an app that is not built yet, and keep running', async () => {
  expect(await request('/nowhere', '/discover')).toEqual(['404 ', '404 ']);
});

test('only files of the app are served', async () => {
  const parentFolder = mkdtempSync(path.join(tmpdir(), 'served-'));
  const folder = path.join(parentFolder, 'web');
  mkdirSync(folder);
  writeFileSync(path.join(parentFolder, 'secret.html'), 'secret');
  writeFileSync(path.join(folder, 'index.html'), 'the app');
  expect(await request(folder, '/..%2fsecret.html')).toEqual(['200 the app', '200 the app']);
});
