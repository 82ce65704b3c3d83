import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { pathToFileURL } from 'node:url';
import { cacheFolder, ensureChromium, root, run } from './setup.mjs';

/**
 * `npm run look -- probe.tsx picture.png [height]`: draws the component that a file exports as its default, at the
 * size of a phone, without the app around it.
 */

const [probe, picture, height = '844'] = process.argv.slice(2);
if (!probe || !picture) {
  console.error('Say: npm run look -- <file with a default component> <picture.png> [height]');
  process.exit(1);
}

const folder = mkdtempSync(path.join(cacheFolder(), 'look-'));
const entry = path.join(folder, 'entry.tsx');
writeFileSync(
  entry,
  `import { AppRegistry } from 'react-native';
import { runRegisteredApp } from '@platform/host';
import Probe from ${JSON.stringify(path.resolve(probe).replace(/\.tsx?$/, ''))};
AppRegistry.registerComponent('app', () => Probe);
runRegisteredApp('app');
`,
);
const output = path.join(folder, 'web');
const { code } = await run('expo', ['export', '-p', 'web', '--output-dir', output], {
  env: { CORLA_LOOK: entry, CI: '1' },
  quiet: true,
}).then((result) => {
  if (result.code !== 0) console.error(result.output);
  return result;
});
if (code === 0) {
  const { createServer } = await import('node:http');
  const { createReadStream, existsSync, statSync } = await import('node:fs');
  const server = createServer((request, response) => {
    const asked = path.join(output, decodeURIComponent(new URL(request.url, 'http://x').pathname));
    const file = existsSync(asked) && statSync(asked).isFile() ? asked : path.join(output, 'index.html');
    if (file.endsWith('.html')) response.setHeader('content-type', 'text/html; charset=utf-8');
    createReadStream(file).pipe(response);
  }).listen(0, '127.0.0.1');
  await new Promise((resolve) => server.once('listening', resolve));
  const { chromium } = await import(pathToFileURL(path.join(root, 'node_modules/playwright-core/index.mjs')));
  const browser = await chromium.launch({ executablePath: ensureChromium() });
  const page = await browser.newPage({
    viewport: { width: 390, height: Number(height) },
    deviceScaleFactor: 2,
  });
  page.on('console', (message) => message.type() === 'error' && console.error(message.text()));
  page.on('pageerror', (error) => console.error(String(error)));
  await page.goto(`http://127.0.0.1:${server.address().port}/`, { waitUntil: 'networkidle' });
  await page.waitForTimeout(300);
  await page.screenshot({ path: picture });
  await browser.close();
  server.close();
}
rmSync(folder, { recursive: true, force: true });
process.exitCode = code;
