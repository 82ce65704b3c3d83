/*
 * Runs `fetchText` against a local server for a complete text and an error status, then replaces
 * `send` to imitate a timeout on the phone.
 */
import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { fetchText } from './fetchText';

const server = createServer(({ url }, response) => {
  response.setHeader('Access-Control-Allow-Origin', '*');
  // The body is the same for both statuses, so only the status can make the second request fail.
  response.writeHead(url === '/fonts' ? 200 : 500).end('A whole text');
});
afterAll(() => {
  // Connections that are kept alive would otherwise hold the server open after the tests.
  server.closeAllConnections();
  server.close();
});

// React Native's `fetch` returns the received part of a truncated response.
jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('A whole'));

test('rejects incomplete responses and errors', async () => {
  await once(server.listen(0), 'listening');
  const { port } = server.address() as AddressInfo;
  const fetchPath = (path: string) => fetchText(`http://localhost:${port}/${path}`);
  expect(await fetchPath('fonts')).toBe('A whole text');
  await expect(fetchPath('list')).rejects.toThrow('answered 500');

  jest.spyOn(XMLHttpRequest.prototype, 'send').mockImplementation(function (this: XMLHttpRequest) {
    // The phone's own timeout is not an `error` event.
    this.ontimeout?.(new Event('timeout') as ProgressEvent);
    // `fetchText` sets no `ontimeout` handler, so this event alone rejects its promise.
    this.onloadend?.(new Event('loadend') as ProgressEvent);
  });
  await expect(fetchPath('fonts')).rejects.toThrow('could not be fetched');
});
