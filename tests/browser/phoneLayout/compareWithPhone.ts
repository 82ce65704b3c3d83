import path from 'node:path';
import type { App } from '@tests/harness/app';
import { buildSync } from 'esbuild';

/** The comparison as a script for the page. It gives a line for each box that differs. */
const comparison = buildSync({
  bundle: true,
  entryPoints: [path.join(__dirname, 'compareLayouts.ts')],
  footer: { js: 'phoneLayout.compareLayouts();' },
  format: 'iife',
  globalName: 'phoneLayout',
  write: false,
}).outputFiles[0]?.text;

/** Compares the browser's layout of a page with the phone's. */
export async function compareWithPhone(page: App['page']): Promise<string[]> {
  // Pictures must have loaded, since they change the layout.
  await page.waitForFunction(() => [...document.images].every(({ complete }) => complete));
  return page.evaluate(`${comparison}`);
}
