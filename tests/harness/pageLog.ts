import { mkdir, rm, writeFile } from 'node:fs/promises';
import path from 'node:path';
import type { Page, Request } from 'playwright-core';

/* Records the requests and the console of each page, and saves them with a screenshot when a test has failed. */

const FOLDER = path.join(__dirname, '..', '..', '.cache', 'failures');
const LAST_LINES = 200;
const SUMMARY_LINES = 15;
const TIMEOUT_MS = 5000;

/** GraphQL requests are described by the name of their operation. */
function describeRequest(request: Request): string {
  const body = request.postData() ?? '';
  const [name] = /(query|mutation) \w+/.exec(body) ?? [body.slice(0, 300)];
  return `${request.method()} ${request.url()} ${name}`;
}

/** Returns whether a request is recorded. Scripts and images are recorded only if they fail. */
const isRecorded = (request: Request): boolean =>
  ['document', 'fetch', 'xhr'].includes(request.resourceType());

export type PageLog = {
  page: Page;
  lines: readonly string[];
  /** The pending requests, including scripts and images. */
  pendingRequests: ReadonlySet<Request>;
  /** Waits until the page has received and processed all responses, and sends no more requests. */
  waitForIdle(): Promise<void>;
};

/** Runs in the page. Waits for a moment, and until the page is idle. */
const pause = () => new Promise((resolve) => setTimeout(() => requestIdleCallback(resolve), 500));

export function recordPage(page: Page): PageLog {
  const lines: string[] = [];
  const pendingRequests = new Set<Request>();
  let requestCount = 0;
  const log = (label: string, text: string) =>
    void lines.push(`${new Date().toISOString().slice(11, 23)} ${label} ${text}`);
  page.on('console', (message) => log(`console.${message.type()}`, message.text()));
  page.on('pageerror', (error) => log('thrown', error.stack ?? String(error)));
  page.on('framenavigated', (frame) => log(frame === page.mainFrame() ? 'now at' : 'frame at', frame.url()));
  page.on('request', (request) => {
    requestCount += 1;
    // The requests of the previous document are canceled.
    if (request.isNavigationRequest() && request.frame() === page.mainFrame()) pendingRequests.clear();
    pendingRequests.add(request);
    if (isRecorded(request)) log('requests', describeRequest(request));
  });
  page.on('requestfinished', (request) => pendingRequests.delete(request));
  page.on('response', (response) => {
    if (isRecorded(response.request()))
      log(`gets ${response.status()} for`, describeRequest(response.request()));
  });
  page.on('requestfailed', (request) => {
    pendingRequests.delete(request);
    log(`gets ${request.failure()?.errorText} for`, describeRequest(request));
  });
  const waitUntilIdle = async () => {
    for (let last = -1; pendingRequests.size > 0 || requestCount !== last; ) {
      last = requestCount;
      await page.evaluate(pause);
    }
  };
  return { lines, pendingRequests, page, waitForIdle: waitUntilIdle };
}

/** Saves a screenshot and the last lines of each log, and returns the summary for the test's report. */
export async function savePageLogs(test: string, pageLogs: readonly PageLog[]): Promise<string> {
  const folder = path.join(FOLDER, test.replace(/[^\p{L}\d]+/gu, '-').slice(0, 80));
  await rm(folder, { recursive: true, force: true });
  await mkdir(folder, { recursive: true });
  const summaries = await Promise.all(
    pageLogs.map(async ({ lines, pendingRequests, page }, index) => {
      const url = `URL: ${page.url()}`;
      const pendingLines = [...pendingRequests].map(
        (request) => `no response to ${describeRequest(request)}`,
      );
      const text = [url, '', ...lines.slice(-LAST_LINES), ...pendingLines].join('\n');
      await writeFile(path.join(folder, `page-${index + 1}.txt`), text);
      // A page that hangs has no screenshot.
      const image = { path: path.join(folder, `page-${index + 1}.png`), timeout: TIMEOUT_MS };
      await page.screenshot(image).catch(() => undefined);
      // The report is all that is left of a run on another machine.
      return [url, ...lines.slice(-SUMMARY_LINES), ...pendingLines].map((line) => line.slice(0, 200));
    }),
  );
  return [folder, ...summaries.flat()].join('\n');
}
