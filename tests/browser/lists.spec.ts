import { type App, createApp } from '@tests/harness/app';
import { swipe } from '@tests/harness/gestures';
import { enterAsGuest, openAs, openAsGuest } from '@tests/harness/signIn';
import { waitFor } from '@tests/harness/waitFor';

const getTile = ({ page }: App, name: RegExp | string) =>
  page.getByLabel(name).filter({ visible: true }).first();

const listPages = async (app: App) =>
  (await app.getReceivedRequests()).filter(({ body }) => body.includes('"operationName":"productIndex"'));

const countPages = async (app: App) => (await listPages(app)).length;

/** Returns how often the list was loaded from its beginning. */
const countLoads = async (app: App) =>
  (await listPages(app)).filter(({ body }) => !body.includes('"after"')).length;

/** The scroll position of the visible list. */
const getOffset = ({ page }: App) =>
  page.evaluate(() =>
    Math.max(
      ...[...document.querySelectorAll('*')]
        .filter((element) => element.checkVisibility({ visibilityProperty: true }))
        .map(({ scrollTop }) => scrollTop),
    ),
  );

async function scroll({ page }: App, distance: number): Promise<void> {
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, distance);
}

/** Waits until the visible list has this scroll position. */
const waitForOffset = (app: App, offset: number) =>
  waitFor(async () => expect(await getOffset(app)).toBe(offset));

/** Pulls the list down by this distance in points. */
const pull = ({ page }: App, distance: number) =>
  swipe(page, { x: 200, y: 300 }, { x: 200, y: 300 + distance });

/** Waits until the visible list stops moving, and returns its scroll position. */
async function waitForScrollEnd(app: App): Promise<number> {
  let offset = -1;
  await waitFor(
    async () => expect(await getOffset(app)).toBe(offset),
    async () => {
      offset = await getOffset(app);
      await app.page.waitForTimeout(300);
    },
  );
  return offset;
}

/** The center of a product's image that is completely visible. Its colors and its heart are outside of it. */
const findImage = ({ page }: App) =>
  page.evaluate(() => {
    const boxes = [...document.images].map((image) => image.getBoundingClientRect());
    const box = boxes.find(({ bottom, top, width }) => width > 100 && top > 60 && bottom < innerHeight - 80);
    if (!box) throw new Error('No image is completely visible.');
    return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
  });

/**
 * Opens a product and returns the list's scroll position. It may take a second tap, since the first one only stops a
 * moving list.
 */
const openProduct = (app: App): Promise<number> =>
  waitFor(
    async () => {
      const offset = await waitForScrollEnd(app);
      const { x, y } = await findImage(app);
      await app.page.touchscreen.tap(x, y);
      await app.page.waitForURL(/PDP/, { timeout: 5000 });
      return offset;
    },
    () => app.waitForIdle(),
  );

test('a long list loads further pages while it is scrolled, and keeps its position when the shopper comes back', async () => {
  const app = await openAsGuest('/shop/pindex/everything');
  await getTile(app, /Field High/).waitFor();
  // The first page alone must not load the others.
  expect(await countPages(app)).toBe(1);
  await waitFor(async () => {
    await scroll(app, 2000);
    expect(await countPages(app)).toBeGreaterThanOrEqual(4);
  });

  await waitForScrollEnd(app);
  expect(await app.page.locator('img').count()).toBeLessThan(150);
  const offset = await openProduct(app);
  await app.page.getByText('Description').waitFor();
  await app.page.goBack();
  await app.page.getByText('Description').waitFor({ state: 'hidden' });
  await waitForOffset(app, offset);
});

test('after sorting, a member’s collection is scrolled to its first product', async () => {
  const app = await openAs('june', '/id/pindex/mens-sneakers');
  const { page } = app;
  await page.locator('[role=link] img').first().waitFor();
  // The member's card scrolls away automatically.
  await waitFor(async () => expect(await getOffset(app)).toBeGreaterThan(0));
  const top = await waitForScrollEnd(app);
  await scroll(app, 500);
  await waitForScrollEnd(app);
  await page.getByRole('button', { name: 'Filter & Sort' }).click();
  await page.getByRole('radio', { name: 'Price, low to high' }).click();
  await page.getByRole('button', { name: 'Apply' }).click();
  await getTile(app, 'Briar High - Mustard').waitFor();
  expect(await waitForScrollEnd(app)).toBe(top);
});

test('the End key loads only one more page of a list', async () => {
  const app = await openAsGuest('/shop/pindex/everything');
  const tile = getTile(app, /Field High/);
  await tile.waitFor();
  await tile.press('End');
  await waitFor(async () => expect(await countPages(app)).toBe(2));
  await waitForScrollEnd(app);
  expect(await countPages(app)).toBe(2);
});

