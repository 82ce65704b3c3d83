import path from 'node:path';
import type { App } from '@tests/harness/app';
import { buildSync } from 'esbuild';

/** Creates a script for the page, with the function that a file is named after. */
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

const run = (page: App['page'], name: keyof typeof scripts, argument = ''): Promise<string[]> =>
  page.evaluate(`${scripts[name]} phoneLayout.${name}(${argument})`);

const waitForImages = (page: App['page']) =>
  page.waitForFunction(() => [...document.images].every(({ complete }) => complete));

/**
 * Lays out the browser's page again with the phone's layout engine, and compares the two. Returns a line for each box
 * that differs, and for each text that is cut off.
 */
export async function compareWithPhone(page: App['page']): Promise<string[]> {
  await waitForImages(page);
  return run(page, 'compareLayouts');
}

/** Returns a line for each text and image of a page that isn't completely visible on a phone. */
export async function findUnreadableOnPhone(page: App['page']): Promise<string[]> {
  await waitForImages(page);
  return run(page, 'findUnreadable');
}

/** Enlarges the text of a page, like a phone's font-size setting. */
export async function enlargeTexts(page: App['page'], scale: number): Promise<void> {
  await run(page, 'enlargeTexts', String(scale));
}
