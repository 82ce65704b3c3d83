import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { fetchText } from './fetchText';

test('an answer that does not end fails after half a minute', async () => {
  const server = createServer((_request, response) => void response.write('Half of a ')).listen(0);
  await once(server, 'listening');
  const { port } = server.address() as AddressInfo;
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  const text = fetchText(`http://localhost:${port}`);
  await once(server, 'request');
  jest.advanceTimersByTime(30_000);
  await expect(text).rejects.toThrow(/abort/i);
  server.closeAllConnections();
  server.close();
});
