import { env } from '@framework/env/env';
import { storeRows } from '@services/vosk/data/stores.data';
import { type App, createApp } from '@tests/harness/app';
import { followLink } from '@tests/harness/followLink';
import { swipe } from '@tests/harness/gestures';
import { openForYou, publishPosts } from '@tests/harness/publishedPage';
import { enterAsGuest, enterEmail, passGate, signOut } from '@tests/harness/signIn';
import { waitFor } from '@tests/harness/waitFor';
import { waitForVisibleText } from './feed/navigation';

const text = (value: string) => ({ private_type: 'Text', text: value });

/** A post with a title and a story, for either feed. */
const toPost = (name: string) => ({
  id: name.toLowerCase().replaceAll(' ', '-'),
  published: 0,
  message: JSON.stringify({
    id: name.toLowerCase().replaceAll(' ', '-'),
    title: name,
    content: {
      private_type: 'Card',
      private_blocks: [text(name)],
      containers: { middleContainer: { private_blocks: [text(name)] } },
      actions: { type: 'story' },
      story: { private_type: 'story', private_blocks: [text(`All about ${name}`)] },
    },
  }),
});

/** Sets the posts that the service returns for a feed: "visible" is Discover, and "discover" is For You. */
const publish = (app: App, tag: 'visible' | 'discover', ...names: string[]) =>
  app.intercept({
    service: 'engagement',
    match: `"tags":"${tag}"`,
    status: 200,
    body: { tags: [], posts: names.map(toPost) },
  });

const getFeed = ({ page }: App, name: string, selected: boolean) =>
  page.getByRole('tab', { name, exact: true, selected });

const turnPage = ({ page }: App) => swipe(page, { x: 200, y: 750 }, { x: 200, y: 100 });
const pull = ({ page }: App) => swipe(page, { x: 200, y: 200 }, { x: 200, y: 500 });

async function openAsGuest(path = '/'): Promise<App> {
  const app = await createApp();
  await publish(app, 'visible', 'Linen', 'Denim', 'Rain');
  await publish(app, 'discover', 'Good to see you');
  await app.open(path);
  await enterAsGuest(app);
  return app;
}

test('an idle app does not re-render, not even its hidden tabs', async () => {
  const app = await openAsGuest();
  const waitUntilIdle = () =>
    app.page.waitForFunction(
      () =>
        new Promise((resolve) => {
          const observer = new MutationObserver(() => resolve(false));
          observer.observe(document.body, { attributes: true, subtree: true });
          setTimeout(() => resolve(true), 500);
        }),
    );
  await waitForVisibleText(app, 'Linen');
  await waitUntilIdle();
  await app.page.getByRole('tab', { name: 'DRAWINGS' }).tap();
  await app.page.getByRole('tab', { name: 'DRAWINGS', selected: true }).waitFor();
  await waitUntilIdle();
});

test('the app opens on a magazine, and closing a story returns to its page', async () => {
  const app = await openAsGuest();
  await waitForVisibleText(app, 'Linen');
  await turnPage(app);
  await waitForVisibleText(app, 'Denim');
  await app.page.getByText('Denim', { exact: true }).tap();
  await waitForVisibleText(app, 'All about Denim');
  expect(new URL(app.page.url()).pathname).toBe('/discover/denim');
  await app.page.getByRole('button', { name: 'Back' }).filter({ visible: true }).tap();
  await waitForVisibleText(app, 'Denim');
  // A press on the selected tab returns to the first page.
  await app.page.getByRole('tab', { name: 'HOME', selected: true }).tap();
  await waitForVisibleText(app, 'Linen');
  expect(app.errors).toEqual([]);
});

test('parts of a feed that cannot be rendered are left out, and all others can be read and pressed', async () => {
  const app = await createApp();
  const broken = (id: string, content: unknown) => ({
    id,
    published: 0,
    message: JSON.stringify({ id, content }),
  });
  await app.intercept({
    service: 'engagement',
    match: '"tags":"discover"',
    status: 200,
    body: {
      tags: null,
      posts: [
        toPost('First'),
        broken('unknown', { private_type: 'Hologram', private_blocks: [text('Hologram')] }),
        broken('empty', null),
        broken('carousel', { private_type: 'ImageCarousel', items: [null, 7, {}], options: 'wide' }),
        broken('film', { private_type: 'Video', source: { src: { uri: 1 } } }),
        broken('grid', { private_type: 'GridWall', items: 'all', options: null }),
        { id: 'no-json', published: 'never', message: '<html>' },
        toPost('Last'),
      ],
    },
  });
  await app.open('/for-you');
  await enterAsGuest(app);
  await waitForVisibleText(app, 'First');
  await app.page.getByText('Last', { exact: true }).tap();
  await waitForVisibleText(app, 'All about Last');
  await expect(app.page.getByText('Hologram').count()).resolves.toBe(0);
});

