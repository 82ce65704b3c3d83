/*
 * Follows a guest from a product link through choosing a size, filling the bag and browsing the
 * images, including a slow storefront and a size that sells out. The tests share one way of
 * opening the shoe, and change the stock or the storefront's answers only after that, so the page
 * itself has loaded normally.
 */
import { type App, createApp } from '@tests/harness/app';
import { getButton } from '@tests/harness/buttons';

/** A shoe with a video and four images, in several colors. */
const RUNNER = 'wadden-runner-pine';
const SIZE = '9';

/** Opens the shoe's page by a link, as a guest. */
async function openRunner(): Promise<App> {
  const app = await createApp();
  await app.open(`/shop/PDP/${RUNNER}`);
  await getButton(app, 'Continue As Guest').click();
  await app.page.getByRole('heading', { name: 'Wadden Runner' }).waitFor();
  return app;
}

const chooseSize = (app: App) => getButton(app, SIZE).click();
const bagSheet = 'Item Added To Your Bag';

test('a link leads to a product, its size goes into the bag, and the back button returns', async () => {
  const app = await openRunner();
  const { page, errors } = app;
  await getButton(app, 'Select a Size').click();
  await chooseSize(app);
  await getButton(app, 'Add to Bag').click();
  await page.getByText(bagSheet).waitFor();
  await page.getByText(`Size: ${SIZE}`).waitFor();
  await getButton(app, 'View My Bag (1)').click();
  await page.getByRole('heading', { name: 'My Bag (1)' }).waitFor();
  // The sheet still takes presses while it fades out.
  await page.getByText(bagSheet).waitFor({ state: 'hidden' });
  await page.goBack();
  await page.getByRole('heading', { name: 'Wadden Runner' }).waitFor();
  // The product was opened by a link, yet the shop has to lie below it, though the test never
  // visited it.
  await page.goBack();
  await page.getByRole('tab', { name: 'SHOP', selected: true }).waitFor();
  expect(errors).toEqual([]);
});

test('a storefront that is slow, and fails during an addition, adds the product once', async () => {
  const app = await openRunner();
  const { page } = app;
  await chooseSize(app);
  // The delay keeps the addition pending during the second click. The first reply is then lost, so
  // the app has to try again without ending up with two items.
  await app.intercept({
    service: 'storefront',
    match: 'cartCreate',
    delayMs: 1500,
    dropsResponse: true,
    times: 1,
  });
  const button = getButton(app, 'Add to Bag');
  await button.click();
  // Without force, the click would wait for a button that is disabled or covered, and so not test
  // a hasty second tap.
  await button.click({ force: true });
  await page.getByText(bagSheet).waitFor();
  await getButton(app, 'View My Bag (1)').waitFor();
});

test('a size that sells out while the shopper looks at it is reported, and removed from the page', async () => {
  const app = await openRunner();
  const { page } = app;
  await chooseSize(app);
  // The size was chosen while in stock, so the app learns of the change when it adds the product.
  await app.setValue('stock', { [RUNNER]: 0 });
  await getButton(app, 'Add to Bag').click();
  await page.getByText('This selection is now sold out').waitFor();
  await getButton(app, 'Sold Out').waitFor();
  // Counting doesn't wait, so the button's "Sold Out" has to appear first.
  expect(await getButton(app, SIZE).count()).toBe(0);
});

test('images can be browsed and enlarged, and the current one stays visible after the zoom is closed', async () => {
  const app = await openRunner();
  const { page } = app;
  const waitForImage = (name: string) =>
    getButton(app, 'Product Image').locator(`img[src*="/${name}_"]`).first().waitFor();
  await getButton(app, 'Pause Button').click();
  await getButton(app, 'Navigate Right Button').click();
  await waitForImage('front');
  await getButton(app, 'Product Image').click();
  await getButton(app, 'Close Button').waitFor();
  await getButton(app, 'Navigate Right Button').click();
  // Zooming is animated or delayed at the app's discretion, so the next step polls the width: in a
  // window of 390 pixels, an image must exceed 741.
  await page.mouse.dblclick(195, 400);
  await page.waitForFunction(() =>
    [...document.images].some((image) => image.getBoundingClientRect().width > 1.9 * innerWidth),
  );
  await page.goBack();
  await getButton(app, 'Close Button').waitFor({ state: 'hidden' });
  // One step to the right in the enlarged view led from "front" to "pair", and the page has to
  // have followed.
  await waitForImage('pair');
});
