import { type App, createApp } from '@tests/harness/app';
import { enterAsGuest, enterEmail, openAs, passGate } from '@tests/harness/signIn';
import { followLink } from './feed/reading';
import { compareWithPhone } from './phoneLayout/compareWithPhone';

/**
 * Compares the layouts of a phone and a browser. A phone has another layout engine, which understands some styles
 * differently. Here that engine lays out the browser's page, and each box must have the same place and size.
 */

/** A link and a text on its screen, and perhaps a button there with a text of the screen that it opens. */
type Screen = [link: string, text: string, button?: string, opened?: string];

async function compare({ page }: App, text: string): Promise<string[]> {
  await page.getByText(text).filter({ visible: true }).first().waitFor();
  return compareWithPhone(page);
}

async function expectSameLayout(app: App, screens: Screen[]): Promise<void> {
  const differences: Record<string, string[]> = {};
  for (const [link, text, button, opened] of screens) {
    await followLink(app, link);
    differences[link] = await compare(app, text);
    if (!button || !opened) continue;
    await app.page.getByRole('button', { name: button }).filter({ visible: true }).first().click();
    differences[`${link} > ${button}`] = await compare(app, opened);
  }
  expect(Object.entries(differences).filter(([, lines]) => lines.length > 0)).toEqual([]);
}

test('a guest’s screens have the same layout on a phone and in the browser', async () => {
  const app = await createApp();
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
  const app = await openAs('june', '/shop');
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

test('a member’s own screens have the same layout on both', async () => {
  const app = await openAs('june', '/for-you');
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
  const app = await createApp();
  await app.page.setViewportSize({ width: 320, height: 844 });
  await app.open('/for-you');
  await passGate(app);
  await expectSameLayout(app, [
    ['for-you', 'Check Order Status'],
    ['drawings', 'Enter the Drawing', 'View Drawings', 'Entered'],
    ['drawings?initialStep=my-drawings', 'Get Directions'],
  ]);
});

test('a phone has room for the Japanese name of an empty field', async () => {
  const app = await createApp({ locale: 'ja-JP' });
  await app.open('/account/personal-details');
  await app.page.getByRole('button', { name: 'サインイン' }).click();
  await enterEmail(app, 'aiko@corla.test');
  expect(await compare(app, '電話番号')).toEqual([]);
});