test('For You is beside the magazine, and opens by a link, by its name and by a swipe', async () => {
  const app = await openAsGuest('/for-you');
  await waitForVisibleText(app, 'Good to see you');
  await getFeed(app, 'Discover', false).tap();
  await waitForVisibleText(app, 'Linen');
  await followLink(app, 'for-you');
  await waitForVisibleText(app, 'Good to see you');
  await swipe(app.page, { x: 40, y: 400 }, { x: 350, y: 400 });
  await waitForVisibleText(app, 'Linen');
  await swipe(app.page, { x: 350, y: 400 }, { x: 40, y: 400 });
  await waitForVisibleText(app, 'Good to see you');
  await getFeed(app, 'For You', true).waitFor();
});

test('For You renders distant posts only once the shopper scrolls on', async () => {
  const app = await createApp();
  const tall = (value: string) => ({ ...text(value), containerStyle: { height: 500 } });
  const names = ['One', 'Two', 'Three', 'Four', 'Five', 'Six', 'Seven'];
  await publishPosts(app, Object.fromEntries(names.map((name) => [name, tall(name)])));
  await openForYou(app);
  await app.page.getByText('Four', { exact: true }).waitFor({ state: 'attached' });
  await expect(app.page.getByText('Seven', { exact: true }).count()).resolves.toBe(0);
  await app.page.mouse.move(200, 500);
  await app.page.mouse.wheel(0, 100);
  await app.page.getByText('Seven', { exact: true }).waitFor({ state: 'attached' });
});

test('pull-to-refresh loads new posts, but not twice in quick succession', async () => {
  const app = await createApp();
  await app.page.clock.install();
  await publish(app, 'visible', 'Old');
  await app.open('/');
  await enterAsGuest(app);
  await waitForVisibleText(app, 'Old');
  await app.reset();
  await publish(app, 'visible', 'New');
  const spinner = app.page.getByTestId('refresh-spinner');
  await pull(app);
  await spinner.waitFor();
  await spinner.waitFor({ state: 'hidden' });
  await waitForVisibleText(app, 'Old');
  await app.page.clock.fastForward(15_000);
  await pull(app);
  await waitForVisibleText(app, 'New');
});

test("a member's last posts are available without the service, and removed at the sign-out", async () => {
  const app = await createApp();
  await publish(app, 'visible', 'For June');
  await app.open('/');
  await passGate(app);
  await waitForVisibleText(app, 'For June');
  await app.reset();
  await app.intercept({ service: 'engagement', status: 503 });
  await app.page.reload();
  await waitForVisibleText(app, 'For June');

  await signOut(app);
  await app.page.getByRole('tab', { name: 'HOME' }).click();
  await waitForVisibleText(app, 'Retry');
  await expect(app.page.getByText('For June').count()).resolves.toBe(0);
  await app.page.reload();
  await enterAsGuest(app);
  await waitForVisibleText(app, 'Retry');
  await expect(app.page.getByText('For June').count()).resolves.toBe(0);
  // The posts load automatically once the connection is back.
  await app.page.context().setOffline(true);
  await app.reset();
  await publish(app, 'visible', 'For everybody');
  await app.page.context().setOffline(false);
  await waitForVisibleText(app, 'For everybody');
});

test("a page's video can be started and paused above the tabs, and plays again after its end", async () => {
  const app = await createApp();
  const { page } = app;
  await page.addInitScript(() => {
    const { play } = HTMLMediaElement.prototype;
    HTMLMediaElement.prototype.play = async () => {
      HTMLMediaElement.prototype.play = play;
      throw new DOMException('It has sound, and nothing was pressed yet.', 'NotAllowedError');
    };
  });
  const media = {
    settings: { muted: true },
    src: `https://${env.engagement.imageHost}/files/lanterns.mp4`,
    type: 'video',
  };
  const content = {
    private_type: 'StackableCard',
    containers: { backgroundContainer: { media }, middleContainer: { private_blocks: [text('Lanterns')] } },
  };
  const posts = [{ id: 'lanterns', published: 0, message: JSON.stringify({ id: 'lanterns', content }) }];
  await app.intercept({
    service: 'engagement',
    match: '"tags":"visible"',
    status: 200,
    body: { tags: [], posts },
  });
  await app.open('/');
  await enterAsGuest(app);
  const waitForVideo = (isPlaying: boolean) =>
    page.waitForFunction((shouldPlay) => document.querySelector('video')?.paused === !shouldPlay, isPlaying);
  const setSpeed = (playbackRate: number) =>
    page
      .locator('video')
      .evaluate((video, speed) => Object.assign(video, { playbackRate: speed }), playbackRate);
  await page.getByRole('button', { name: 'Play' }).first().tap();
  await waitForVideo(true);
  // The pause button is where the gate's button was: an immediate tap on it would count as the second of a double tap.
  await page.waitForFunction(() => (document.querySelector('video')?.currentTime ?? 0) > 0.5);
  await setSpeed(0.1);
  const pauseButton = page.getByRole('button', { name: 'Pause' });
  expect((await pauseButton.boundingBox())?.height).toBeGreaterThanOrEqual(24);
  await pauseButton.tap();
  await waitForVideo(false);
  await page.getByRole('button', { name: 'Play' }).tap();
  await setSpeed(16);
  await page.waitForFunction(() => document.querySelector('video')?.ended);
  await setSpeed(0.1);
  await page.getByRole('button', { name: 'Play' }).first().tap();
  await waitForVideo(true);
  await page.getByRole('button', { name: 'Pause' }).waitFor();
});

