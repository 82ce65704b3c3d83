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

test('a page whose scripts are gone from the host loads its newer version by itself', async () => {
  const { page, open } = await createApp();
  let isReplaced = true;
  await page.route(/\/web\/(?!index|__|HomeRoot|StartCarousel).*\.js/, (route) =>
    isReplaced ? route.fulfill({ status: 404 }) : route.continue(),
  );
  // Only a script requests the first page in this way.
  await page.route(/^http:\/\/localhost:\d+\/$/, (route) =>
    route.request().resourceType() === 'fetch'
      ? route.fulfill({ body: '<script src="/_expo/static/js/web/index-newer.js"></script>' })
      : route.continue(),
  );
  await open('/');
  const reload = page.waitForEvent('load');
  const enter = page.getByRole('button', { name: /continue as guest/i });
  await enter.click();
  await reload;
  isReplaced = false;
  await enter.click();
  await page.getByRole('tablist').first().waitFor();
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
