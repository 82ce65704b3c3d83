import { storeRows } from '@services/vosk/data/stores.data';
import { type App, createApp } from '@tests/harness/app';
import { getButton, press, waitForMessage } from '@tests/harness/buttons';
import { followLink } from '@tests/harness/followLink';
import { DRAWING, openDrawing } from '@tests/harness/openDrawing';
import { drawingCheckoutJS } from '@/screens/drawings/DrawingCheckout/drawingCheckoutJS';

const getCheckout = ({ page }: App) => page.frameLocator('iframe[title=Checkout]');

async function pay(app: App): Promise<void> {
  await getCheckout(app).getByRole('button', { name: 'Pay now' }).press('Enter');
  await getCheckout(app).getByText('Your order is confirmed.').waitFor();
}

async function goToCheckout(app: App): Promise<void> {
  await press(app, '9.5');
  await press(app, 'Enter Drawing');
  await getCheckout(app).getByText('Halden Runner Last Light').waitFor();
}

/** Expects the confirmation, and the entry in the member's own list. */
async function expectEntry(app: App): Promise<void> {
  const { page } = app;
  await page.getByRole('heading', { name: 'Entry Received' }).waitFor();
  await press(app, 'Shop Corla');
  await page.getByRole('heading', { name: 'Drawings Entered' }).waitFor();
  await page.getByRole('button', { name: 'Halden Runner Last Light' }).waitFor();
}

const countEntryCarts = async (app: App) =>
  (await app.getReceivedRequests()).filter(
    ({ body }) => body.includes('mutation cartCreate') && body.includes('_hash'),
  ).length;

test('an entry is completed at the checkout', async () => {
  const app = await openDrawing();
  await press(app, 'Select a Size');
  await press(app, '9.5');
  await app.page.getByRole('button', { name: 'Enter Drawing' }).dblclick();
  await pay(app);
  // The drawing loads first. Its new entry must not cause a second request for the list.
  await app.intercept({ service: 'vosk', match: 'query drawingEntries', delayMs: 1500 });
  const { length } = await app.getReceivedRequests();
  await press(app, 'Close');
  await expectEntry(app);
  expect(await countEntryCarts(app)).toBe(1);
  const lists = (await app.getReceivedRequests())
    .slice(length)
    .filter(({ body }) => body.includes('query drawingEntries'));
  expect(lists).toHaveLength(1);
});

test('a link closes the confirmation of an entry, and shows its own screen', async () => {
  const app = await openDrawing();
  const { page } = app;
  await goToCheckout(app);
  await pay(app);
  await followLink(app, 'shop/PDP/wadden-runner-pine');
  await page.getByRole('heading', { name: 'Wadden Runner' }).waitFor();
  await app.waitForIdle();
  expect(await page.getByTitle('Checkout').count()).toBe(0);
  expect(await page.getByRole('heading', { name: 'Entry Received' }).count()).toBe(0);
  await page.goBack();
  await getButton(app, 'Entered').waitFor();
});

test('the confirmation stays until the shopper leaves it, even if the drawing loads late', async () => {
  const app = await openDrawing(`/shop${DRAWING}`);
  await goToCheckout(app);
  await pay(app);
  await app.intercept({ service: 'vosk', match: 'query drawing(', delayMs: 6000 });
  const lateResponse = app.page.waitForResponse((response) =>
    Boolean(response.request().postData()?.includes('query drawing(')),
  );
  await press(app, 'Close');
  await app.page.getByRole('heading', { name: 'Entry Received' }).waitFor();
  await (await lateResponse).finished();
  await app.page.waitForTimeout(500);
  await expectEntry(app);
});

test('a checkout that cannot be reached shows a notice, and can be opened again', async () => {
  const app = await openDrawing();
  await app.intercept({ service: 'storefront', match: '/cart/c/', dropsRequest: true });
  await press(app, '9.5');
  await press(app, 'Enter Drawing');
  await waitForMessage(app, 'An error has occurred. Please try again later.');
  await app.reset();
  await press(app, 'Enter Drawing');
  await app.page.getByTitle('Checkout').waitFor();
});

test('a shopper who leaves the checkout has not entered, and can try again with another size', async () => {
  const app = await openDrawing();
  await goToCheckout(app);
  await press(app, 'Close');
  await press(app, '10');
  await press(app, 'Enter Drawing');
  await getCheckout(app).getByText('10 × 1').waitFor();
  // With two carts, the shopper could pay twice.
  expect(await countEntryCarts(app)).toBe(1);
});

test('a checkout that fails once is loaded again, and a payment there counts as an entry, also after a restart', async () => {
  const app = await openDrawing();
  await app.setValue('areEntriesLate', true);
  await goToCheckout(app);
  const reloadResponse = app.page.waitForResponse((response) => response.url().includes('/cart/c/'));
  await getCheckout(app)
    .locator('body')
    .evaluate(() => {
      const details = { code: 'http_error', recoverable: true };
      parent.postMessage({ type: 'error', details }, '*');
    });
  await reloadResponse;
  await pay(app);
  await press(app, 'Close');
  await expectEntry(app);
  await app.page.goto(new URL(DRAWING, app.page.url()).href);
  await app.page.getByRole('button', { name: 'Entered', disabled: true }).filter({ visible: true }).waitFor();
});

