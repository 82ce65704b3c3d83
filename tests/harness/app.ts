import { randomUUID } from 'node:crypto';
import { servicesPort } from '@config/deployment';
import { SESSION_HEADER } from '@services/core/testSessions';
import { controlServices, type ServiceControls } from '@services/testing/connectServices';
import type { Browser, Page } from 'playwright-core';
import { createQRCodeVideo } from './createQRCodeVideo';
import { type PageLog, recordPage, savePageLogs } from './pageLog';
import {
  acquireDevice,
  getSharedBrowser,
  isDeviceInUse,
  releaseDevice,
  SHARED_BROWSER_ARGS,
} from './sharedDevice';

/** The app in a browser of a phone's size, with a session of the services that the test can control. */
export type App = ServiceControls & {
  page: Page;
  errors: string[];
  /** Opens a path of the app, like a link from outside. */
  open(path: string): Promise<void>;
  /**
   * Waits until the page has all responses, and sends no more requests. The browser's own "networkidle" comes only once
   * for each document, perhaps at the start gate already.
   */
  waitForIdle(): Promise<void>;
};

/** How many times slower than usual the pages run, to simulate a cheap phone. */
export const SLOWDOWN = Number(process.env.CORLA_SLOWED ?? 1);

/**
 * For steps that must not wait for a service that hangs: shorter than the app's own timeouts, but long enough for a
 * busy machine. A slowed page gets almost the 30 seconds after which a request ends.
 */
export const SHORT_TIMEOUT = { timeout: Math.min(9000 * SLOWDOWN, 29_000) };

const servicesUrl = `http://localhost:${servicesPort(process.env)}`;

type Options = {
  /**
   * The sizes of the system bars, behind which a phone renders the app. In a split window, the navigation bar is at the
   * right.
   */
  bars?: { bottom: number; right?: number; top: number };
  locale?: string;
  /** The region that the shopper has selected before, such as "JP". */
  region?: string;
  timezoneId?: string;
  /**
   * True for a device on which the member has not answered the questions for permissions, which then cover the first
   * screen.
   */
  isNewDevice?: boolean;
  /** The text of a QR code in front of the camera. */
  cameraCode?: string;
};

/** The keys that `completedSteps.ts` stores once the member has answered. */
const ONBOARDING_KEYS = ['postAuthOnboardingNotificationsCompleted', 'postAuthOnboardingLocationCompleted'];

/** A browser for each QR code, since the camera's image is set when the browser starts; and the shared one. */
const browsers = new Map<string | undefined, Promise<Browser>>();
/** The logs of all open apps. */
const pageLogs: PageLog[] = [];

function launch(cameraCode?: string): Promise<Browser> {
  const launchBrowser = () =>
    sharedBrowser.chromium.launch({
      args: cameraCode
        ? [
            '--use-fake-device-for-media-stream',
            '--use-fake-ui-for-media-stream',
            `--use-file-for-fake-video-capture=${createQRCodeVideo(cameraCode)}`,
          ]
        : SHARED_BROWSER_ARGS,
      executablePath: process.env.CORLA_CHROMIUM,
    });
  const browser =
    browsers.get(cameraCode) ?? (cameraCode ? launchBrowser() : getSharedBrowser(launchBrowser));
  browsers.set(cameraCode, browser);
  return browser;
}

export async function createApp({
  bars,
  isNewDevice = false,
  locale = 'en-US',
  region,
  cameraCode,
  timezoneId = 'UTC',
}: Options = {}): Promise<App> {
  const session = randomUUID();
  const browser = await launch(cameraCode);
  const device = {
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    locale,
    timezoneId,
    extraHTTPHeaders: { [SESSION_HEADER]: session },
  };
  const canShareDevice = !cameraCode && locale === 'en-US' && timezoneId === 'UTC';
  const context = canShareDevice
    ? await acquireDevice(browser, servicesUrl, device)
    : await browser.newContext(device);
  const page = await context.newPage();
  const devTools = await context.newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  page.setDefaultTimeout(30_000 * SLOWDOWN);
  if (bars) await devTools.send('Emulation.setSafeAreaInsetsOverride', { insets: bars });
  const pageLog = recordPage(page);
  pageLogs.push(pageLog);
  if (!isNewDevice) {
    await page.addInitScript((names) => {
      for (const name of names) if (top === window) localStorage.setItem(`corla/${name}`, 'true');
    }, ONBOARDING_KEYS);
  }
  if (region) {
    await page.addInitScript((name) => top === window && localStorage.setItem('corla/region', name), region);
  }
  const errors: string[] = [];
  page.on('console', (message) => message.type() === 'error' && errors.push(message.text()));
  page.on('pageerror', (error) => errors.push(String(error)));

  return {
    ...controlServices(servicesUrl, session),
    page,
    errors,
    open: async (path) => void (await page.goto(servicesUrl + path)),
    waitForIdle: pageLog.waitForIdle,
  };
}

/** Saves the logs of a failed test, and returns their folder and their last lines. */
export const saveLogs = (test: string): Promise<string> => savePageLogs(test, pageLogs);

export async function closeApps(): Promise<void> {
  await Promise.all(pageLogs.splice(0).map(({ page }) => releaseDevice(page.context())));
}

/** Closes the browsers of a test file. The shared one stays, unless a test has left its device in use. */
export async function closeBrowsers(): Promise<void> {
  for (const [cameraCode, browser] of browsers)
    if (cameraCode || isDeviceInUse()) await (await browser).close();
}
