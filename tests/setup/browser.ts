import type { Circus } from '@jest/types';
import { closeApps, closeBrowsers, SLOWDOWN, saveLogs } from '@tests/harness/app';
import type { SharedBrowser } from './BrowserEnvironment';

declare global {
  // Both are set by `BrowserEnvironment`.
  var runningTest: Circus.TestEntry;
  var sharedBrowser: SharedBrowser;
}

jest.setTimeout(60_000 * SLOWDOWN);
// Tests that import the app's settings have no page to read the selected environment from.
Object.assign(globalThis, { localStorage: { getItem: () => null } });
afterEach(async () => {
  const { errors, name } = globalThis.runningTest;
  if (errors.length > 0) errors.push({ message: `Logs of its pages: ${await saveLogs(name)}` });
  await closeApps();
});
afterAll(closeBrowsers);