/** Pays, but the confirmation is lost. */
async function payWithoutConfirmation(app: App): Promise<void> {
  await goToCheckout(app);
  await app.intercept({ service: 'storefront', match: 'thank-you', dropsResponse: true, times: 2 });
  const paid = app.page.waitForEvent('requestfailed', (request) => request.url().includes('thank-you'));
  await getCheckout(app).getByRole('button', { name: 'Pay now' }).press('Enter');
  await paid;
}

test('an entry counts even if the checkout could not confirm it', async () => {
  const app = await openDrawing();
  await payWithoutConfirmation(app);
  await press(app, 'Close');
  await expectEntry(app);
});

test('an entry whose confirmation was lost is found after a restart', async () => {
  const app = await openDrawing();
  await payWithoutConfirmation(app);
  await app.page.reload();
  await app.page.getByRole('button', { name: 'Entered', disabled: true }).filter({ visible: true }).waitFor();
});

/** Makes the cart look as old as one that may have expired: then only its checkout shows whether it was paid for. */
const makeCartLookOld = ({ page }: App) =>
  page.evaluate(() => {
    const key = 'corla/enteredDrawings-US';
    const [record] = JSON.parse(localStorage.getItem(key) ?? '');
    localStorage.setItem(key, JSON.stringify([{ ...record, openedAt: '2026-01-01T00:00:00Z' }]));
  });

test.each(['online', 'in a store'])(
  'an entry that no service has confirmed yet is not paid for again, %s, after a restart',
  async (location) => {
    const app = await openDrawing();
    const { page } = app;
    await app.setValue('areEntriesLate', true);
    await payWithoutConfirmation(app);
    await makeCartLookOld(app);
    await page.context().grantPermissions(['geolocation']);
    await page.reload();
    await press(app, '10');
    if (location === 'in a store') {
      await page.getByRole('switch', { name: 'In Store' }).click();
      await page.getByRole('radio', { name: 'Harbor Street' }).click();
    }
    await press(app, 'Enter Drawing');
    await page.getByRole('heading', { name: 'Entry Received' }).waitFor();
    expect(await countEntryCarts(app)).toBe(1);
    const entries = (await app.getReceivedRequests()).filter(({ body }) =>
      body.includes('drawingEntryInStoreCreate'),
    );
    expect(entries).toEqual([]);
  },
);

test('in a store one entry is made, even after several presses and lost responses', async () => {
  const app = await openDrawing();
  const { page } = app;
  const { latitude, longitude } = storeRows[0].address;
  await page.context().grantPermissions(['geolocation']);
  await page.context().setGeolocation({ latitude, longitude });
  await press(app, '9.5');
  await page.getByRole('switch', { name: 'In Store' }).click();
  await page.getByRole('radio', { name: 'Harbor Street' }).click();
  await app.intercept({ service: 'vosk', match: 'drawingEntryInStoreCreate', dropsResponse: true, times: 1 });
  await page.getByRole('button', { name: 'Enter Drawing' }).dblclick();
  await expectEntry(app);
});

test('the products at the end of a drawing load when the shopper scrolls near them', async () => {
  const app = await openDrawing();
  const { page } = app;
  await getButton(app, '9.5').waitFor();
  await app.waitForIdle();
  const areRequested = async () =>
    (await app.getReceivedRequests()).some(({ body }) => body.includes('"handle":"cart"'));
  expect(await areRequested()).toBe(false);
  await page.mouse.move(200, 400);
  await page.mouse.wheel(0, 2000);
  await page.getByText('You May Also Like').waitFor();
  expect(await areRequested()).toBe(true);
});

test('the stores are listed as soon as the app may use the location', async () => {
  const { page } = await openDrawing();
  await page.getByRole('switch', { name: 'In Store' }).click();
  await page.getByRole('button', { name: 'View Settings' }).waitFor();
  await page.context().grantPermissions(['geolocation']);
  await page.getByRole('radio', { name: 'Harbor Street' }).waitFor();
});

test('the script for a checkout’s web page reports the confirmation as soon as the order number appears', async () => {
  const { page } = await createApp();
  await page.setContent('<div id="new_customer_notification_subscription"></div>');
  const reportedOrder = page.evaluate(
    (script) =>
      new Promise<string>((postMessage) => {
        Object.assign(window, { ReactNativeWebView: { postMessage } });
        // biome-ignore lint/security/noGlobalEval: as a web view does.
        window.eval(script);
      }),
    drawingCheckoutJS,
  );
  await page.waitForTimeout(200);
  await page.evaluate(() => document.body.insertAdjacentHTML('beforeend', '<span class="os-order-number">'));
  expect(await reportedOrder).toBe('[object HTMLSpanElement]');
});
