import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { fetchText } from './fetchText';

const server = createServer(({ url }, response) => {
  response.setHeader('Access-Control-Allow-Origin', '*');
  response.writeHead(url === '/fonts' ? 200 : 500).end('A whole text');
});
afterAll(() => {
  server.closeAllConnections();
  server.close();
});

// Of a response that breaks off, a phone's `fetch` gives the part that came.
jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('A whole'));

test('a phone takes only whole responses', async () => {
  await once(server.listen(0), 'listening');
  const { port } = server.address() as AddressInfo;
  const ask = (path: string) => fetchText(`http://localhost:${port}/${path}`, { credentials: 'omit' });
  expect(await ask('fonts')).toBe('A whole text');
  await expect(ask('list')).rejects.toThrow('answered 500');

  jest.spyOn(XMLHttpRequest.prototype, 'send').mockImplementation(function (this: XMLHttpRequest) {
    // The phone's own time limit is no `error`.
    this.ontimeout?.(new Event('timeout') as ProgressEvent);
    this.onloadend?.(new Event('loadend') as ProgressEvent);
  });
  await expect(ask('fonts')).rejects.toThrow('could not be fetched');
});
