import { once } from 'node:events';
import { createServer, type RequestListener } from 'node:http';

/** Runs a server while the tests of a file do. Its address is known once they have begun. */
export function serve(answer: RequestListener): { address: string } {
  const served = { address: '' };
  const server = createServer(answer);
  beforeAll(async () => {
    await once(server.listen(0), 'listening');
    const place = server.address();
    if (typeof place === 'object') served.address = `http://localhost:${place?.port}`;
  });
  afterAll(() => {
    server.closeAllConnections();
    server.close();
  });
  return served;
}
