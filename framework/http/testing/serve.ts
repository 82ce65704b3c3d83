import { once } from 'node:events';
import { createServer, type RequestListener } from 'node:http';

/** Runs an HTTP server during the tests of a file. Its URL is set before the first test. */
export function serve(response: RequestListener): { url: string } {
  const served = { url: '' };
  const server = createServer(response);
  beforeAll(async () => {
    await once(server.listen(0), 'listening');
    const address = server.address();
    if (typeof address === 'object') served.url = `http://localhost:${address?.port}`;
  });
  afterAll(() => {
    server.closeAllConnections();
    server.close();
  });
  return served;
}
