import { createApp } from '@tests/harness/app';
import { enterAsGuest } from '@tests/harness/signIn';

test('screens whose scripts fail to load leave the tabs usable, and appear once they can be loaded', async () => {
  const { page, open } = await createApp();
  let isLost = true;
  // Blocks all scripts except those of the tabs.
  await page.route(/\/web\/(?!index|__|HomeRoot|StartCarousel).*\.js/, (route) =>
    isLost ? route.abort() : route.continue(),
  );
  await open('/');
  await page.getByRole('button', { name: /continue as guest/i }).click();
  const failure = page.getByText('Network Error').filter({ visible: true });
  await failure.waitFor();
  await page.getByRole('tab', { name: 'SHOP' }).click();
  await page.getByRole('tab', { name: 'SHOP', selected: true }).waitFor();
  isLost = false;
  await failure.waitFor({ state: 'detached' });
});

test('the scripts of a product page come with the products of a list, for the shopper who presses at once', async () => {
  const app = await createApp();
  const { page } = app;
  const script = page.waitForRequest(/\/web\/PDP-\w+\.js/);
  await app.order({ service: 'storefront', match: 'productIndex', hang: true });
  await app.open('/shop/pindex/mens');
  await enterAsGuest(app);
  await script;
});
