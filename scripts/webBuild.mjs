import { once } from 'node:events';
import { createReadStream, existsSync, mkdtempSync, readFileSync, statSync } from 'node:fs';
import { createServer } from 'node:http';
import path from 'node:path';
import { gzipSync } from 'node:zlib';
import { chromium } from 'playwright-core';
import { writeComponentEntry } from './componentEntry.mjs';
import { cacheFolder, ensureChromium, run } from './setup.mjs';

/* Builds and serves the app for browsers, for the tools that take screenshots and measure. */

export const newFolder = (name) => mkdtempSync(path.join(cacheFolder(), `${name}-`));

export async function buildApp(output, env = {}) {
  // Checked first, so that a missing browser is reported before the build.
  ensureChromium();
  const { code, output: log } = await run('expo', ['export', '-p', 'web', '--output-dir', output], {
    env: { ...env, CI: '1' },
    quiet: true,
  });
  if (code !== 0) throw new Error(log);
  return output;
}

/** Builds the default export of a file instead of the app. */
export const buildComponent = (file, folder, env = {}) =>
  buildApp(path.join(folder, 'web'), {
    ...env,
    CORLA_LOOK: writeComponentEntry(file, path.join(folder, 'entry.tsx')),
  });

const contentTypes = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.woff2': 'font/woff2',
};

/** Serves a built folder with compression, at the returned URL, until this process has nothing else to do. */
export async function serve(folder) {
  const compressed = new Map();
  const server = createServer((request, response) => {
    const { pathname } = new URL(request.url, 'http://x');
    const requested = path.join(folder, path.normalize(decodeURIComponent(pathname)));
    const file =
      existsSync(requested) && statSync(requested).isFile() ? requested : path.join(folder, 'index.html');
    const type = contentTypes[path.extname(file)];
    if (type) response.setHeader('content-type', type);
    // These files have a hash in their names, so browsers can cache them forever.
    const isImmutable = /^\/(_expo|assets|fonts)\//.test(request.url);
    response.setHeader('cache-control', isImmutable ? 'public, max-age=31536000, immutable' : 'no-cache');
    if (!type?.startsWith('text/')) return createReadStream(file).pipe(response);
    response.setHeader('content-encoding', 'gzip');
    if (!compressed.has(file)) compressed.set(file, gzipSync(readFileSync(file)));
    response.end(compressed.get(file));
  });
  await once(server.listen(0, '127.0.0.1').unref(), 'listening');
  return { url: `http://127.0.0.1:${server.address().port}` };
}

/** Starts a browser for short visits, which don't benefit from optimized code. Measurements use separate browsers. */
export const launchBrowser = () =>
  chromium.launch({ args: ['--js-flags=--no-maglev --no-turbofan'], executablePath: ensureChromium() });

export const PHONE = { viewport: { width: 390, height: 844 }, deviceScaleFactor: 2 };
