import { component, createPage } from '@services/app-builder/component';
import { publishScreen } from '@services/testing/publishScreen';
import { type App, createApp } from '@tests/harness/app';
import { componentPage } from '@tests/harness/componentPage';
import { followLink } from '@tests/harness/followLink';
import { openForYou, pageContent, publishPost } from '@tests/harness/publishedPage';
import { enterAsGuest, enterEmail, openAs, passGate } from '@tests/harness/signIn';
import { scrollToButton } from './feed/navigation';
import { compareWithPhone, enlargeTexts } from './phoneLayout/compareWithPhone';
import { BARS } from './phoneLayout/findCovered';

/*
 * Compares the layouts of a phone and a browser. Phones have another layout engine, which interprets some styles
 * differently. Here that engine lays out the browser's page, and each box must have the same position and size.
 * Scrollable parts must be where Android's touch handling finds them, and nothing stays behind the system bars.
 */

/** A link and a text on its screen, and optionally a control there with a text or label of what it opens. */
type Screen = [link: string, text: string, control?: string, opened?: string];

const PHONE = { bars: BARS };
const SLIDE_MS = 1000;

const find = ({ page }: App, name: string) =>
  page.getByText(name).or(page.getByLabel(name)).filter({ visible: true }).first();

async function compare(app: App, name: string): Promise<string[]> {
  await find(app, name).waitFor();
  const differences = await compareWithPhone(app.page);
  if (differences.length === 0) return differences;
  // A sheet may still be sliding in, from behind the system bar.
  await app.page.waitForTimeout(SLIDE_MS);
  return compareWithPhone(app.page);
}

async function expectSameLayout(app: App, screens: Screen[]): Promise<void> {
  const differences: Record<string, string[]> = {};
  for (const [link, text, control, opened] of screens) {
    await followLink(app, link);
    differences[link] = await compare(app, text);
    if (!control || !opened) continue;
    await find(app, control).click();
    differences[`${link} > ${control}`] = await compare(app, opened);
  }
  expect(Object.entries(differences).filter(([, lines]) => lines.length > 0)).toEqual([]);
}

test('a guest’s screens have the same layout on a phone and in the browser', async () => {
  const app = await createApp(PHONE);
  await app.open('/');
  await enterAsGuest(app);
  await expectSameLayout(app, [
    ['shop', 'Just Landed'],
    ['discover', 'Linen, from the first warm day'],
    ['loyalty', 'Returns, Customer Service, Terms'],
    ['cart', 'Your bag is empty'],
    ['account/region', 'Worldwide', 'Worldwide', 'Canada'],
  ]);
});

test('the shop and the drawings have the same layout on both', async () => {
  const app = await openAs('june', '/shop', PHONE);
  await app.page.getByText('Just Landed').waitFor();
  await expectSameLayout(app, [
    ['shop/brands', 'Moss & Ember'],
    ['shop/pindex/new-arrivals', 'Nettle Cardigan', 'Collections Menu', 'Women'],
    ['id/pindex/denim', 'Raw, rinsed and well worn.', 'Filter', 'Price, low to high'],
    ['shop/PDP/wadden-runner-pine', 'Size Guide', 'Add to Bag', 'View My Bag'],
    ['cart', 'Recommended For You'],
    ['drawings', 'Enter the Drawing', 'View Drawings', 'Entered'],
    ['drawings?initialStep=my-drawings', 'Drawings Entered'],
    ['drawingsLaunched/402', 'Halden Runner Last Light'],
  ]);
});

test('menus, sheets and modals have the same layout on both', async () => {
  const app = await openAs('june', '/shop', PHONE);
  await app.page.getByLabel('Search Bar').fill('dre');
  expect(await compare(app, 'dresses')).toEqual([]);
  await followLink(app, 'id/pindex/denim');
  // The title is rendered before its menu, and until then a press on it only scrolls.
  await app.page.getByRole('menu', { name: 'Denim' }).click();
  expect(await compare(app, 'Odd Sizes')).toEqual([]);
  await expectSameLayout(app, [
    // Lists and products alternate, since the previous one may still show the same text and controls.
    ['shop/PDP/field-high-ecru', 'Size Guide', 'Product Image', 'Close Button'],
    ['shop/pindex/denim', 'Moor Straight Jean', 'Search Button', 'Cancel Search Button'],
    ['shop/PDP/wadden-runner-pine', 'Size Guide', 'Size Guide', 'Close the modal!'],
    ['account/order/8597144', 'Order Total', 'Shipment Journey', 'Out for delivery'],
    ['loyalty?idTab=history', 'Order Placed', 'Filter', 'Apply'],
    ['id/pindex/denim', 'Raw, rinsed and well worn.', 'Loyalty FAQ', 'Close Button'],
  ]);
});

test('a member’s own screens have the same layout on both', async () => {
  const app = await openAs('june', '/for-you', PHONE);
  await app.page.getByText('Live Drawings').waitFor();
  await expectSameLayout(app, [
    ['for-you', 'Live Drawings'],
    ['loyalty', 'Tier Exclusives', 'Select Your Loyalty Card', 'Confirm'],
    ['loyalty?idTab=history', 'Order Placed'],
    ['id/moments', 'Boat Number Nine'],
    ['id/exclusiveContent', 'Lacing, Seven Ways'],
    ['account/order/8597144', 'Order Total'],
    ['account/address-book/add-address', 'ZIP Code'],
    ['account/my-preferences', 'What are you interested in?'],
    ['account/favorites', 'Jasper Slip Dress'],
  ]);
});

