import { component, createPage } from '@services/app-builder/component';
import { publishScreen } from '@services/testing/publishScreen';
import { type App, createApp } from '@tests/harness/app';
import { followLink } from '@tests/harness/followLink';
import { openForYou, pageContent, publishPosts } from '@tests/harness/publishedPage';
import { enterAsGuest, openAs, openAsGuest } from '@tests/harness/signIn';
import { waitFor } from '@tests/harness/waitFor';
import type { Page } from 'playwright-core';
import { waitForVisibleText } from './feed/navigation';

/**
 * Reloads the page, and measures the layout shift until all these strings are there: the moved fraction of the screen
 * times the distance.
 */
async function measureLayoutShift(page: Page, ...texts: string[]): Promise<number> {
  await page.addInitScript(() => {
    let shift = 0;
    new PerformanceObserver((list) => {
      for (const entry of list.getEntries()) shift += Reflect.get(entry, 'value');
      Reflect.set(window, 'layoutShift', shift);
    }).observe({ type: 'layout-shift' });
  });
  await page.reload();
  for (const text of texts) await page.getByText(text).first().waitFor();
  return page.evaluate(() => Reflect.get(window, 'layoutShift') ?? 0);
}

/** Waits until the device has stored the current height of a post with this text. */
const waitForHeight = (page: Page, id: string, expectedText: string) =>
  page.waitForFunction(
    ([key, text]) => {
      const height = JSON.parse(localStorage.getItem('corla/postHeights') ?? '{}')[key];
      const boxes = [...document.querySelectorAll('div')];
      return boxes.some((box) => box.offsetHeight === Math.round(height) && box.textContent.includes(text));
    },
    [`390 ${id}`, expectedText] as const,
  );

/** The space is reserved for three seconds, which several late responses in a row would exceed. */
async function respondAtOnce({ intercept }: App): Promise<void> {
  for (const service of ['app-builder', 'customerAccount', 'engagement', 'identity', 'storefront', 'vosk'])
    await intercept({ service, delayMs: 0 });
}

test('For You reserves the space for its widgets, so that its layout does not shift when it is opened again', async () => {
  const app = await openAs('june', '/for-you');
  const { page } = app;
  await waitForHeight(page, 'your-drawings-CreateContent', 'Live Drawings');
  await waitForHeight(page, 'your-earlyaccess-CreateContent', 'Early Access');
  await respondAtOnce(app);
  expect(await measureLayoutShift(page, 'Live Drawings', 'Early Access')).toBeLessThan(0.01);
});

test('at its first opening For You renders from the top, without layout shifts or requests for images far below', async () => {
  const app = await openAs('june', '/');
  const { page } = app;
  // The posts depend on the member's record, which loads after the first screen.
  await app.waitForIdle();
  // The token is not delayed, since the app doesn't wait long for it.
  await app.intercept({ service: 'vosk', match: 'query ', delayMs: 700 });
  await followLink(app, 'for-you');
  await page.getByText('Here is what we put aside for you.').waitFor();
  // Posts that aren't visible yet may still move, which the browser would count.
  const { requestedImages, moved } = await page.evaluate(
    () =>
      new Promise<{ requestedImages: string[]; moved: string[] }>((resolve) => {
        const positions = new Map<Element, number>();
        const requestedImages = new Set<string>();
        const moved: string[] = [];
        let frame = 0;
        const check = () => {
          for (const text of document.querySelectorAll('[dir=auto]')) {
            const { y } = text.getBoundingClientRect();
            const isSeen = y > 0 && y < innerHeight && text.checkVisibility({ opacityProperty: true });
            const last = positions.get(text);
            if (isSeen && last !== undefined && Math.abs(last - y) > 1) moved.push(text.textContent);
            if (isSeen) positions.set(text, y);
            else positions.delete(text);
          }
          frame = requestAnimationFrame(check);
        };
        check();
        // Not done in `check`, since the app may render the posts further down before the next frame.
        const record = () => {
          for (const { src } of document.images) requestedImages.add(src);
          if (!document.body.textContent?.includes('Spring Preview')) return;
          observer.disconnect();
          cancelAnimationFrame(frame);
          resolve({ requestedImages: [...requestedImages], moved });
        };
        const observer = new MutationObserver(record);
        observer.observe(document.body, { attributeFilter: ['src'], childList: true, subtree: true });
        record();
      }),
  );
  expect(moved).toEqual([]);
  expect(requestedImages.filter((url) => /gifts|look-garden-wall|look-first-frost/.test(url))).toEqual([]);
});

