import { rmSync } from 'node:fs';
import { buildComponent, launchBrowser, newFolder, PHONE, serve } from './webBuild.mjs';

/**
 * `npm run look -- probe.tsx picture.png [height]`: draws the component that a file exports as its default, at the
 * size of a phone, without the app around it.
 */

const [probe, picture, height = PHONE.viewport.height] = process.argv.slice(2);
if (!probe || !picture) {
  console.error('Say: npm run look -- <file with a default component> <picture.png> [height]');
  process.exit(1);
}

const folder = newFolder('look');
try {
  const { address, stop } = await serve(await buildComponent(probe, folder));
  const browser = await launchBrowser();
  const page = await browser.newPage({ ...PHONE, viewport: { ...PHONE.viewport, height: Number(height) } });
  page.on('console', (message) => message.type() === 'error' && console.error(message.text()));
  page.on('pageerror', (error) => console.error(String(error)));
  await page.goto(address, { waitUntil: 'networkidle' });
  await page.waitForTimeout(300);
  await page.screenshot({ path: picture });
  await browser.close();
  stop();
} catch (error) {
  console.error(error instanceof Error ? error.message : error);
  process.exitCode = 1;
} finally {
  rmSync(folder, { recursive: true, force: true });
}
