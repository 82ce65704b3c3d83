import type { App } from '@tests/harness/app';
import { getButton, press } from '@tests/harness/buttons';
import { openAs, openAsGuest } from '@tests/harness/signIn';

/** Finds a visible text. Hidden screens below contain theirs, too. */
const find = ({ page }: App, text: RegExp | string) =>
  page
    .getByText(text, { exact: typeof text === 'string' })
    .filter({ visible: true })
    .first();

const field = ({ page }: App) => page.getByLabel(/^(Search Bar)$/).filter({ visible: true });

/** Returns the prices of the visible products, from the top. */
const readPrices = async ({ page }: App) => {
  const texts = await page
    .getByText(/^\$[\d,]+\.\d\d/)
    .filter({ visible: true })
    .allInnerTexts();
  return texts.map((text) => Number(/[\d,]+\.\d\d/.exec(text)?.[0].replace(',', '')));
};

test('a word is suggested, found and remembered, and a word without results shows a notice', async () => {
  const app = await openAsGuest('/shop');
  const { page } = app;
  await field(app).focus();
  // All keys at the same time, so that no delay of this test counts as a pause in typing.
  await Promise.all([...'snea'].map((letter) => page.keyboard.press(letter)));
  await press(app, 'sneakers');
  await page.waitForURL(/shop\/query\?keyword=sneakers/);
  await find(app, /Runner|Court|High|Low/).waitFor();
  const searchRequests = (await app.getReceivedRequests()).filter(({ url }) => url.includes('/getresults'));
  // Typing is debounced.
  expect(searchRequests.length).toBeLessThanOrEqual(2);

  await page.goBack();
  await field(app).click();
  await find(app, 'Recently Searched').waitFor();
  await field(app).fill('  submarine ');
  await field(app).press('Enter');
  await find(app, 'No Results for "submarine".').waitFor();

  // The search on a page of products has the same history.
  await page.getByLabel('Search Button').filter({ visible: true }).click();
  await press(app, 'Clear All');
  await find(app, 'Recently Searched').waitFor({ state: 'hidden' });
  await page.goBack();
  await find(app, 'No Results for "submarine".').waitFor();
});

test('a list is sorted and filtered when that is applied, and stays so when the shopper comes back', async () => {
  const app = await openAsGuest('/shop/pindex/new-arrivals');
  const { page } = app;
  await press(app, 'Filter & Sort');
  await page.getByRole('radio', { name: 'Price, low to high' }).click();
  await press(app, 'Close Button');
  await press(app, 'Filter & Sort');
  await page.getByRole('radio', { name: 'Featured', checked: true }).waitFor();

  await page.getByRole('radio', { name: 'Price, low to high' }).click();
  await press(app, 'Brand');
  await page.getByRole('checkbox', { name: 'Corla' }).click();
  // The back button closes the list of brands, and not the whole sheet.
  await page.goBack();
  await find(app, 'Filter (1)').waitFor();
  await press(app, 'Price');
  await page.getByLabel('From', { exact: true }).fill('40');
  await press(app, 'Price');
  await find(app, /^Price: \$40 - /).waitFor();
  await press(app, 'Apply');

  await find(app, 'Filter & Sort (2)').waitFor();
  const prices = await readPrices(app);
  expect(prices.length).toBeGreaterThan(1);
  expect(prices).toEqual(prices.toSorted((a, b) => a - b));
  expect(prices[0]).toBeGreaterThanOrEqual(40);

  await find(app, /^\$/).click();
  await find(app, 'Description').waitFor();
  await page.goBack();
  // Waits for the product's page to close, since it has prices too.
  await find(app, 'Description').waitFor({ state: 'hidden' });
  // More tiles may have been rendered below by now.
  expect((await readPrices(app)).slice(0, prices.length)).toEqual(prices);

  // The tab bar appears again, and the button moves up.
  await getButton(app, 'Filter & Sort').press('Enter');
  await find(app, 'Clear All').click();
  await press(app, 'Apply');
  await find(app, 'Filter & Sort').waitFor();
});

test('Japanese words find Japanese products, with prices and filters in yen', async () => {
  const app = await openAsGuest('/shop', { locale: 'ja-JP', region: 'JP' });
  const { page } = app;
  await field(app).fill('スニーカー');
  await press(app, 'メンズ スニーカー');
  await find(app, /ランナー|スニーカー/).waitFor();
  await find(app, /^￥/).waitFor();
  await app.open('/shop/pindex/mens-sneakers');
  await page.getByRole('button', { name: /ゲスト/ }).click();
  await press(app, '絞り込み・並べ替え');
  await press(app, '価格');
  await find(app, '￥').waitFor();
});

test("a member sees an offer's rules above its products, and can open related collections", async () => {
  const app = await openAs('june', '/id/pindex/early-access');
  const { page } = app;
  await find(app, 'Early Access Rules').waitFor();
  // The page scrolls the member's card away automatically, and a menu closes while the page scrolls.
  await page.waitForTimeout(1000);
  const title = page.getByRole('menu', { name: 'Early Access', exact: true });
  // The closed menu still covers the rules, but lets touches through.
  await find(app, /^• ?Members only/).click();
  await title.click();
  const entry = page.getByLabel('Mens New Arrivals', { exact: true });
  // Until the menu has unfolded, a click would first scroll to its entry, and so close the menu.
  await page.waitForFunction(
    ({ button }) => {
      const { bottom = 0, left = 0, width = 0 } = button?.getBoundingClientRect() ?? {};
      return button?.contains(document.elementFromPoint(left + width / 2, bottom - 1));
    },
    { button: await entry.elementHandle() },
  );
  await entry.click();
  await page.waitForURL(/id\/pindex\/mens-new-arrivals/);
  // The other collection has the same menu.
  await page.getByRole('menu', { name: 'Men', exact: true }).waitFor();
});