test.each(['For You', 'a story'])(
  'in %s, a published page that loads late does not push down the content below it',
  async (location) => {
    const app = await createApp();
    const { page } = app;
    const sale = component(
      'SerializableView',
      { style: { height: 300 } },
      component('SerializableText', { text: 'Sale' }),
    );
    await publishScreen(app, 'sale', createPage(sale));
    await app.intercept({ service: 'app-builder', delayMs: 1000 });
    const late = {
      private_type: 'Container',
      items: [{ private_type: 'Text', text: 'Today' }, pageContent('sale')],
    };
    const below = { private_type: 'Text', text: 'Further down' };
    await page.addInitScript(() => {
      const positions = new Set<number>();
      Reflect.set(window, 'getPositions', () => [...positions]);
      const check = () => {
        const text = [...document.querySelectorAll('[dir=auto]')].find(
          ({ textContent }) => textContent === 'Further\u00a0down' || textContent === 'Further down',
        );
        if (text?.checkVisibility({ opacityProperty: true })) positions.add(text.getBoundingClientRect().y);
        requestAnimationFrame(check);
      };
      check();
    });
    if (location === 'For You') {
      await publishPosts(app, { late, below });
      await openForYou(app);
    } else {
      const content = { private_type: 'story', story: { private_blocks: [late, below] } };
      const body = { id: 'late', published: 0, message: JSON.stringify({ id: 'late', content }) };
      await app.intercept({ service: 'engagement', match: 'fetchPost/late', status: 200, body });
      await app.open('/discover/late');
      await enterAsGuest(app);
    }
    await page.getByText('Sale', { exact: true }).waitFor();
    // The text is rendered before it is visible.
    await page.waitForFunction(() => Reflect.get(window, 'getPositions')().length > 0);
    await app.waitForIdle();
    expect(await page.evaluate(() => Reflect.get(window, 'getPositions')())).toHaveLength(1);
  },
);

test('the visible post stays in its place when the widgets above it load late', async () => {
  const app = await openAs('june', '/');
  const { page } = app;
  await app.waitForIdle();
  for (const service of ['app-builder', 'storefront', 'vosk']) await app.intercept({ service, hang: true });
  await followLink(app, 'for-you');
  await waitForVisibleText(app, 'Turn on notifications');
  const post = page.getByText('Denim repairs, while you wait');
  await page.mouse.move(385, 500);
  const getPosition = async () => ((await post.isVisible()) ? (await post.boundingBox())?.y : undefined);
  await waitFor(
    async () => expect(await getPosition()).toBeLessThanOrEqual(600),
    async () => {
      await page.mouse.wheel(0, 200);
      await page.waitForTimeout(100);
    },
  );
  await page.context().setOffline(true);
  await page.waitForTimeout(1000);
  const position = await getPosition();
  await app.reset();
  await page.context().setOffline(false);
  await page.getByText('The shop window').waitFor();
  await page.waitForTimeout(1000);
  expect(await getPosition()).toBe(position);
});

test('a row of products has its final height from the start', async () => {
  const { page } = await openAs('june', '/cart');
  await page.getByText('Recommended For You').waitFor();
  expect(await measureLayoutShift(page, 'Recommended For You', 'Pre-Order')).toBeLessThan(0.01);
});

test('a product stays in its place when the name of its collection loads late', async () => {
  const app = await createApp();
  const { page } = app;
  await app.intercept({ service: 'storefront', match: 'mens-sneakers', status: 500 });
  await app.open('/shop/PDP/linden-tote-cobalt?categoryId=mens-sneakers');
  await page.getByRole('button', { name: 'Continue As Guest' }).click();
  const name = page.getByRole('heading', { name: 'Linden Tote' });
  await name.waitFor();
  await app.waitForIdle();
  const position = await name.boundingBox();
  await app.reset();
  await page.evaluate(() => ['offline', 'online'].forEach((type) => void dispatchEvent(new Event(type))));
  await page.getByRole('link', { name: 'Mens Sneakers' }).waitFor();
  expect(await name.boundingBox()).toEqual(position);
});

