import type { App } from '@tests/harness/app';
import { press, waitForMessage } from '@tests/harness/buttons';
import { swipe } from '@tests/harness/gestures';
import { openAs, openAsGuest } from '@tests/harness/signIn';

const openTab = ({ page }: App, name: string) => page.getByRole('tab', { name, exact: true }).click();

test('a shopper opens tabs, a department and a list, and goes back again', async () => {
  const app = await openAsGuest('/shop');
  const { page } = app;
  await page.getByText('Just Landed').waitFor();
  // A shorter swipe would also have to be fast, which it isn't on a busy machine.
  await swipe(page, { x: 380, y: 500 }, { x: 20, y: 500 });
  await page.getByRole('tab', { name: 'Men', selected: true }).waitFor();
  await press(app, 'Footwear');
  await press(app, 'Sneakers');
  await page.waitForURL(/pindex/);
  await page.goBack();
  // The list has a button with the same name.
  await page.getByRole('button', { name: 'Sneakers', exact: true }).waitFor();
  await press(app, 'Go Back Button');
  await page.getByRole('tab', { name: 'Men', selected: true }).waitFor();

  // Pressing the selected tab again scrolls the menu to its top.
  await openTab(app, 'New');
  await page.getByRole('tab', { name: 'New', selected: true }).waitFor();
  await page.getByRole('button', { name: 'Stores', exact: true }).first().scrollIntoViewIfNeeded();
  const title = page.getByText('Just Landed');
  expect((await title.boundingBox())?.y).toBeLessThan(0);
  await openTab(app, 'SHOP');
  await page.waitForFunction(
    (element) => element && element.getBoundingClientRect().top > 0,
    await title.elementHandle(),
  );
});

test('the first images of a collection are requested while the finger still touches its entry', async () => {
  const { page } = await openAsGuest('/shop');
  await page.getByRole('button', { name: 'New for Men', exact: true }).hover();
  const image = page.waitForRequest(/products.*\.jpg/);
  await page.mouse.down();
  await image;
});

test('a brand is a favorite once the back-end has saved it, and stays one after a restart', async () => {
  const app = await openAs('theo', '/shop/brands');
  const { page } = app;
  // The first two hearts belong to the list of favorites.
  const heart = page.getByRole('button', { name: 'Favorite Button' }).nth(2);
  const waitForFavorites = (count: number) => page.getByText(`Favorite Brands (${count})`).waitFor();
  await waitForFavorites(2);
  await app.intercept({ service: 'vosk', match: 'customerUpdate', status: 400, times: 1 });
  await heart.click();
  await waitForMessage(app, 'An error has occurred. Please try again later.');
  await waitForFavorites(2);
  await heart.click();
  await waitForFavorites(3);
  await page.reload();
  await waitForFavorites(3);
});

test('another region has its own shop in its own language', async () => {
  const app = await openAsGuest('/shop', { locale: 'ja-JP', region: 'JP', timezoneId: 'Asia/Tokyo' });
  await openTab(app, 'Men');
  await press(app, 'フットウェア');
  await press(app, 'スニーカー');
  await app.page.waitForURL(/pindex/);
});
