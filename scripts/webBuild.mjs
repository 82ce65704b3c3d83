import { createReadStream, existsSync, mkdtempSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import path from 'node:path';
import { gzipSync } from 'node:zlib';
import { chromium } from 'playwright-core';
import { cacheFolder, ensureChromium, run } from './setup.mjs';

/** Builds for the browser and shows the result there: what the tools that look and measure share. */

export const newFolder = (name) => mkdtempSync(path.join(cacheFolder(), `${name}-`));

async function exportWeb(output, env) {
  // A browser that is missing is told of before the build, not after it.
  ensureChromium();
  const { code, output: said } = await run('expo', ['export', '-p', 'web', '--output-dir', output], {
    env: { ...env, CI: '1' },
    quiet: true,
  });
  if (code !== 0) throw new Error(said);
  return output;
}

export const buildApp = (output, env = {}) => exportWeb(output, env);

/** Builds one component in place of the app: the default export of a file. */
export function buildComponent(file, folder) {
  const entry = path.join(folder, 'entry.tsx');
  const source = JSON.stringify(path.resolve(file).replace(/\.tsx?$/, ''));
  writeFileSync(
    entry,
    `import { AppRegistry } from 'react-native';
import { runRegisteredApp } from '@platform/host';
import Component from ${source};
AppRegistry.registerComponent('app', () => Component);
runRegisteredApp('app');
`,
  );
  return exportWeb(path.join(folder, 'web'), { CORLA_LOOK: entry });
}

const types = { '.html': 'text/html; charset=utf-8', '.js': 'text/javascript', '.woff2': 'font/woff2' };

/** Serves a built folder, compressed as a host would, and gives its address and the function that stops it. */
export async function serve(folder) {
  const compressed = new Map();
  const server = createServer((request, response) => {
    const asked = path.join(folder, decodeURIComponent(new URL(request.url, 'http://x').pathname));
    const file = existsSync(asked) && statSync(asked).isFile() ? asked : path.join(folder, 'index.html');
    const type = types[path.extname(file)];
    if (type) response.setHeader('content-type', type);
    // The bundler's files change their name with their content, and fonts stay what they are.
    const isLasting = /^\/(_expo|assets|fonts)\//.test(request.url);
    response.setHeader('cache-control', isLasting ? 'public, max-age=31536000, immutable' : 'no-cache');
    if (!type?.startsWith('text/')) return createReadStream(file).pipe(response);
    response.setHeader('content-encoding', 'gzip');
    if (!compressed.has(file)) compressed.set(file, gzipSync(readFileSync(file)));
    response.end(compressed.get(file));
  });
  await new Promise((resolve) => server.listen(0, '127.0.0.1', resolve));
  return { address: `http://127.0.0.1:${server.address().port}`, stop: () => server.close() };
}

export const launchBrowser = () => chromium.launch({ executablePath: ensureChromium() });

export const PHONE = { viewport: { width: 390, height: 844 }, deviceScaleFactor: 2 };