test("a product's page starts with all details, which stay in their places when the rest loads", async () => {
  const app = await openAsGuest('/shop/pindex/mens-footwear');
  const { page } = app;
  await page.getByText('Field High', { exact: true }).first().hover();
  const productResponse = page.waitForResponse((response) =>
    Boolean(response.request().postData()?.includes('query product(')),
  );
  await page.mouse.down();
  await productResponse;
  await app.waitForIdle();
  await page.evaluate(() => {
    const layouts = new Set<string>();
    Reflect.set(window, 'layouts', layouts);
    const check = () => {
      const name = [...document.querySelectorAll('h1')].find((title) => title.textContent === 'Field High');
      const details = [...(name?.parentElement?.parentElement?.querySelectorAll('[dir=auto], button') ?? [])];
      const visibleDetails = details.filter((detail) => detail.checkVisibility({ opacityProperty: true }));
      if (visibleDetails.length)
        layouts.add(visibleDetails.map((detail) => detail.getBoundingClientRect().y).join());
      requestAnimationFrame(check);
    };
    check();
  });
  await page.mouse.up();
  await page.getByText('Recommended For You').waitFor();
  expect(await page.evaluate(() => [...Reflect.get(window, 'layouts')])).toHaveLength(1);
});

test.each([
  ['/cart', 'storefront', 'gift_bag_product', 'Add a Gift Bag Set', 'Recommended For You'],
  ['/shop', 'storefront', 'collection', 'The Linen Edit', 'New for Men'],
  ['/shop/brands', 'vosk', 'customer', 'Favorite Brands (3)', '19 North'],
  ['/shop/pindex/everything', 'storefront', 'availability', 'Read More', 'Field High'],
  ['/shop/pindex/new-arrivals', 'storefront', 'query metaobject', 'Earth Tones', 'Lumen Knit Polo'],
  ['/shop/pindex/early-access', 'vosk', 'EarlyAccess', 'Early Access Rules', 'Reed Half-Zip Fleece'],
] as const)(
  'at %s, content that loads late does not push down what is below it',
  async (path, service, match, late, below) => {
    const app = await openAs('june', '/shop/PDP/linden-tote-mustard');
    const { page } = app;
    await page.getByRole('button', { name: 'Add to Bag' }).last().click();
    await page.getByText('Item Added To Your Bag').waitFor();
    await app.open(path);
    await page.getByText(late).first().waitFor();
    await app.intercept({ service, match, delayMs: 1500 });
    await respondAtOnce(app);
    expect(await measureLayoutShift(page, late, below)).toBeLessThan(0.001);
  },
);

test('a story reserves the space for its products until they have loaded', async () => {
  const app = await openAs('june', '/discover/winter-lookbook');
  await app.page.setViewportSize({ height: 2000, width: 390 });
  await app.page.getByText('Camden Overcoat').waitFor();
  await app.intercept({ service: 'engagement', match: '/products/', delayMs: 800 });
  expect(await measureLayoutShift(app.page, 'Hazel Down Jacket', 'Camden Overcoat')).toBeLessThan(0.01);
});

test('a member never sees the screens for guests at the start, even if their record loads late', async () => {
  const app = await openAs('june', '/for-you');
  const { page } = app;
  const greeting = page.getByText('June', { exact: true });
  await greeting.waitFor();
  await app.waitForIdle();
  await app.intercept({ service: 'customerAccount', delayMs: 4000 });
  await page.addInitScript(() => {
    new MutationObserver(() => {
      const text = document.body?.textContent ?? '';
      if (/Join Corla|(?<!June)Good \w+\./.test(text)) Reflect.set(window, 'wasGuest', true);
    }).observe(document, { childList: true, subtree: true });
  });
  await page.reload();
  await greeting.waitFor();
  await page.getByText('Live Drawings').waitFor();
  expect(await page.evaluate(() => Reflect.get(window, 'wasGuest'))).toBeUndefined();
});

test('a member who opens a product for members at the start never sees that it is not available', async () => {
  const app = await openAs('june', '/shop/PDP/wmns-osier-runner-steel');
  const { page } = app;
  const title = page.getByRole('heading', { name: 'WMNS Osier Runner' });
  await title.waitFor();
  await app.intercept({ service: 'customerAccount', delayMs: 1500 });
  await page.addInitScript(() => {
    new MutationObserver(() => {
      if (document.body?.textContent?.includes('not available')) Reflect.set(window, 'wasUnavailable', true);
    }).observe(document, { childList: true, subtree: true });
  });
  await page.reload();
  await title.waitFor();
  expect(await page.evaluate(() => Reflect.get(window, 'wasUnavailable'))).toBeUndefined();
});