test('a member who has just signed in does not see the posts for guests', async () => {
  const app = await openAsGuest();
  await waitForVisibleText(app, 'Linen');
  await app.page.getByRole('tab', { name: 'LOYALTY' }).click();
  await app.reset();
  await app.intercept({ service: 'engagement', match: 'fetchContent', delayMs: 2000 });
  await app.page.getByRole('button', { name: 'Sign In to Corla' }).last().click();
  await enterEmail(app);
  await app.page.getByRole('tab', { name: 'HOME' }).click();
  await expect(app.page.getByText('Linen', { exact: true }).count()).resolves.toBe(0);
  await waitForVisibleText(app, 'Linen, from the first warm day');
});

const store = { ID: '1', name: 'Harbor Street', customData: { store: 'harbor-street' } };

/** Signs a member in, and simulates their visit to a store. */
async function enterStore(posts: readonly object[], status = 200) {
  const app = await createApp();
  const { page } = app;
  await page.context().grantPermissions(['geolocation']);
  await page.context().setGeolocation(storeRows[0].address);
  await app.intercept({
    service: 'engagement',
    match: 'in-store_harbor-street',
    status,
    body: { tags: [], posts },
  });
  await app.open('/');
  await passGate(app);
  const bar = page.getByRole('button', { name: 'Harbor Street' });
  // Repeated, since visits are noticed only once the app watches for stores.
  await waitFor(
    async () => expect(await bar.isVisible()).toBe(true),
    async () => {
      await page.evaluate((zone) => Reflect.get(globalThis, 'corlaZones').enter(zone), store);
      await page.waitForTimeout(200);
    },
  );
  return { app, bar, page };
}

test('the page of a store can be opened over every tab, and disappears when the shopper leaves', async () => {
  const { app, bar, page } = await enterStore([toPost('Tea is ready')]);
  await page.getByRole('tab', { name: 'SHOP' }).tap();
  await page.getByText('Tea is ready').waitFor({ state: 'attached' });
  // The Tab key must not lead into the closed page.
  await bar.press('Tab');
  await expect(page.locator('[aria-hidden=true] :focus').count()).resolves.toBe(0);
  const searchBar = page.getByRole('searchbox', { name: 'Search Bar' });
  await searchBar.waitFor();
  await bar.tap();
  await waitForVisibleText(app, 'Tea is ready');
  expect(await searchBar.count()).toBe(0);
  await page.getByRole('button', { name: 'Close Button' }).tap();
  await bar.waitFor();
  await searchBar.waitFor();
  await followLink(app, 'app/storeOverlay');
  await waitForVisibleText(app, 'Tea is ready');
  await page.evaluate((zone) => Reflect.get(globalThis, 'corlaZones').exit(zone), store);
  await page.getByText('Tea is ready').waitFor({ state: 'detached' });
});

test("a store's notification that starts the app opens the page of the store", async () => {
  const { app, page } = await enterStore([toPost('Tea is ready')]);
  await app.intercept({ service: 'storefront', match: 'store_data', delayMs: 1500 });
  await app.open('/app/storeOverlay');
  await page.getByRole('button', { name: 'Close Button' }).waitFor();
});

test('the page of a store closes when the shopper goes to another screen', async () => {
  const { app, bar, page } = await enterStore([toPost('Tea is ready')]);
  const openStorePage = async () => {
    // A quick second tap on a moving sheet would be ignored.
    await page.waitForTimeout(500);
    await bar.tap();
    await bar.waitFor({ state: 'detached' });
  };
  await page.getByRole('tab', { name: 'SHOP' }).tap();
  await openStorePage();
  await page.goBack();
  await bar.waitFor();
  await page.getByRole('tab', { name: 'SHOP', selected: true }).waitFor();

  await openStorePage();
  await page.getByRole('tab', { name: 'SHOP' }).tap();
  await bar.waitFor();
  await openStorePage();
  await followLink(app, 'shop/brands');
  await page.waitForURL('**/shop/brands');
  await bar.waitFor();
  await openStorePage();
  await page.getByText('Tea is ready', { exact: true }).tap();
  await bar.waitFor();
  await waitForVisibleText(app, 'All about Tea is ready');
});

const NO_NEWS = 'Nothing new from this store right now. Enjoy your visit.';

test.each([
  ['without news', 200, NO_NEWS, 'Retry'],
  ['whose news can’t be loaded', 503, 'Retry', NO_NEWS],
])('the page of a store %s says so', async (_case, status, visibleText, hiddenText) => {
  const { app, bar, page } = await enterStore([], status);
  await bar.tap();
  await waitForVisibleText(app, visibleText);
  await expect(page.getByText(hiddenText).count()).resolves.toBe(0);
});