test('rows that are too long for a narrow phone have the same layout on both', async () => {
  const app = await createApp(PHONE);
  await app.page.setViewportSize({ width: 320, height: 844 });
  await app.open('/for-you');
  await passGate(app);
  await scrollToButton(app, 'View Details');
  expect(await compare(app, 'Check Order Status')).toEqual([]);
  await expectSameLayout(app, [
    ['drawings', 'Enter the Drawing', 'View Drawings', 'Entered'],
    ['drawings?initialStep=my-drawings', 'Get Directions'],
  ]);
});

test('text at twice the size, and long names, fit on a phone', async () => {
  const app = await openAs('june', '/drawings', PHONE);
  // For You only loads what is near the screen.
  await app.page.setViewportSize({ width: 360, height: 3000 });
  await find(app, 'View Drawings').click();
  const faults: Record<string, string[]> = {};
  for (const [link, text, replacement = text] of [
    ['drawings', 'Online & In Store'],
    ['for-you', 'Check Order Status'],
    ['drawings?initialStep=my-drawings', 'Get Directions'],
    ['id/moments', 'Boat Number Nine'],
    ['account/my-preferences', 'Moss & Ember', 'The Moss & Ember Weaving Company of Northern Saltmarsh'],
    ['shop/PDP/wadden-runner-pine', 'Continue Shopping'],
  ] as const) {
    if (text === 'Continue Shopping') await app.intercept({ service: 'storefront', status: 503 });
    await followLink(app, link);
    const visibleText = app.page.getByText(text, { exact: true }).filter({ visible: true }).first();
    await visibleText.evaluate((element, name) => {
      element.textContent = name;
    }, replacement);
    await enlargeTexts(app.page, 2);
    faults[link] = await compare(app, replacement);
  }
  expect(Object.entries(faults).filter(([, lines]) => lines.length > 0)).toEqual([]);
});

const openFilters = componentPage('kit/FilterParts.tsx');

test('filters fit on a phone with text at twice the size', async () => {
  const page = await openFilters();
  const tap = (name: string) => page.getByRole('button', { exact: true, name }).tap();
  await tap('Filter');
  await tap('Color');
  await page.getByRole('checkbox', { name: 'Navy' }).tap();
  await tap('Color');
  await page.getByRole('button', { name: 'Clear All' }).waitFor();
  await enlargeTexts(page, 2);
  // Other differences are those of the page behind the sheet, which has neither the app's width nor its bars.
  const faults = (await compareWithPhone(page)).filter((line) => /^View "Clear All|is cut$/.test(line));
  expect(faults).toEqual([]);
});

const openPublished = componentPage('kit/PublishedFilters.tsx');

test('long names in a published list fit on a phone with text at twice the size', async () => {
  const page = await openPublished();
  await page.setViewportSize({ height: 800, width: 360 });
  await page.getByText('Necklines').waitFor();
  await enlargeTexts(page, 2);
  expect((await compareWithPhone(page)).filter((line) => line.endsWith('is cut'))).toEqual([]);
});

test('the Japanese name of an empty field fits on a phone', async () => {
  const app = await createApp({ ...PHONE, locale: 'ja-JP' });
  await app.open('/account/personal-details');
  await app.page.getByRole('button', { name: 'サインイン' }).click();
  await enterEmail(app, 'aiko@corla.test');
  expect(await compare(app, '電話番号')).toEqual([]);
});

test('all items of a published page’s lists can be reached on a phone, and only its top avoids the bar', async () => {
  const app = await createApp(PHONE);
  const text = (value: string) => component('SerializableText', { style: { height: 20 }, text: value });
  const safeArea = (value: string) =>
    component('SerializableSafeAreaView', { accessibilityLabel: value }, text(value));
  const list = (kind: string, props: object) =>
    component(
      kind,
      { data: Array.from({ length: 12 }, (_, id) => ({ id })), ...props },
      component('SerializableView', { style: { height: 60, width: 150 } }, text('Linen')),
    );
  const lists = [
    list('SerializableRepeater', { style: { width: '100%' } }),
    list('SerializableRepeater', { numColumns: 2, style: { height: 150, width: '100%' } }),
    list('SerializableRepeater', { scrollEnabled: true, style: { height: 150 }, type: 'grid' }),
    list('AnimatedFlatList', { numColumns: 2, style: { height: 150 } }),
  ];
  await publishScreen(app, 'lists', createPage(safeArea('Start'), ...lists, safeArea('End')));
  const blocks = [pageContent('lists')];
  await publishPost(app, 'lists', {
    private_type: 'Card',
    private_blocks: [{ private_type: 'Text', text: 'Open' }, ...blocks],
    actions: { type: 'story' },
    story: { private_type: 'story', private_blocks: blocks },
  });
  await openForYou(app);
  const readHeights = () =>
    Promise.all(['Start', 'End'].map((name) => find(app, name).evaluate((element) => element.clientHeight)));
  expect(await compare(app, 'End')).toEqual([]);
  expect(await readHeights()).toEqual([20, 20]);
  await find(app, 'Open').tap();
  await app.page.getByText('Open').waitFor({ state: 'hidden' });
  expect(await compare(app, 'End')).toEqual([]);
  expect(await readHeights()).toEqual([20 + BARS.top, 20]);
});
