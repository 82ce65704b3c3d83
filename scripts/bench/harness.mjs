import { rmSync } from 'node:fs';
import path from 'node:path';
import { passGate } from '../passGate.mjs';
import { ensureChromium, SMOKE_TEST_URL, startServices } from '../setup.mjs';
import { buildApp, launchBrowser, newFolder, PHONE, serve } from '../webBuild.mjs';
import { installBench } from './page.mjs';

/* Provides the built app, the local services and phones to all measurements in a browser. */

const SERVICES_PORT = process.env.CORLA_SERVICES_PORT ?? '4210';

/** Builds and serves the app, and returns its URL. `stops` receives the function that ends the services. */
async function startApp(folder, stops) {
  const app = await buildApp(path.join(folder, 'app'), { CORLA_SERVICES_PORT: SERVICES_PORT });
  stops.push(await startServices(SERVICES_PORT));
  const { url } = await serve(app);
  return url;
}

/** Calls `measure` with the URL of the built app and a browser, and cleans up after that. */
export async function withApp(measure) {
  const folder = newFolder('bench');
  const stops = [() => rmSync(folder, { recursive: true, force: true })];
  try {
    const url = SMOKE_TEST_URL ?? (await startApp(folder, stops));
    const browser = await launchBrowser();
    stops.push(() => browser.close());
    return await measure({ url, browser, folder });
  } finally {
    for (const stop of stops.reverse()) await stop();
  }
}

/** Caches compiled scripts, like a real phone. */
async function launchPhone(browser, options) {
  const context = await browser
    .browserType()
    .launchPersistentContext('', { ...options, executablePath: ensureChromium() });
  browser.on('disconnected', () => context.close());
  return context;
}

/** Creates a phone with its own storage. `latency` is the time of a request and its response, in milliseconds. */
export async function createPhone(browser, latency = 0, { megabits, slowness = 1 } = {}) {
  const throughput = megabits ? (megabits * 1_000_000) / 8 : -1;
  const options = { ...PHONE, hasTouch: true, isMobile: true };
  const context = await (SMOKE_TEST_URL ? browser.newContext(options) : launchPhone(browser, options));
  return {
    close: () => context.close(),
    /** Opens a URL in a new page, calls `use` with the page, and returns the result. */
    async open(url, use) {
      const page = await context.newPage();
      await installBench(page);
      const session = await context.newCDPSession(page);
      await session.send('Network.emulateNetworkConditions', {
        offline: false,
        latency,
        downloadThroughput: throughput,
        uploadThroughput: throughput,
      });
      await session.send('Emulation.setCPUThrottlingRate', { rate: slowness });
      try {
        return await use(page, () => page.goto(url));
      } catch (error) {
        const image = path.join(newFolder('failure'), 'page.png');
        await page.screenshot({ path: image, timeout: 5000 }).catch(() => undefined);
        throw new Error(`The page at that time: ${image}`, { cause: error });
      } finally {
        await page.close();
      }
    },
  };
}

/** Signs a customer of the local services in on this phone, where they have answered the questions for permissions. */
export const signIn = (phone, url, member) =>
  phone.open(url, async (page, loadPage) => {
    await page.addInitScript(() => {
      for (const requested of ['Notifications', 'Location'])
        if (top === window) localStorage.setItem(`corla/postAuthOnboarding${requested}Completed`, 'true');
    });
    await loadPage();
    await passGate(page, member);
    await page.waitForLoadState('networkidle');
  });

/** Runs a measurement several times, one after the other. */
export async function repeat(count, measure) {
  const runs = [];
  while (runs.length < count) runs.push(await measure());
  return runs;
}

export const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];
