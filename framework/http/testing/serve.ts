import { once } from 'node:events';
import { createServer, type RequestListener } from 'node:http';

/** Runs an HTTP server during the tests of a file. Its URL is set before the first test. */
export function serve(handleRequest: RequestListener): { url: string } {
  const runningServer = { url: '' };
  const server = createServer(handleRequest);
  beforeAll(async () => {
    await once(server.listen(0), 'listening');
    const address = server.address();
    if (typeof address === 'object') runningServer.url = `http://localhost:${address?.port}`;
  });
  afterAll(() => {
    server.closeAllConnections();
    server.close();
  });
  return runningServer;
}