test('a press on the title scrolls to the top, where pull-to-refresh reloads the list', async () => {
  const app = await openAsGuest('/shop/pindex/gone-for-good');
  const { page } = app;
  await page.getByText('SOLD OUT').first().waitFor();
  await scroll(app, 1500);
  await waitForOffset(app, 1500);
  await pull(app, 180);
  await page.getByRole('button', { name: 'Gone for Good' }).click();
  await waitForOffset(app, 0);
  // Too short.
  await pull(app, 70);
  await app.waitForIdle();
  expect(await countLoads(app)).toBe(1);

  await pull(app, 180);
  await page.getByTestId('refresh-spinner').waitFor();
  await page.getByTestId('refresh-spinner').waitFor({ state: 'hidden' });
  expect(await countLoads(app)).toBe(2);
});

test.each([
  ['a collection', '/shop/pindex/new-arrivals'],
  ['a department', '/shop/pindex/kids'],
  ["a member's collection", '/id/pindex/new-arrivals'],
])(
  'after sorting, %s is scrolled to its first product, even if it was sorted that way before',
  async (_page, path) => {
    const app = await openAs('june', path);
    const { page } = app;
    const press = (name: string) =>
      page.getByRole('button', { name, exact: true }).filter({ visible: true }).last().click();
    const waitForPrices = () => page.getByText(/^\$\d/).filter({ visible: true }).first().waitFor();
    await waitForPrices();
    // The member's card above the list has scrolled away automatically.
    const top = await waitForScrollEnd(app);
    // The list may move by one line of a name, for tiles that were measured late.
    const isAtTop = async () => expect(Math.abs((await getOffset(app)) - top)).toBeLessThan(30);
    for (const name of ['Price, low to high', 'A-Z', 'Price, low to high']) {
      await scroll(app, 1500);
      await waitForOffset(app, top + 1500);
      // The tab bar disappears soon after the scrolling, and the button moves into its place.
      await page.getByRole('button', { name: 'Filter & Sort' }).press('Enter');
      await page.getByRole('radio', { name }).click();
      await press('Apply');
      await waitFor(isAtTop);
      await waitForPrices();
      await waitForScrollEnd(app);
      await isAtTop();
    }
  },
);

const SCREEN_HEIGHT = 844;

/** Posts as tall as the screen, which the magazine and For You both show. */
const posts = Array.from({ length: 7 }, (_, index) => {
  const id = `Post ${index}`;
  const blocks = {
    private_blocks: [{ private_type: 'Text', text: id, containerStyle: { height: SCREEN_HEIGHT } }],
  };
  const content = { private_type: 'Card', ...blocks, containers: { middleContainer: blocks } };
  return { id, published: 0, message: JSON.stringify({ id, content }) };
});

const waitForPost = ({ page }: App, index: number) =>
  page.getByText(`Post ${index}`).filter({ visible: true }).waitFor();

async function openPosts(path: string): Promise<App> {
  const app = await createApp();
  await app.intercept({
    service: 'engagement',
    match: 'fetchContent',
    status: 200,
    body: { tags: [], posts },
  });
  await app.open(path);
  await enterAsGuest(app);
  await waitForPost(app, 0);
  // A browser restores no position on pages that are not rendered yet.
  await app.page.getByText('Post 2').waitFor({ state: 'attached' });
  await app.waitForIdle();
  return app;
}

test.each([
  [
    'For You, which has just stopped',
    '/for-you',
    (app: App) => scroll(app, 4 * SCREEN_HEIGHT),
    'scrollend',
    4,
  ],
  ['the magazine, which has just stopped', '/', (app: App) => scroll(app, 2 * SCREEN_HEIGHT), 'scrollend', 2],
])('switching tabs doesn’t leave %s between two pages', async (_list, path, move, event, index) => {
  const app = await openPosts(path);
  const { page } = app;
  // Pressed by a script in the page: the tab must open before the list reports its last position, 100 ms after the
  // movement.
  await page.evaluate((type) => {
    const tabs = [...document.querySelectorAll<HTMLElement>('[role=tab]')];
    const tab = tabs.find(({ textContent }) => textContent === 'BAG');
    addEventListener(type, () => setTimeout(() => tab?.click(), 60), { capture: true, once: true });
  }, event);
  await move(app);
  await page.getByRole('tab', { name: 'BAG', selected: true }).waitFor();
  await app.waitForIdle();
  await page.getByRole('tab', { name: 'HOME' }).click();
  expect(await waitForScrollEnd(app)).toBe(index * SCREEN_HEIGHT);
  await waitForPost(app, index);
});

test('a list that another tab hides while it scrolls is not rendered at its top', async () => {
  const app = await openPosts('/for-you');
  const { page } = app;
  await scroll(app, 5 * SCREEN_HEIGHT);
  await page.getByText('Post 0').waitFor({ state: 'detached' });
  await waitForScrollEnd(app);
  // Both by a script in the page: the scroll event must arrive only once the list is hidden.
  await page.evaluate(() => {
    const list = [...document.querySelectorAll('*')].find(({ scrollTop }) => scrollTop > 0);
    const tabs = [...document.querySelectorAll<HTMLElement>('[role=tab]')];
    if (list) list.scrollTop -= 10;
    tabs.find(({ textContent }) => textContent === 'BAG')?.click();
  });
  await page.getByRole('tab', { name: 'BAG', selected: true }).waitFor();
  await app.waitForIdle();
  expect(await page.getByText('Post 0').count()).toBe(0);
});
