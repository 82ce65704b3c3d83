import { type App, createApp } from '@tests/harness/app';
import { waitForMessage } from '@tests/harness/buttons';
import { enterAsGuest } from '@tests/harness/signIn';

/** Products with a single size and enough stock. */
const TOTE = 'linden-tote-cobalt';
const MUG = 'umber-mug-ink';

const getButton = ({ page }: App, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).first();

const waitForBag = ({ page }: App, count: number) =>
  page.getByRole('heading', { name: `My Bag (${count})` }).waitFor();

/** Adds a product to the bag, and waits for this number of items in it. */
async function add(app: App, handle: string, count: number): Promise<void> {
  await app.open(`/shop/PDP/${handle}`);
  await enterAsGuest(app);
  // The page also offers other products, whose buttons come first.
  await app.page.getByRole('button', { name: 'Add to Bag' }).last().click();
  await getButton(app, /view my bag/i).click();
  await waitForBag(app, count);
}

/** Opens the bag of a guest who has added these products. */
async function fillBag(...handles: string[]): Promise<App> {
  const app = await createApp();
  for (const [index, handle] of handles.entries()) await add(app, handle, index + 1);
  return app;
}

test('a bag can be changed, a change undone, and everything paid for', async () => {
  const app = await fillBag(TOTE, MUG);
  const { page } = app;
  await getButton(app, 'Increase Button').click();
  await waitForBag(app, 3);
  await getButton(app, 'Remove').click();
  await waitForBag(app, 1);
  await getButton(app, 'Undo').click();
  await waitForBag(app, 2);
  const restoredLine = page.getByRole('link', { name: 'Umber Mug - Ink' }).filter({ visible: true });
  expect((await restoredLine.first().boundingBox())?.y).toBeGreaterThan(0);

  await getButton(app, 'Checkout').click();
  const checkout = page.frameLocator('iframe[title=Checkout]');
  await checkout.getByText('Umber Mug').waitFor();
  await checkout.getByRole('button', { name: 'Pay now' }).press('Enter');
  await checkout.getByText('Your order is confirmed.').waitFor();
  await page.getByRole('button', { name: 'Close', exact: true }).click();
  await page.getByText('Your bag is empty').waitFor();
  await getButton(app, 'Shop Now').click();
  await page.getByRole('tab', { name: 'SHOP', selected: true }).waitFor();
});

test('"Checkout" is busy until the checkout opens, so that a second press opens no other one', async () => {
  const app = await fillBag(TOTE);
  const { page } = app;
  let releaseScript = () => {};
  const isReleased = new Promise<void>((resolve) => {
    releaseScript = resolve;
  });
  const script = '**/web/checkoutDialog*.js';
  await page.route(script, async (route) => {
    await isReleased;
    await route.continue();
  });
  const scriptRequest = page.waitForRequest(script);
  const button = getButton(app, 'Checkout');
  await button.click();
  await scriptRequest;
  await page.waitForTimeout(500);
  expect(await button.getAttribute('aria-busy')).toBe('true');
  releaseScript();
  await page.getByTitle('Checkout').waitFor();
});

test('a product that sells out in the bag does not stop the shopper from buying the rest', async () => {
  const app = await fillBag(TOTE, MUG);
  const { page } = app;
  await app.setValue('stock', { [TOTE]: 0 });
  await page.reload();
  await enterAsGuest(app);
  await page.getByText('Remove 1 unavailable item to continue.').waitFor();
  expect(await getButton(app, 'Checkout').count()).toBe(0);
  // The button is further down here, and the rest of the bag has to scroll into view.
  await page.setViewportSize({ width: 390, height: 360 });
  await getButton(app, 'Remove All').click();
  await getButton(app, 'Checkout').waitFor();
  const title = await page.getByRole('heading', { name: 'My Bag (1)' }).elementHandle();
  await page.waitForFunction((top) => top && top.getBoundingClientRect().top >= 0, title);

  // The last item in stock is sold before the shopper presses the button.
  await app.setValue('stock', { [MUG]: 0 });
  await getButton(app, 'Increase Button').click();
  await page.getByText('Umber Mug - Ink has sold out and left your bag.').waitFor();
  await page.getByText('Your bag is empty').waitFor();
});

