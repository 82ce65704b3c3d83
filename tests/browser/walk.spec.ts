import { type App, createApp } from '@tests/harness/app';

/** A guest who has passed the start gate. */
async function enter(path = '/', options: Parameters<typeof createApp>[0] = {}): Promise<App> {
  const app = await createApp(options);
  await app.open(path);
  await app.page.getByRole('button', { name: /continue as guest|ゲスト/i }).click();
  return app;
}

test('a guest starts at the gate, passes it, and finds the five tabs', async () => {
  const { page, errors } = await enter();
  for (const [tab, text] of [
    ['SHOP', 'New for Men'],
    ['DRAWINGS', 'Drawings'],
    ['BAG', 'Your bag is empty'],
    ['LOYALTY', 'Loyalty'],
    ['HOME', 'Discover'],
  ] as const) {
    await page.getByRole('tab', { name: tab }).click();
    await page.getByText(text, { exact: true }).filter({ visible: true }).first().waitFor();
  }
  expect(errors).toEqual([]);
});

test.each([
  ['/account/orders', 'Order History'],
  ['/shop/pindex/new-arrivals', 'Nettle Cardigan'],
  ['/discover/cart', 'Your bag is empty'],
  ['/drawingsLaunched/7', 'One drawing, and how to enter it.'],
  ['/external?uri=https%3A%2F%2Fcorla.com%2Fa%3Fb%3D1&title=About', 'About'],
  ['/id/pindex/members', 'A collection for members.'],
  ['/account/favorites', 'The wishlist.'],
])('the link %s opens its screen behind the gate, with the tab below it', async (link, line) => {
  const { page } = await enter(link);
  await page.getByText(line).waitFor();
  await page.goBack();
  await page.getByText(line).waitFor({ state: 'hidden' });
  await page.getByRole('tab', { selected: true }).waitFor();
});

test('a link that comes while the app is still starting is followed', async () => {
  const app = await createApp();
  await app.page.addInitScript(() => {
    const timer = setInterval(() => {
      if (!('corlaRecorded' in globalThis)) return;
      clearInterval(timer);
      dispatchEvent(new CustomEvent('corla-link', { detail: 'corla://shop/brands' }));
    });
  });
  await app.open('/');
  await app.page.getByRole('button', { name: /continue as guest/i }).click();
  await app.page.getByText('Moss & Ember').waitFor({ timeout: 5000 });
});

test('a modal closes on the back button without an answer, and gives the one that is pressed', async () => {
  const { page } = await enter('/account/region');
  const getButton = (name: string) => page.getByRole('button', { name, exact: true });
  await getButton('Worldwide').click();
  await getButton('Canada').waitFor();
  await page.goBack();
  await getButton('Canada').waitFor({ state: 'hidden' });
  await getButton('Worldwide').click();
  // The app starts anew in the region.
  await Promise.all([page.waitForEvent('load'), getButton('Japan').click()]);
  await getButton('Japan').waitFor();
});

test('the back button closes a checkout and leaves the screen below it', async () => {
  const { page } = await enter('/shop/brands');
  await page.getByText('Moss & Ember').waitFor();
  await page.evaluate(() => {
    const detail = `corla://app/checkout?checkoutUrl=${location.origin}/control/none`;
    dispatchEvent(new CustomEvent('corla-link', { detail }));
  });
  // It counts as a dialog once it has come up.
  const sheet = page.locator('[role=dialog][aria-modal=true]');
  await sheet.waitFor();
  await page.goBack();
  await sheet.waitFor({ state: 'hidden' });
  await page.getByText('Moss & Ember').waitFor();
});
