import { type App, createApp } from './app';

const BUILD_MS = 120_000;

/**
 * Builds a page with the component that a file exports. Each call of the result opens a new one. The file's path is
 * relative to `tests/browser`, or starts with "/".
 */
export function componentPage(file: string): () => Promise<App['page']> {
  let url = '';
  beforeAll(async () => {
    const response = await fetch(String(process.env.CORLA_COMPONENTS));
    const text = await response.text();
    if (!response.ok) throw new Error(text);
    url = new URL(file, `${text}/tests/browser/`).href;
  }, BUILD_MS);

  return async () => {
    const { page } = await createApp();
    await page.goto(url);
    return page;
  };
}