test('a product that sells out just before the checkout is not paid for, and the rest is', async () => {
  const app = await fillBag(TOTE, MUG);
  const { page } = app;
  await app.setValue('stock', { [TOTE]: 0 });
  await getButton(app, 'Checkout').click();
  await page.getByText(/ has sold out and left your bag/).waitFor();
  await getButton(app, 'Checkout').click();
  await page.frameLocator('iframe[title=Checkout]').getByRole('button', { name: 'Pay now' }).waitFor();
});

test('"Add to Bag" adds one item to a line, even if the browser repeats a request after a broken connection', async () => {
  const app = await fillBag(TOTE, MUG);
  await app.intercept({ service: 'storefront', match: 'cartLinesUpdate', dropsResponse: true, times: 1 });
  await add(app, TOTE, 3);
  const sent = (await app.getReceivedRequests()).filter(({ body }) =>
    body.includes('mutation cartApiLinesUpdate'),
  );
  // A browser repeats only requests over a reused connection.
  expect(sent.length).toBeGreaterThan(1);
});

test('the bag shows its real contents after the storefront has failed during a change', async () => {
  const app = await fillBag(TOTE);
  const { page } = app;
  const quantity = page.getByLabel('Quantity', { exact: true });
  await app.intercept({ service: 'storefront', match: 'cartLinesUpdate', dropsRequest: true });
  await getButton(app, 'Increase Button').click();
  expect(await quantity.textContent()).toBe('2');
  await page.getByText("This change didn't get through. Please try again.").waitFor();
  await app.reset();
  expect(await quantity.textContent()).toBe('1');

  // The storefront makes the change, but its responses are lost, including the one to the browser's own retry.
  await app.intercept({ service: 'storefront', match: 'cartLinesUpdate', dropsResponse: true, times: 2 });
  await getButton(app, 'Increase Button').click();
  await waitForBag(app, 2);
  expect(await quantity.textContent()).toBe('2');
});

test("a paid bag is not ordered again, even if the shop's confirmation was lost", async () => {
  const app = await fillBag(TOTE);
  const { page } = app;
  await getButton(app, 'Checkout').click();
  const pay = page.frameLocator('iframe[title=Checkout]').getByRole('button', { name: 'Pay now' });
  await app.intercept({ service: 'storefront', match: 'thank-you', dropsResponse: true });
  const failure = page.waitForEvent('requestfailed', (request) => request.url().includes('thank-you'));
  await pay.press('Enter');
  await failure;
  await page.getByRole('button', { name: 'Close', exact: true }).click();
  // Presses that begin before the checkout has closed don't count.
  await page.locator('iframe[title=Checkout]').waitFor({ state: 'detached' });
  await page.getByText('Your last bag was paid for, or it has expired.').waitFor();
  await app.reset();
  await getButton(app, 'See which').click();
  await page.getByText('This cart has already been checked out.').waitFor();
  await page.getByText('Your bag is empty').waitFor();
  await page.getByText('Your last bag was paid for, or it has expired.').waitFor({ state: 'hidden' });

  await app.open(`/shop/PDP/${MUG}`);
  await enterAsGuest(app);
  await page.getByRole('button', { name: 'Add to Bag' }).last().click();
  await getButton(app, /view my bag/i).click();
  await waitForBag(app, 1);
});

test('the tab bar shows the number of items as soon as the shop can be reached', async () => {
  const app = await fillBag(TOTE);
  const { page } = app;
  const tab = page.getByRole('tab', { name: 'BAG' });
  await app.intercept({ service: 'storefront', dropsRequest: true });
  await page.reload();
  await enterAsGuest(app);
  await tab.getByText('…').waitFor();
  await app.reset();
  await page.getByRole('tab', { name: 'SHOP' }).click();
  await tab.getByText('1').waitFor();

  // After a refusal, the bag may have fewer items.
  await app.open(`/shop/PDP/${TOTE}`);
  await enterAsGuest(app);
  await tab.getByText('1').waitFor();
  const button = page.getByRole('button', { name: 'Add to Bag' }).last();
  // A page that is loaded after the sale has no such button.
  await button.waitFor();
  await app.setValue('stock', { [TOTE]: 0 });
  await button.click();
  await tab.getByText('1').waitFor({ state: 'hidden' });
  await waitForMessage(app, 'This selection is now sold out');
  await tab.click();
  await page.getByText('Linden Tote - Cobalt has sold out and left your bag.').waitFor();
});
