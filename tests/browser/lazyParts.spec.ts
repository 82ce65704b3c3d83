import { createApp } from '@tests/harness/app';
import { enterAsGuest } from '@tests/harness/signIn';

test('the scripts of a product page load with a list of products, for the shopper who presses at once', async () => {
  const app = await createApp();
  const { page } = app;
  const script = page.waitForRequest(/\/web\/PDP-\w+\.js/);
  await app.intercept({ service: 'storefront', match: 'productIndex', hang: true });
  await app.open('/shop/pindex/mens');
  await enterAsGuest(app);
  await script;
});
