import type { Browser, BrowserContext, BrowserContextOptions } from 'playwright-core';

/*
 * A device that the tests of a worker use one after the other, wiped in between. All its pages run in one browser
 * process, which has compiled the app already: this nearly halves the work of starting it.
 */

/**
 * The browser's settings for this. Code that is compiled while it streams would be compiled again for each page. Tests
 * are too short to benefit from optimized code.
 */
export const SHARED_BROWSER_ARGS = [
  '--process-per-site',
  '--disable-features=ScriptStreaming',
  '--js-flags=--no-maglev --no-turbofan',
];

let isInUse = false;

/** Returns the worker's browser, which the global `sharedBrowser` keeps for its next test files, or starts it. */
export async function getSharedBrowser(launch: () => Promise<Browser>): Promise<Browser> {
  if (!sharedBrowser.browser?.isConnected()) {
    sharedBrowser.browser = await launch();
    sharedBrowser.device = undefined;
  }
  return sharedBrowser.browser;
}

/** Returns whether a test uses the shared device, or wiping it has failed. */
export const isDeviceInUse = (): boolean => isInUse;

/** Returns the shared device, or a new one if another test uses it. */
export async function acquireDevice(
  browser: Browser,
  url: string,
  options: BrowserContextOptions,
): Promise<BrowserContext> {
  if (isInUse) return browser.newContext(options);
  isInUse = true;
  if (!sharedBrowser.device) {
    const context = await browser.newContext(options);
    const keepAlivePage = await context.newPage();
    await keepAlivePage.goto(`${url}/icon.png`);
    sharedBrowser.device = { context, keepAlivePage };
  }
  const { context } = sharedBrowser.device;
  await context.setExtraHTTPHeaders(options.extraHTTPHeaders ?? {});
  return context;
}

/** Restores a device to its initial state. */
async function wipe({ context, keepAlivePage }: NonNullable<typeof sharedBrowser.device>): Promise<void> {
  await Promise.all(context.pages().map((page) => page !== keepAlivePage && page.close()));
  // The process still runs a closed page for a moment, which could write into the wiped storage.
  await keepAlivePage.evaluate(() => new Promise((resolve) => setTimeout(resolve)));
  const devTools = await context.newCDPSession(keepAlivePage);
  const { origin } = new URL(keepAlivePage.url());
  await devTools.send('Storage.clearDataForOrigin', { origin, storageTypes: 'all' });
  await devTools.send('Network.clearBrowserCache');
  await devTools.detach();
  await context.clearCookies();
  await context.clearPermissions();
  await context.setGeolocation(null);
  await context.setOffline(false);
}

/** Gives a device back after a test: wipes the shared one, and closes any other. */
export async function releaseDevice(context: BrowserContext): Promise<void> {
  const { device } = sharedBrowser;
  if (context !== device?.context) return context.close();
  // A clock that a test has changed belongs to the device, and can't be restored.
  if (await device.keepAlivePage.evaluate(() => '__pwClock' in globalThis)) {
    sharedBrowser.device = undefined;
    await context.close();
  } else {
    await wipe(device);
  }
  isInUse = false;
}
