import type { App } from '@tests/harness/app';
import { press } from '@tests/harness/buttons';
import { openDrawing } from '@tests/harness/openDrawing';
import { openAs } from '@tests/harness/signIn';

/* A release opens, and all phones send requests at the same time: the services are busy at first. */

const BUSY = { status: 429, headers: { 'retry-after': '1' }, times: 1 };

async function chooseSize(): Promise<App> {
  const app = await openDrawing();
  await press(app, '9.5');
  return app;
}

/** A member's bag is refetched at each press on "Checkout". */
async function openBag(): Promise<App> {
  const app = await openAs('june', '/shop/PDP/linden-tote-cobalt');
  // The page also offers other products, whose buttons come first.
  await app.page.getByRole('button', { name: 'Add to Bag' }).last().click();
  await press(app, 'View My Bag (1)');
  await app.page.getByRole('heading', { name: 'My Bag (1)' }).waitFor();
  return app;
}

test.each([
  ['Checkout', 'cartApiBuyerIdentityUpdate', openBag],
  ['Enter Drawing', 'cartCreate', chooseSize],
])('"%s" opens the checkout, even if the shop is busy at first', async (button, match, open) => {
  const app = await open();
  await app.intercept({ service: 'storefront', match, ...BUSY });
  await press(app, button);
  await app.page.getByTitle('Checkout').waitFor();
});

test('a member can open a drawing, even if their account can’t be loaded', async () => {
  const app = await chooseSize();
  await app.intercept({ service: 'customerAccount', status: 429, headers: { 'retry-after': '60' } });
  await app.page.reload();
  await press(app, '9.5');
});
