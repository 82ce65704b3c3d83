import path from 'node:path';
import type { App } from '@tests/harness/app';
import { buildSync } from 'esbuild';

/** Makes a script for the page, which has the function that a file is named after. */
const build = (name: string) =>
  buildSync({
    bundle: true,
    entryPoints: [path.join(__dirname, `${name}.ts`)],
    format: 'iife',
    globalName: 'phoneLayout',
    write: false,
  }).outputFiles[0]?.text;

const scripts = {
  compareLayouts: build('compareLayouts'),
  enlargeTexts: build('enlargeTexts'),
  findUnreadable: build('findUnreadable'),
};

const run = (page: App['page'], name: keyof typeof scripts, given = ''): Promise<string[]> =>
  page.evaluate(`${scripts[name]} phoneLayout.${name}(${given})`);

/** Images change the layout. */
const waitForImages = (page: App['page']) =>
  page.waitForFunction(() => [...document.images].every(({ complete }) => complete));

/** Compares the browser's layout of a page with the phone's. Gives a line for each box that differs, and each cut text. */
export async function compareWithPhone(page: App['page']): Promise<string[]> {
  await waitForImages(page);
  return run(page, 'compareLayouts');
}

/** Returns a line for each text and image of a page that isn't seen as a whole on a phone. */
export async function findUnreadableOnPhone(page: App['page']): Promise<string[]> {
  await waitForImages(page);
  return run(page, 'findUnreadable');
}

/** Enlarges the texts of a page, like the setting of a phone. */
export async function enlargeTexts(page: App['page'], scale: number): Promise<void> {
  await run(page, 'enlargeTexts', String(scale));
}
