import { execFileSync } from 'node:child_process';
import { randomUUID } from 'node:crypto';
import { servicesPort } from '@config/deployment';
import { type Order, type Received, SESSION_HEADER } from '@services/core/steering';
import { type Browser, type BrowserContext, chromium, type Page } from 'playwright-core';

/** The app in a phone-sized browser of its own, with the services steered for it alone. */
export type App = {
  page: Page;
  /** What the page wrote to its console as errors. */
  errors: string[];
  order(order: Order): Promise<void>;
  setValue(name: string, value: unknown): Promise<void>;
  received(): Promise<Received[]>;
  /** Opens a path of the app, as a link from outside would. */
  open(path: string): Promise<void>;
};

const servicesAddress = `http://localhost:${servicesPort(process.env)}`;

type Options = { locale?: string; timezoneId?: string };

let browser: Promise<Browser> | undefined;
const contexts: BrowserContext[] = [];

function launch(): Promise<Browser> {
  browser ??= chromium.launch({
    executablePath: execFileSync('which', ['chromium'], { encoding: 'utf8' }).trim(),
  });
  return browser;
}

export async function createApp({ locale = 'en-US', timezoneId = 'UTC' }: Options = {}): Promise<App> {
  const session = randomUUID();
  const context = await (await launch()).newContext({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    locale,
    timezoneId,
    extraHTTPHeaders: { [SESSION_HEADER]: session },
  });
  contexts.push(context);
  const page = await context.newPage();
  const errors: string[] = [];
  page.on('console', (message) => message.type() === 'error' && errors.push(message.text()));
  page.on('pageerror', (error) => errors.push(String(error)));

  const control = async (method: string, path: string, body?: unknown) => {
    const response = await fetch(`${servicesAddress}/control/${session}/${path}`, {
      method,
      body: body === undefined ? null : JSON.stringify(body),
    });
    if (!response.ok) throw new Error(`The services refused ${method} ${path}.`);
    return response;
  };
  return {
    page,
    errors,
    order: async (order) => void (await control('POST', 'orders', order)),
    setValue: async (name, value) => void (await control('PUT', `values/${name}`, value)),
    received: async () => (await control('GET', 'received')).json(),
    open: async (path) => void (await page.goto(servicesAddress + path)),
  };
}

export async function closeApps(): Promise<void> {
  await Promise.all(contexts.splice(0).map((context) => context.close()));
}

export async function closeBrowser(): Promise<void> {
  await (await browser)?.close();
}
