import { createApp } from '@tests/harness/app';
import { enterAsGuest } from '@tests/harness/signIn';

test('a list of products preloads the scripts of the product page', async () => {
  const app = await createApp();
  const { page } = app;
  const script = page.waitForRequest(/\/web\/PDP-\w+\.js/);
  await app.intercept({ service: 'storefront', match: 'productIndex', hang: true });
  await app.open('/shop/pindex/mens');
  await enterAsGuest(app);
  await script;
});

test('a screen whose script failed to load can be retried, and the tabs stay usable', async () => {
  const { open, page } = await createApp();
  let isOffline = false;
  await page.route(/\/web\/.*\.js/, (route) => (isOffline ? route.abort() : route.continue()));
  await open('/');
  await page.getByRole('button', { name: /continue as guest/i }).click();
  await page.getByRole('tab', { name: 'SHOP' }).waitFor();
  isOffline = true;
  await page.getByRole('tab', { name: 'DRAWINGS' }).click();
  const retry = page.getByRole('button', { name: 'Retry' }).filter({ visible: true });
  await retry.waitFor();
  isOffline = false;
  await retry.click();
  await page.getByRole('heading', { name: 'Drawings' }).filter({ visible: true }).first().waitFor();
});
