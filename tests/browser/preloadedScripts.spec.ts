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
