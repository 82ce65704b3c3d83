import { openAsGuest } from '@tests/harness/signIn';

test('a guest passes the start gate and can open the five tabs', async () => {
  const app = await openAsGuest();
  const { page, errors } = app;
  for (const name of ['SHOP', 'DRAWINGS', 'BAG', 'LOYALTY', 'HOME']) {
    await page.getByRole('tab', { name, exact: true }).click();
    await page.getByRole('tab', { name, exact: true, selected: true }).waitFor();
    // The screen's code loads first, and then its data.
    await app.waitForIdle();
  }
  expect(errors).toEqual([]);
});

test.each([
  ['/account/orders', 'Order History'],
  ['/shop/pindex/new-arrivals', 'Nettle Cardigan'],
  ['/discover/cart', 'Your bag is empty'],
  ['/external?uri=https%3A%2F%2Fcorla.com%2Fa%3Fb%3D1&title=About', 'corla.com'],
  ['/id/pindex/denim', 'Raw, rinsed and well worn.'],
  ['/account/favorites', 'Your Favorites'],
])('the link %s opens its screen after the gate, and going back shows a tab', async (link, text) => {
  const { page } = await openAsGuest(link);
  const element = page.getByText(text).filter({ visible: true }).first();
  await element.waitFor();
  await page.goBack();
  await element.waitFor({ state: 'hidden' });
  await page.getByRole('tab', { selected: true }).last().waitFor();
});

test('the back button closes the list of regions, and the screen below stays', async () => {
  const { page } = await openAsGuest('/account/region');
  const region = page.getByRole('button', { name: 'Worldwide', exact: true });
  await region.click();
  const choice = page.getByText('Canada');
  await choice.waitFor();
  await page.goBack();
  await choice.waitFor({ state: 'hidden' });
  await region.waitFor();
});

test('the back button closes a checkout, and the screen below stays', async () => {
  const { page } = await openAsGuest('/shop/brands');
  await page.getByText('Moss & Ember').waitFor();
  await page.evaluate(() => {
    // Any existing page can replace the checkout.
    const site = location.origin.replace('localhost', 'www-us.localhost');
    const detail = `corla://app/checkout?checkoutUrl=${site}/pages/contact`;
    dispatchEvent(new CustomEvent('corla-link', { detail }));
  });
  const sheet = page.getByRole('dialog', { name: 'Checkout' });
  await sheet.waitFor();
  await page.goBack();
  await sheet.waitFor({ state: 'hidden' });
  await page.getByText('Moss & Ember').waitFor();
});
