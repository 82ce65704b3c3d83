/*
 * Holds `fetchText` and the HTTP client to the same time limit, using a server that starts a
 * response and never ends it.
 */
import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { createHttpClient } from '@framework/http/createHttpClient';
import { fetchText } from './fetchText';

test.each<[string, (url: string) => Promise<unknown>]>([
  ['fetchText', fetchText],
  ['the HTTP client', createHttpClient().get],
])('%s times out after 30 seconds if the response does not end', async (_name, request) => {
  const server = createServer((_request, response) => void response.write('Half of a ')).listen(0);
  await once(server, 'listening');
  const { port } = server.address() as AddressInfo;
  // The listed functions stay real because the server's events depend on them, while the 30
  // seconds pass on the fake clock.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  const result = request(`http://localhost:${port}`);
  await once(server, 'request');
  jest.advanceTimersByTime(30_000);
  // The pattern accepts either wording, since the two may report the timeout differently.
  await expect(result).rejects.toThrow(/abort|timeout/i);
  server.closeAllConnections();
  server.close();
});
