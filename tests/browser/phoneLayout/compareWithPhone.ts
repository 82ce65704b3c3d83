import path from 'node:path';
import type { App } from '@tests/harness/app';
import { buildSync } from 'esbuild';

/** The functions that run in the page. */
const script = buildSync({
  bundle: true,
  entryPoints: [path.join(__dirname, 'compareLayouts.ts')],
  format: 'iife',
  globalName: 'phoneLayout',
  write: false,
}).outputFiles[0]?.text;

/** Enlarges the texts of a page, like the setting of a phone. */
export const enlargeTexts = (page: App['page'], scale: number): Promise<void> =>
  page.evaluate(`${script} phoneLayout.enlargeTexts(${scale})`);

/** Compares the browser's layout of a page with the phone's. Gives a line for each box that differs, and each cut text. */
export async function compareWithPhone(page: App['page']): Promise<string[]> {
  // Pictures must have loaded, since they change the layout.
  await page.waitForFunction(() => [...document.images].every(({ complete }) => complete));
  return page.evaluate(`${script} phoneLayout.compareLayouts()`);
}
