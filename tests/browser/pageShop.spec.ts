import { bind } from '@framework/app-builder/testing/bind';
import { component, createPage } from '@services/app-builder/component';
import { publishScreen } from '@services/testing/publishScreen';
import { type App, createApp } from '@tests/harness/app';
import { followLink } from '@tests/harness/followLink';
import {
  openForYou,
  openPublishedPage,
  pageContent,
  publishPostWithPage,
} from '@tests/harness/publishedPage';
import { openAs } from '@tests/harness/signIn';

async function openShopWindow(): Promise<App> {
  const app = await openPublishedPage('shop-window');
  await app.page.getByText('Choose a size').waitFor();
  return app;
}

const press = ({ page }: App, name: string) => page.getByRole('button', { name, exact: true }).last().tap();
const search = ({ page }: App, term: string) => page.getByLabel('Search the shop').fill(term);

/** The tiles of the row: only their buttons have a price. */
const getTiles = ({ page }: App) => page.getByRole('button', { name: '$' });

const readPrices = async (app: App) =>
  (await getTiles(app).allInnerTexts()).map((text) => Number(/\$([\d.]+)/.exec(text)?.[1]));

const waitForBag = ({ page }: App, count: number) =>
  page.getByRole('tab', { name: 'BAG' }).getByText(String(count), { exact: true }).waitFor();

test('a shopper searches, filters, sorts, loads more, selects a pair and a size, and has it in the bag', async () => {
  const app = await openShopWindow();
  const { errors, page } = app;
  await search(app, 'wadden');
  await getTiles(app).filter({ hasNotText: 'Wadden' }).first().waitFor({ state: 'detached' });
  await getTiles(app).first().waitFor();
  await search(app, '');

  const boot = getTiles(app).filter({ hasText: 'Harbor Chelsea Boot' });
  await boot.waitFor();
  await press(app, 'Size');
  await page.getByRole('button', { name: '9', exact: true }).first().tap();
  await boot.waitFor({ state: 'detached' });

  await press(app, 'Sort');
  await press(app, 'Cheapest');
  await getTiles(app).first().filter({ hasText: '$45.00' }).waitFor();
  await press(app, 'More');
  await getTiles(app).nth(8).waitFor();
  const prices = await readPrices(app);
  expect(prices).toEqual(prices.toSorted((a, b) => a - b));

  const [name = ''] = (await getTiles(app).nth(8).innerText()).split('\n');
  await getTiles(app).nth(8).tap();
  await page.getByText(name, { exact: true }).nth(1).waitFor();
  await press(app, '9');
  await press(app, 'Add to bag');
  await waitForBag(app, 1);
  await page.getByRole('link', { name: '1 in your bag' }).tap();
  await page.getByRole('heading', { name: 'My Bag (1)' }).waitFor();
  await page.getByText(name).filter({ visible: true }).first().waitFor();
  expect(errors).toEqual([]);
});

test('jeans are selected on a page by their size and their length', async () => {
  const app = await openShopWindow();
  await search(app, 'ripley straight jean');
  await press(app, '28');
  await press(app, '32');
  await press(app, 'Add to bag');
  await waitForBag(app, 1);
});

test('a double tap adds only one pair, even if the response is lost', async () => {
  const app = await openShopWindow();
  const { page } = app;
  await search(app, 'wadden');
  await getTiles(app).first().filter({ hasText: 'Wadden' }).waitFor();
  await press(app, '9');
  const addTwice = async () => {
    // The second tap is timed in the page: on a busy machine, the test's own would come too late.
    await page.getByRole('button', { name: 'Add to bag', exact: true }).evaluate((button: HTMLElement) => {
      button.click();
      setTimeout(() => button.click(), 150);
    });
    // Later presses count as separate ones.
    await page.waitForTimeout(600);
  };
  await addTwice();
  await page.getByText('1 in your bag').waitFor();
  // The shop makes the change, but its response is lost. The request is forwarded here, since the browser would repeat
  // it after a broken connection.
  await page.route('**/graphql.json', async (route, request) => {
    if (!request.postData()?.includes('mutation cartApiLinesAdd')) return route.fallback();
    const url = new URL(request.url());
    const headers = { ...(await request.allHeaders()), host: url.host };
    url.hostname = 'localhost';
    await route.fetch({ headers, url: url.href });
    return route.abort('connectionclosed');
  });
  await addTwice();
  await page.getByText('2 in your bag').waitFor();
  await waitForBag(app, 2);
  expect(await page.getByRole('alert').count()).toBe(0);
});

