import { type App, createApp } from '@tests/harness/app';

/** Each comes in one size, and there are some. */
const TOTE = 'linden-tote-cobalt';
const MUG = 'umber-mug-ink';

const getButton = ({ page }: App, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).first();

const enter = (app: App) => getButton(app, 'Continue As Guest').click();

const waitForBag = ({ page }: App, count: number) =>
  page.getByRole('heading', { name: `My Bag (${count})` }).waitFor();

/** Puts something in, and looks how many there are now. */
async function add(app: App, handle: string, count: number): Promise<void> {
  await app.open(`/shop/PDP/${handle}`);
  await enter(app);
  // What else the page offers can be bought there, too.
  await app.page.getByRole('button', { name: 'Add to Bag' }).last().click();
  await getButton(app, /view my bag/i).click();
  await waitForBag(app, count);
}

/** A guest who has put things into the bag, and looks at it. */
async function fillBag(...handles: string[]): Promise<App> {
  const app = await createApp();
  for (const [index, handle] of handles.entries()) await add(app, handle, index + 1);
  return app;
}

test('a bag is changed, something is taken back, and everything is paid for', async () => {
  const app = await fillBag(TOTE, MUG);
  const { page } = app;
  await getButton(app, 'Increase Button').click();
  await waitForBag(app, 3);
  await getButton(app, 'Remove').click();
  await waitForBag(app, 1);
  await getButton(app, 'Undo').click();
  await waitForBag(app, 2);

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

test('what sells out while it lies in the bag keeps nobody from buying the rest', async () => {
  const app = await fillBag(TOTE, MUG);
  const { page } = app;
  await app.setValue('stock', { [TOTE]: 0 });
  await page.reload();
  await enter(app);
  await page.getByText('Remove 1 unavailable items to continue.').waitFor();
  expect(await getButton(app, 'Checkout').count()).toBe(0);
  await getButton(app, 'Remove All').click();
  await getButton(app, 'Checkout').waitFor();

  // The last one is gone before the shopper asks for another.
  await app.setValue('stock', { [MUG]: 0 });
  await getButton(app, 'Increase Button').click();
  await page.getByText('Umber Mug - Ink has sold out and left your bag.').waitFor();
  await page.getByText('Your bag is empty').waitFor();
});

test('one press puts in one thing, though the browser repeats a request whose connection has broken', async () => {
  const app = await fillBag(TOTE);
  for (const [index, handle] of [MUG, TOTE].entries()) {
    await app.order({ service: 'storefront', match: 'cartLinesAdd', lose: true, times: 1 });
    await add(app, handle, index + 2);
  }
  const sent = (await app.received()).filter(({ body }) => body.includes('cartApiLinesAdd'));
  expect(sent).toHaveLength(4);
});

test('a storefront that goes in the middle of a change leaves the bag as it really is', async () => {
  const app = await fillBag(TOTE);
  const { page } = app;
  const quantity = page.getByLabel('Quantity', { exact: true });
  await app.order({ service: 'storefront', drop: true });
  const failure = page.waitForEvent('requestfailed');
  await getButton(app, 'Increase Button').click();
  expect(await quantity.textContent()).toBe('2');
  await failure;
  await app.reset();
  await page.getByText("This change didn't get through. Please try again.").waitFor();
  expect(await quantity.textContent()).toBe('1');

  // It does what it is asked for, and can't say so; the browser asks twice by itself.
  await app.order({ service: 'storefront', match: 'cartLinesUpdate', lose: true, times: 2 });
  await getButton(app, 'Increase Button').click();
  await waitForBag(app, 2);
  expect(await quantity.textContent()).toBe('2');
});

test('what was paid for is not ordered again, though nobody heard the shop say thank you', async () => {
  const app = await fillBag(TOTE);
  const { page } = app;
  await getButton(app, 'Checkout').click();
  const pay = page.frameLocator('iframe[title=Checkout]').getByRole('button', { name: 'Pay now' });
  await app.order({ service: 'storefront', match: 'thank_you', lose: true });
  const failure = page.waitForEvent('requestfailed');
  await pay.press('Enter');
  await failure;
  await page.getByRole('button', { name: 'Close', exact: true }).click();
  await page.getByText('Your last bag was paid for, or it has expired.').waitFor();
  await app.reset();
  await getButton(app, 'See which').click();
  await page.getByText('This cart has already been checked out.').waitFor();
  await page.getByText('Your bag is empty').waitFor();
  await page.getByText('Your last bag was paid for, or it has expired.').waitFor({ state: 'hidden' });

  await app.open(`/shop/PDP/${MUG}`);
  await enter(app);
  await page.getByRole('button', { name: 'Add to Bag' }).last().click();
  await getButton(app, /view my bag/i).click();
  await waitForBag(app, 1);
});

test('the tab bar tells how many things are in the bag as soon as the shop can be reached', async () => {
  const app = await fillBag(TOTE);
  const { page } = app;
  const tab = page.getByRole('tab', { name: 'BAG' });
  await app.order({ service: 'storefront', drop: true });
  await page.reload();
  await enter(app);
  await tab.getByText('…').waitFor();
  await app.reset();
  await page.getByRole('tab', { name: 'SHOP' }).click();
  await tab.getByText('1').waitFor();

  // A refusal may cost the bag something.
  await app.open(`/shop/PDP/${TOTE}`);
  await enter(app);
  await tab.getByText('1').waitFor();
  await app.setValue('stock', { [TOTE]: 0 });
  await page.getByRole('button', { name: 'Add to Bag' }).last().click();
  await tab.getByText('1').waitFor({ state: 'hidden' });
  await tab.click();
  await page.getByText('Linden Tote - Cobalt has sold out and left your bag.').waitFor();
});
