import path from 'node:path';
import type { App } from '@tests/harness/app';
import { buildSync } from 'esbuild';

/** Makes a script for the page, which calls the function that a file is named after. */
const build = (name: string) =>
  buildSync({
    bundle: true,
    entryPoints: [path.join(__dirname, `${name}.ts`)],
    footer: { js: `phoneLayout.${name}();` },
    format: 'iife',
    globalName: 'phoneLayout',
    write: false,
  }).outputFiles[0]?.text;

const scripts = { compareLayouts: build('compareLayouts'), findUnreadable: build('findUnreadable') };

async function run(page: App['page'], name: keyof typeof scripts): Promise<string[]> {
  // Pictures must have loaded, since they change the layout.
  await page.waitForFunction(() => [...document.images].every(({ complete }) => complete));
  return page.evaluate(`${scripts[name]}`);
}

/** Compares the browser's layout of a page with the phone's. Gives a line for each box that differs. */
export const compareWithPhone = (page: App['page']) => run(page, 'compareLayouts');

/** Gives a line for each text and picture of a page that isn't seen as a whole on a phone. */
export const findUnreadableOnPhone = (page: App['page']) => run(page, 'findUnreadable');
