import { type App, createApp } from '@tests/harness/app';
import { getButton } from '@tests/harness/buttons';
import { followLink } from '@tests/harness/followLink';
import { openPublishedPage } from '@tests/harness/publishedPage';
import { enterAsGuest, openAs } from '@tests/harness/signIn';

/** Runs in the page. Lists the shop's loaded images, with their size in relation to what is rendered of it. */
function measureImages(): [address: string, size: number][] {
  return Array.from(document.images).flatMap((image) => {
    const { height, width } = image.getBoundingClientRect();
    const { naturalHeight, naturalWidth, src } = image;
    if (!src.includes('cdn') || !naturalWidth || !width) return [];
    const rendered = Math.max(width / naturalWidth, height / naturalHeight) * devicePixelRatio;
    return [[src, 1 / rendered] as [string, number]];
  });
}

test.each<[string, string, () => Promise<App>]>([
  ['the magazine', 'the-linen-edit', () => openAs('june', '/discover')],
  ["the member's home", 'cards', () => openAs('june', '/loyalty')],
  ['a published page', 'products', () => openPublishedPage('shop-window')],
])('%s requests no image that is much larger than it is rendered', async (_place, urlPart, open) => {
  const app = await open();
  const { page } = app;
  await page.waitForFunction(
    (url) => Array.from(document.images).some(({ naturalWidth, src }) => naturalWidth && src.includes(url)),
    `/${urlPart}/`,
  );
  await app.waitForIdle();
  const images = await page.evaluate(measureImages);
  expect(images.length).toBeGreaterThan(0);
  expect(images.filter(([, size]) => size > 1.5)).toEqual([]);
});

test.each(['/account/orders', '/discover/give-it-a-year'])(
  'at %s no image is loaded for the covered screen below',
  async (path) => {
    const app = await openAs('june', path);
    const { page } = app;
    await page.getByRole('tablist').first().waitFor();
    // Opens the link again, without the start gate and its images.
    await page.reload();
    await app.waitForIdle();
    const requestedUrls = await page.evaluate(() =>
      performance.getEntriesByType('resource').flatMap(({ name }) => (name.includes('cdn') ? name : [])),
    );
    expect(requestedUrls.filter((url) => !/denim|moor-straight-jean/.test(url))).toEqual([]);
  },
);

test('a row of drawings loads the nearest images, and the others once it is swiped', async () => {
  const { page } = await openAs('june', '/for-you');
  const getImage = (product: string) => page.locator(`img[src*="/${product}/"]`).last();
  await getImage('court-low-n-9-chalk').waitFor();
  const last = getImage('caravel-tote-n-1-clay');
  await expect(last.count()).resolves.toBe(0);
  await getImage('halden-runner-last-light-plum').hover();
  await page.mouse.wheel(80, 0);
  await last.waitFor();
});

test("a product's video waits for its thumbnail", async () => {
  const app = await createApp();
  const { page } = app;
  const releaseThumbnail = await app.hold({ service: 'pictures', match: 'wadden-runner-pine/front_' });
  await app.open('/shop/PDP/wadden-runner-pine');
  await enterAsGuest(app);
  await getButton(app, 'Play Button').waitFor();
  await expect(page.locator('video').count()).resolves.toBe(0);
  await releaseThumbnail();
  await page.locator('video').waitFor({ state: 'attached' });
});

test("a product's video has a player only while it is visible, since phones support few", async () => {
  const app = await openAs('june', '/shop/PDP/wadden-runner-pine');
  const player = app.page.locator('video');
  await player.waitFor({ state: 'attached' });
  await getButton(app, 'Navigate Right Button').click();
  await player.waitFor({ state: 'detached' });
  await getButton(app, 'Navigate Left Button').click();
  await player.waitFor({ state: 'attached' });
  await followLink(app, 'shop/cart');
  await player.waitFor({ state: 'detached' });
});
