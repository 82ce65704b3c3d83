import { once } from 'node:events';
import { mkdtempSync } from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';
import { chromium } from 'playwright-core';
import { writeComponentEntry } from './componentEntry.mjs';
import { cacheFolder, ensureChromium, root, run } from './setup.mjs';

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

const { require: load } = createRequire(import.meta.url)('tsx/cjs/api');

/** Loads a TypeScript module by its path in the project. */
export const loadTypeScript = (file) => load(path.join(root, file), import.meta.url);

/** Serves a built folder at the returned URL, until this process has nothing else to do. */
export async function serve(folder) {
  const { createAppService } = loadTypeScript('services/app.ts');
  const { createServicesServer } = loadTypeScript('services/core/server.ts');
  const server = createServicesServer([], createAppService(folder));
  await once(server.listen(0, '127.0.0.1').unref(), 'listening');
  return { url: `http://127.0.0.1:${server.address().port}` };
}

/** Starts a browser for short visits, which don't benefit from optimized code. Measurements use separate browsers. */
export const launchBrowser = () =>
  chromium.launch({ args: ['--js-flags=--no-maglev --no-turbofan'], executablePath: ensureChromium() });

export const PHONE = { viewport: { width: 390, height: 844 }, deviceScaleFactor: 2 };
