import { mkdir, rm, writeFile } from 'node:fs/promises';
import path from 'node:path';
import type { Page, Request } from 'playwright-core';

/** Records the requests and the console of each page, and saves them with a picture when a test has failed. */

const FOLDER = path.join(__dirname, '..', '..', '.cache', 'failures');
const LAST_LINES = 200;
const PATIENCE_MS = 5000;

/** GraphQL requests are described by the name of their operation. */
function describeRequest(request: Request): string {
  const body = request.postData() ?? '';
  const [name] = /(query|mutation) \w+/.exec(body) ?? [body.slice(0, 300)];
  return `${request.method()} ${request.url()} ${name}`;
}

/** Whether a request is recorded. Scripts and pictures are recorded only if they fail. */
const isTold = (request: Request): boolean => ['document', 'fetch', 'xhr'].includes(request.resourceType());

export type Diary = { page: Page; lines: readonly string[] };

export function keepDiary(page: Page): Diary {
  const lines: string[] = [];
  const note = (what: string, text: string) =>
    void lines.push(`${new Date().toISOString().slice(11, 23)} ${what} ${text}`);
  page.on('console', (message) => note(`console.${message.type()}`, message.text()));
  page.on('pageerror', (error) => note('thrown', error.stack ?? String(error)));
  page.on('framenavigated', (frame) => note(frame === page.mainFrame() ? 'now at' : 'frame at', frame.url()));
  page.on('request', (request) => isTold(request) && note('asks', describeRequest(request)));
  page.on('response', (response) => {
    if (isTold(response.request()))
      note(`gets ${response.status()} for`, describeRequest(response.request()));
  });
  page.on('requestfailed', (request) =>
    note(`gets ${request.failure()?.errorText} for`, describeRequest(request)),
  );
  return { page, lines };
}

/** Saves a picture and the last lines of each diary, and gives the folder. */
export async function leaveDiaries(test: string, diaries: readonly Diary[]): Promise<string> {
  const folder = path.join(FOLDER, test.replace(/[^\p{L}\d]+/gu, '-').slice(0, 80));
  await rm(folder, { recursive: true, force: true });
  await mkdir(folder, { recursive: true });
  await Promise.all(
    diaries.map(async ({ page, lines }, index) => {
      const text = [`Address: ${page.url()}`, '', ...lines.slice(-LAST_LINES)].join('\n');
      await writeFile(path.join(folder, `page-${index + 1}.txt`), text);
      // A page that hangs gives no picture.
      const picture = { path: path.join(folder, `page-${index + 1}.png`), timeout: PATIENCE_MS };
      await page.screenshot(picture).catch(() => undefined);
    }),
  );
  return folder;
}
