import { publishedPage } from '@services/engagement/magazine/blocks';
import { type App, createApp } from '@tests/harness/app';
import { press } from '@tests/harness/buttons';
import { followLink } from '@tests/harness/followLink';
import { passGate } from '@tests/harness/signIn';
import { waitFor } from '@tests/harness/waitFor';
import { g } from '@/core/guards/g';
import { waitForVisibleText } from './feed/navigation';

/* Checks the data that the outside services receive during a visit. */

const text = (value: string) => ({ private_type: 'Text', text: value });

const toPost = (id: string, content: object) => ({
  id,
  published: 0,
  message: JSON.stringify({ id, title: id, content }),
});

const magazine = toPost('Linen', {
  private_type: 'StackableCard',
  actions: { type: 'story' },
  containers: { middleContainer: { private_blocks: [text('Linen is back')] } },
  story: { private_type: 'story', private_blocks: [text('All about linen')] },
});

const forYou = [
  toPost('Empty', { private_type: 'Container' }),
  toPost('Favorites', publishedPage('wishlist-portal')),
  // Shows a skeleton at first, but the bag is empty.
  toPost('Bag', publishedPage('mybag-portal')),
  toPost('Help', { private_type: 'DismissibleBanner', items: [text('Ask us')], link: '/account/help' }),
  toPost('Long', { ...text('And so on'), containerStyle: { height: 3000 } }),
  toPost('Below', text('Far below')),
];

/** Opens the app at its start gate. Behind it, the feeds have these posts. */
async function openGate(): Promise<App> {
  const app = await createApp();
  const setResponse = (match: string, body: unknown) =>
    app.intercept({ service: 'engagement', match, status: 200, body });
  await setResponse('"tags":"visible"', { tags: [], posts: [magazine] });
  await setResponse('"tags":"discover"', { tags: [], posts: forYou });
  await setResponse('getGlobalAppSettings', []);
  await app.intercept({ service: 'app-builder', delayMs: 1000 });
  await app.page.addInitScript(() => {
    if (top !== window) return;
    localStorage.setItem('corla/DrawingFTUE', 'accepted');
    // At the last visit, there were no favorites.
    localStorage.setItem('corla/postHeights', '{"390 Favorites-CreateContent":0}');
  });
  await app.open('/');
  return app;
}

const isCallList = g.array(g.object({ module: g.string(), call: g.string(), args: g.array(g.unknown()) }));
const isEvent = g.object({
  name: g.string().optional(),
  post_id: g.string().optional(),
  postId: g.string().optional(),
  screen_name: g.string().optional(),
});

/** Describes an event by its name, and by the page or the post that it belongs to. */
function describeEvent(call: string, event: unknown): string {
  const { name, post_id, postId, screen_name } = isEvent(event) ? event : {};
  return [call === 'createEvent' ? name : call, screen_name ?? post_id ?? postId].filter(Boolean).join(' ');
}

async function pay(app: App): Promise<void> {
  const checkout = app.page.frameLocator('iframe[title=Checkout]');
  await checkout.getByRole('button', { name: 'Pay now' }).press('Enter');
  await checkout.getByText('Your order is confirmed.').waitFor();
  await press(app, 'Close');
}

test('each action of a visit is reported once, and only the shop receives the key of the bag', async () => {
  const app = await openGate();
  const { page } = app;
  const calls: { module: string; call: string; args: unknown[] }[] = [];
  /** Collects the new calls, since the app stores only the latest ones. */
  const collect = async () => {
    const latest: unknown = await page.evaluate(() => Reflect.get(globalThis, 'corlaRecorded').splice(0));
    if (isCallList(latest)) calls.push(...latest);
  };
  const listEvents = (module: string) =>
    calls.flatMap((entry) =>
      entry.module === module && !/^(allow|set|start)/.test(entry.call)
        ? describeEvent(entry.call, entry.args[0])
        : [],
    );
  const listFeedEvents = async () =>
    (await app.getReceivedRequests())
      .flatMap(({ body, url }) => (url.endsWith('/api/event') ? [JSON.parse(body)] : []))
      .map(({ name, props }) => describeEvent(name, JSON.parse(props)));
  /** Waits until these events are reported. Screens that are left immediately don't count as viewed. */
  const waitForReports = (...events: string[]) =>
    waitFor(async () => {
      await collect();
      const all = [...listEvents('analytics'), ...listEvents('marketing'), ...(await listFeedEvents())];
      expect(all).toEqual(expect.arrayContaining(events));
    });

  await waitForReports('screen_view StartGate');
  await passGate(app, 'theo@corla.test');
  await waitForVisibleText(app, 'Linen is back');
  await waitForReports('screen_view discover');
  await page.getByText('Linen is back').dblclick();
  await waitForVisibleText(app, 'All about linen');
  await waitForReports('screen_view discover/Linen', 'showStory Linen');
  await followLink(app, 'for-you');
  await waitForVisibleText(app, 'Ask us');
  await waitForReports('screen_view for_you', 'postImpression Help', 'postImpression Favorites');
  await page.getByText('Ask us').tap();
  await waitForReports('screen_view account/help');

  await page.getByRole('tab', { name: 'SHOP' }).tap();
  await waitForReports('screen_view shop');
  const field = page.getByLabel('Search Bar', { exact: true }).filter({ visible: true });
  await field.fill('sneakers');
  await field.press('Enter');
  await waitForReports('screen_view shop/query');
  await page.getByRole('link', { name: 'Glen Runner - Lilac' }).filter({ visible: true }).tap();
  await waitForReports('screen_view shop/PDP/glen-runner-lilac', 'Viewed Product');
  await press(app, 'Add to Bag');
  await press(app, 'View My Bag (1)');
  await waitForReports('screen_view shop/cart');
  await press(app, 'Checkout');
  await pay(app);
  await waitForReports('purchase');
  await followLink(app, 'drawingsLaunched/402');
  await waitForReports('screen_view shop/drawingsLaunched/402');
  await press(app, 'Select a Size');
  await press(app, '9.5');
  await press(app, 'Enter Drawing');
  await pay(app);
  await page.getByRole('heading', { name: 'Entry Received' }).waitFor();
  await app.waitForIdle();
  await collect();

  const getArgs = (name: string) => calls.flatMap(({ args, call }) => (call === name ? args : []));
  expect(new Set(getArgs('setUserId'))).toEqual(new Set(['50002']));
  expect(listEvents('analytics')).toEqual([
    'screen_view StartGate',
    'screen_view discover',
    'screen_view discover/Linen',
    'screen_view for_you',
    'for_you_deeplink Help',
    'screen_view account/help',
    'screen_view shop',
    'screen_view shop/query',
    'screen_view shop/PDP/glen-runner-lilac',
    'add_to_bag',
    'screen_view shop/cart',
    'purchase',
    'screen_view shop/drawingsLaunched/402',
  ]);
  expect(listEvents('marketing')).toEqual(['Search', 'Viewed Product', 'Added to Cart', 'Started Checkout']);
  expect((await listFeedEvents()).toSorted()).toEqual([
    'deepLink Help',
    'postImpression Favorites',
    'postImpression Help',
    'showStory Linen',
  ]);
  const otherCalls = calls.filter(({ module }) => module !== 'checkoutSheet');
  expect(JSON.stringify(otherCalls)).not.toMatch(/key(=|%(25)*3D)\w/i);
});
