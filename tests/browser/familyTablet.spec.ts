import { type App, createApp, SLOWDOWN } from '@tests/harness/app';
import { press } from '@tests/harness/buttons';
import { followLink } from '@tests/harness/followLink';
import { enterEmail, passGate, signOut } from '@tests/harness/signIn';
import { tabRoutes } from '@/navigation/routes';
import { waitForVisibleText } from './feed/navigation';

const examples: Record<string, string> = {
  ':categoryId': 'new-arrivals',
  ':drawingId': '401',
  ':id': 'wadden-runner-pine',
  ':momentId': '101',
  ':offerId': '20101',
  ':orderId': '8597144',
  ':type': 'faq',
};

/** The paths of all screens. For those that every tab has, the path in the loyalty tab. */
const paths = tabRoutes
  .filter(({ name, screen, tab }) => name === screen || tab === 'AccountTab')
  .map(({ path }) => path.replace(/:\w+/g, (parameter) => examples[parameter] ?? parameter));

/** Strings that identify June: her names, addresses and phone numbers, her searches, and the key to her checkout. */
const JUNE = /june@|june%(25)*40|Okafor|Linden Street|Harbor Way|7185550142|5105550117|checkoutUrl/i;

const pageContains = (pattern: string) => new RegExp(pattern, 'i').test(document.documentElement.innerHTML);

/** Opens all screens, and returns the paths of those that contain June's data. */
async function findScreensWithData(app: App): Promise<string[]> {
  const { page } = app;
  const pathsWithData: string[] = [];
  for (const path of paths) {
    await followLink(app, path);
    await page.waitForTimeout(150);
    if (await page.evaluate(pageContains, JUNE.source)) pathsWithData.push(path);
  }
  return pathsWithData;
}

/** Opens June's unpaid checkout of a drawing, and the web page on which she returns an order. */
async function openCheckoutAndReturn(app: App): Promise<void> {
  const { page } = app;
  await followLink(app, 'drawingsLaunched/402');
  await press(app, '9.5');
  await press(app, 'Enter Drawing');
  await page.frameLocator('iframe[title=Checkout]').getByRole('button', { name: 'Pay now' }).waitFor();
  await press(app, 'Close');
  await followLink(app, 'shop/query?keyword=okafor');
  await followLink(
    app,
    `cart/external?uri=${encodeURIComponent('https://www.corla.test/pages/returns?email=june@corla.test')}`,
  );
  await page.locator('iframe[src*=june]').waitFor();
}

/** Returns all text that the device stores, and the names of its secrets. */
const readDevice = ({ page }: App) =>
  page.evaluate(
    () =>
      new Promise<{ texts: string; secrets: string[] }>((resolve) => {
        const opening = indexedDB.open('corla-secure');
        opening.onsuccess = () => {
          const reading = opening.result.transaction('items').objectStore('items').getAllKeys();
          reading.onsuccess = () =>
            resolve({ texts: JSON.stringify({ ...localStorage }), secrets: reading.result.map(String) });
        };
      }),
  );

const readReports = ({ page }: App) =>
  page.evaluate(() => JSON.stringify(Reflect.get(globalThis, 'corlaRecorded').splice(0)));

// All screens are opened three times.
jest.setTimeout(120_000 * SLOWDOWN);

test('no data of a customer is left on a shared tablet after signing out', async () => {
  const app = await createApp();
  await app.page.addInitScript(() => top === window && localStorage.setItem('corla/DrawingFTUE', 'accepted'));
  await app.open('/');
  await passGate(app);
  await waitForVisibleText(app, 'HOME');
  await findScreensWithData(app);
  await followLink(app, 'account/personal-details');
  await app.page.waitForFunction(pageContains, JUNE.source);
  await openCheckoutAndReturn(app);
  expect((await readDevice(app)).texts).toMatch(JUNE);

  await app.intercept({ service: 'identity', match: 'id_token_hint', status: 503 });
  await followLink(app, 'loyalty');
  await signOut(app);
  await app.waitForIdle();
  await readReports(app);
  const device = await readDevice(app);
  expect(device.texts).not.toMatch(JUNE);
  // The token that ends the session at the identity service, and the app's salt for the hashes of drawing entries.
  expect(device.secrets).toEqual([
    'Customer-Account-Service/customer-account-farewell:shop-us.localhost',
    'default/8',
  ]);
  expect(await findScreensWithData(app)).toEqual([]);

  await followLink(app, 'loyalty');
  await press(app, 'Sign In to Corla');
  await enterEmail(app, 'sam@corla.test');
  await app.page.getByText('Sam').first().waitFor();
  expect(await findScreensWithData(app)).toEqual([]);
  expect(await readReports(app)).not.toMatch(JUNE);
});
