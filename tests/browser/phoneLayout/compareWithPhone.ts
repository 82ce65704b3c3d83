import path from 'node:path';
import type { App } from '@tests/harness/app';
import { buildSync } from 'esbuild';

/** Runs in the page, and comes to a line for each box that differs. */
const comparison = buildSync({
  bundle: true,
  entryPoints: [path.join(__dirname, 'compareLayouts.ts')],
  footer: { js: 'phoneLayout.compareLayouts();' },
  format: 'iife',
  globalName: 'phoneLayout',
  write: false,
}).outputFiles[0]?.text;

/** Lays out by the phone's engine what a page shows. */
export async function compareWithPhone(page: App['page']): Promise<string[]> {
  // Pictures have a say in the layout.
  await page.waitForFunction(() => [...document.images].every(({ complete }) => complete));
  return page.evaluate(`${comparison}`);
}
