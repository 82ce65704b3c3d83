import { createApp } from '@tests/harness/app';
import { press } from '@tests/harness/buttons';

test('a shopper opens a list from the menu, filters and sorts it, selects a size of the first product and pays', async () => {
  const app = await createApp();
  const { page, errors } = app;
  await app.open('/shop');
  await press(app, 'Continue As Guest');
  await page.getByRole('tab', { name: 'Men', exact: true }).click();
  await press(app, 'Footwear');
  await press(app, 'Sneakers');

  await press(app, 'Filter & Sort');
  await page.getByRole('radio', { name: 'Price, low to high' }).click();
  await press(app, 'Size');
  await page.getByRole('checkbox', { name: '9', exact: true }).click();
  await press(app, 'Apply');
  await page.getByText('Filter & Sort (1)').waitFor();
  await page.getByText('$60.00').waitFor();

  // The list is sorted by price, so this is the cheapest product.
  await page.touchscreen.tap(100, 150);
  await page.getByRole('heading', { name: 'Briar High' }).waitFor();
  await press(app, 'Select a Size');
  await press(app, '9');
  await press(app, 'Add to Bag');
  await press(app, 'View My Bag (1)');
  await page.getByRole('heading', { name: 'My Bag (1)' }).waitFor();

  await press(app, 'Checkout');
  const checkout = page.frameLocator('iframe[title=Checkout]');
  await checkout.getByText('Briar High').waitFor();
  await checkout.getByRole('button', { name: 'Pay now' }).press('Enter');
  await checkout.getByText('Your order is confirmed.').waitFor();
  await press(app, 'Close');
  await page.getByText('Your bag is empty').waitFor();
  expect(errors).toEqual([]);
});
