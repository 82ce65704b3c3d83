import { rmSync } from 'node:fs';
import { createServer } from 'node:http';
import { buildComponent, newFolder, serve } from './webBuild.mjs';

/**
 * Sends the browser tests the URL of a page with their components. The page is built at a test's first request.
 * This process ends with its parent.
 */
const folder = newFolder('components');
let served;
const server = createServer((_request, response) => {
  served ??= buildComponent('tests/browser/componentByUrl.tsx', folder).then(serve);
  served.then(
    ({ url }) => response.end(url),
    ({ message }) => response.writeHead(500).end(message),
  );
});
server.listen(0, '127.0.0.1', () => process.send(`http://127.0.0.1:${server.address().port}`));
process.on('disconnect', () => {
  rmSync(folder, { recursive: true, force: true });
  // Ends the build, too, which would continue for a minute if the tests were stopped early.
  process.kill(-process.pid);
});
