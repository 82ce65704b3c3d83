import type { Circus } from '@jest/types';
import { closeApps, closeBrowser, leaveTraces } from '@tests/harness/app';

declare global {
  /** Set by `BrowserEnvironment`. */
  var runningTest: Circus.TestEntry;
}

jest.setTimeout(60_000);
afterEach(async () => {
  const { errors, name } = globalThis.runningTest;
  if (errors.length > 0)
    errors.push({ message: `What its pages showed and did: ${await leaveTraces(name)}` });
  await closeApps();
});
afterAll(closeBrowser);
