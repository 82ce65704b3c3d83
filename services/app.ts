import { createReadStream, readFileSync, statSync } from 'node:fs';
import path from 'node:path';
import { gzipSync } from 'node:zlib';
import { type Service, sendStatus, sendText } from './core/service';

const contentTypes: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
};
const compressible = new Set(['.html', '.js', '.json', '.svg', '.ttf']);

/** The compressed files of the bundle. Tests start the app hundreds of times. */
const compressedFiles = new Map<string, Buffer>();

function compress(file: string): Buffer {
  const cached = compressedFiles.get(file) ?? gzipSync(readFileSync(file));
  compressedFiles.set(file, cached);
  return cached;
}

const isFile = (file: string) => statSync(file, { throwIfNoEntry: false })?.isFile() ?? false;

/** The text for a browser that opens the URL of the services instead of the app. */
const getInfoText = (hosts: readonly string[], port: string) => `Corla's local services

They stand in for the shop, the loyalty back-end and the other services that the app talks to.
"npm start" prints the address of the app itself.

${hosts.map((host) => `http://${host}.localhost:${port}`).join('\n')}
`;

/** Serves the built app to a browser. */
export function createAppService(folder: string, hosts: readonly string[] = []): Service {
  return {
    name: 'app',
    hosts: ['localhost'],
    handle(request, response) {
      const { pathname } = request.url;
      const requested = path.join(folder, path.normalize(decodeURIComponent(pathname)));
      // Every path that is not a file is a screen of the app.
      const file = isFile(requested) ? requested : path.join(folder, 'index.html');
      // Without a built app, the services still run.
      if (pathname === '/' && !isFile(file)) return sendText(response, getInfoText(hosts, request.url.port));
      if (!isFile(file)) return sendStatus(response, 404);
      const extension = path.extname(file);
      response.setHeader('content-type', contentTypes[extension] ?? 'application/octet-stream');
      // The bundler's files have a content hash in their names, and the fonts never change.
      const isImmutable = /^\/(_expo|assets|fonts)\//.test(pathname);
      response.setHeader('cache-control', isImmutable ? 'public, max-age=31536000, immutable' : 'no-cache');
      const isCompressed =
        isImmutable && compressible.has(extension) && request.headers['accept-encoding']?.includes('gzip');
      if (!isCompressed) return void createReadStream(file).pipe(response);
      response.setHeader('content-encoding', 'gzip');
      response.end(compress(file));
    },
  };
}
