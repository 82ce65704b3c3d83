import { once } from 'node:events';
import { mkdirSync } from 'node:fs';
import { createServer } from 'node:http';
import path from 'node:path';
import { cacheFolder, ensureChromium } from './setup.mjs';
import { buildComponent, serve } from './webBuild.mjs';

/**
 * Finds the browser for the browser tests, and gives them the URL of a page with their components. That page is built
 * when a test first requests its URL.
 */
export default async function prepareBrowserTests() {
  process.env.CORLA_CHROMIUM = ensureChromium();
  // Test runs on other ports may build theirs at the same time.
  const folder = path.join(cacheFolder(), `components-${process.env.CORLA_SERVICES_PORT ?? 'default'}`);
  mkdirSync(folder, { recursive: true });
  let served;
  const server = createServer((_request, response) => {
    served ??= buildComponent('tests/browser/componentByUrl.tsx', folder).then(serve);
    served.then(
      ({ url }) => response.end(url),
      ({ message }) => response.writeHead(500).end(message),
    );
  });
  await once(server.listen(0, '127.0.0.1').unref(), 'listening');
  process.env.CORLA_COMPONENTS = `http://127.0.0.1:${server.address().port}`;
}