test('a list inside a product adds its own products to the bag, and a product without a selected size asks for one', async () => {
  const text = (words: unknown) => component('SerializableText', { text: words });
  const list = component(
    'ProductIndexZoneV2',
    { limit: 4, productIndexId: 'bags', slot: 'success' },
    component(
      'SerializableRepeater',
      { slot: 'success', type: 'list' },
      component('AddToCartTrigger', { accessibilityLabel: bind('Add {{ $this.title }}') }, text('Add')),
    ),
  );
  const source = { id: { value: 'field-high-ecru' }, selectedSource: 'shop' };
  const shoe = component(
    'AddToCartTrigger',
    { accessibilityLabel: 'Add the shoe', slot: 'success' },
    text('Add'),
  );
  const app = await openPublishedPage('bags', (opened) =>
    publishScreen(
      opened,
      'bags',
      createPage(component('ProductZone', { commerceDataSource: source }, shoe, list)),
    ),
  );
  const { page } = app;
  await press(app, 'Add the shoe');
  await page.getByText('Select a Size').waitFor();

  const button = page.getByRole('button', { name: /^Add .* - / }).nth(1);
  const name = (await button.getAttribute('aria-label'))?.slice('Add '.length) ?? '';
  await button.tap();
  await waitForBag(app, 1);
  await page.getByRole('tab', { name: 'BAG' }).tap();
  await page.getByLabel(name).filter({ visible: true }).first().waitFor();
});

test('an open page shows changes of the bag, and the prices of a newly selected country', async () => {
  const app = await openShopWindow();
  const { page } = app;
  const inBag = page.getByRole('link', { name: '1 in your bag' });
  await press(app, '6');
  await press(app, 'Add to bag');
  await inBag.tap();
  // With the keyboard, since a tap at the same place could count as the second one of a double tap.
  await page.getByRole('button', { name: 'Remove', exact: true }).first().press('Enter');
  await page.getByRole('heading', { name: 'My Bag (0)' }).waitFor();
  await page.getByRole('tab', { name: 'HOME' }).tap();
  await page.getByText('The shop window').waitFor();
  await inBag.waitFor({ state: 'detached' });

  await followLink(app, 'account/currency');
  await page.getByLabel('Choose Your Country').selectOption({ label: 'Japan' });
  await press(app, 'Update');
  await page.getByRole('button', { name: 'Update' }).waitFor({ state: 'hidden' });
  await page.getByRole('tab', { name: 'HOME' }).tap();
  await page.getByRole('button', { name: /Harbor Chelsea Boot\s+[¥￥]/ }).waitFor();
});

test('a page is rendered without the shop’s scripts, and sells as soon as they have loaded', async () => {
  const app = await createApp();
  const { page } = app;
  let isBlocked = false;
  page.on('request', (request) => {
    if (request.url().includes('/published-screens/')) isBlocked = true;
  });
  await page.route('**/web/*.js', (route) => (isBlocked ? route.abort() : route.continue()));
  await publishPostWithPage(app, 'shop-window');
  await openForYou(app);
  await page.getByText('The shop doesn’t answer right now.').waitFor();
  isBlocked = false;
  await press(app, 'Try again');
  await page.getByText('Choose a size').waitFor();
});

test('an open story drops the customer’s data at the sign-out', async () => {
  const app = await openAs('june', '/');
  const { page } = app;
  const zone = '$(LocalDynamicDataZone)';
  const name = bind(`Hello {{ ${zone}.firstName }}, you have no {{ ${zone}.Username }}.`);
  const greeting = component(
    'LocalDynamicDataZone',
    { localDynamicDataKeys: ['firstName', 'Username'] },
    component('SerializableText', { text: name }),
  );
  const signOutButton = component('LogoutTrigger', {}, component('SerializableText', { text: 'Sign out' }));
  await publishScreen(app, 'diary', createPage(greeting, signOutButton));
  const story = { private_type: 'story', private_blocks: [pageContent('diary')] };
  const content = { private_type: 'story', story };
  const body = { id: 'diary', published: 0, message: JSON.stringify({ id: 'diary', content }) };
  await app.intercept({ service: 'engagement', match: 'fetchPost/diary', status: 200, body });
  await page.getByRole('tab', { name: 'HOME', selected: true }).waitFor();
  await app.waitForIdle();
  await followLink(app, 'discover/diary');
  // The feed stores her e-mail address under this name, and a page could send it anywhere.
  await page.getByText('Hello June, you have no Username.').waitFor();
  await press(app, 'Sign out');
  await page.getByText('Hello , you have no Username.').waitFor();
});
