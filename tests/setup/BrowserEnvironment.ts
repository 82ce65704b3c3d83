import type { Circus } from '@jest/types';
import { TestEnvironment } from 'jest-environment-node';
import { type Browser, type BrowserContext, chromium, type Page } from 'playwright-core';

/** The browser of a worker, which its test files share, although each loads its own modules. */
export type SharedBrowser = {
  chromium: typeof chromium;
  browser?: Browser;
  device?: {
    context: BrowserContext;
    /** Shows an image of the app's origin, whose renderer process would otherwise end with the other pages. */
    keepAlivePage: Page;
  };
};

const sharedBrowser: SharedBrowser = { chromium };

/**
 * The environment of browser tests. `sharedBrowser` is the browser of their worker, and `runningTest` provides a test's
 * outcome to code that runs after it.
 */
export default class BrowserEnvironment extends TestEnvironment {
  override async setup(): Promise<void> {
    await super.setup();
    this.global.sharedBrowser = sharedBrowser;
  }

  async handleTestEvent(event: Circus.Event): Promise<void> {
    if (event.name === 'test_start') this.global.runningTest = event.test;
  }

  override async teardown(): Promise<void> {
    // The browser closes with its worker. Jest's own process, which may run tests too, would wait for it.
    if (!process.send) await sharedBrowser.browser?.close();
    await super.teardown();
  }
}
