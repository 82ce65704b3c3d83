import { rmSync } from 'node:fs';
import path from 'node:path';
import { passGate } from '../passGate.mjs';
import { startServices } from '../setup.mjs';
import { buildApp, launchBrowser, newFolder, PHONE, serve } from '../webBuild.mjs';

/** What the measurements in a browser share: the built app, the services behind it, and shoppers with phones. */

const SERVICES_PORT = process.env.CORLA_SERVICES_PORT ?? '4210';

/** Runs `measure` with the address of the app and a browser, and cleans up behind it. */
export async function withApp(measure) {
  const folder = newFolder('bench');
  const stops = [() => rmSync(folder, { recursive: true, force: true })];
  try {
    const app = await serve(await buildApp(path.join(folder, 'app'), { CORLA_SERVICES_PORT: SERVICES_PORT }));
    stops.push(app.stop, await startServices(SERVICES_PORT));
    const browser = await launchBrowser();
    stops.push(() => browser.close());
    return await measure({ address: app.address, browser, folder });
  } finally {
    for (const stop of stops.reverse()) await stop();
  }
}

/**
 * A phone of its own: what it keeps stays with it. `latency` is the way to a server and back, in milliseconds; `slowness`
 * says how many times slower its processor is.
 */
export async function createPhone(browser, latency = 0, { megabits, slowness = 1 } = {}) {
  const throughput = megabits ? (megabits * 1_000_000) / 8 : -1;
  const context = await browser.newContext({ ...PHONE, isMobile: true, hasTouch: true });
  return {
    close: () => context.close(),
    /** Opens a page at an address, calls `use` with it, and gives what that gives. */
    async open(address, use) {
      const page = await context.newPage();
      const session = await context.newCDPSession(page);
      await session.send('Network.emulateNetworkConditions', {
        offline: false,
        latency,
        downloadThroughput: throughput,
        uploadThroughput: throughput,
      });
      await session.send('Emulation.setCPUThrottlingRate', { rate: slowness });
      try {
        return await use(page, () => page.goto(address));
      } finally {
        await page.close();
      }
    },
  };
}

/** Signs a customer of the local services in; the phone keeps them signed in. */
export const signIn = (phone, address, member) =>
  phone.open(address, async (page, go) => {
    await go();
    await passGate(page, member);
    await page.waitForLoadState('networkidle');
  });

export const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];
