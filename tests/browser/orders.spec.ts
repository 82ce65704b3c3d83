import { press, retry } from '@tests/harness/buttons';
import { followLink } from '@tests/harness/followLink';
import { openAs } from '@tests/harness/signIn';
import { waitFor } from '@tests/harness/waitFor';

test('a parcel can be tracked, and its contents returned', async () => {
  const app = await openAs('june', '/account/orders');
  const { page } = app;
  await page.getByRole('button', { name: 'View Details' }).nth(2).click();
  await page.getByText('Order CR597144').last().waitFor();

  await press(app, 'Show Shipment Journey');
  await page.getByText('Delivered, left at the front door').waitFor();
  await page.goBack();

  await press(app, 'Return Items');
  const returns = page.frameLocator('iframe');
  await returns.getByText('Order 597144').waitFor();
  await returns.getByText('june@corla.test').waitFor();
  await page.goBack();

  await press(app, 'View Returns');
  await press(app, 'Track Return');
  await page.frameLocator('iframe').getByText('We will tell you when it has arrived.').waitFor();
  await page.goBack();
  await page.getByText('Reason: Too large').waitFor();
});

test('an order history that failed to load can be loaded again', async () => {
  const app = await openAs('june', '/');
  await app.page.getByRole('tab', { name: 'HOME', selected: true }).waitFor();
  await app.intercept({ service: 'vosk', match: 'query orders', status: 500, times: 1 });
  await followLink(app, 'account/orders');
  await retry(app, app.page.getByText('Order Number: CR448972').waitFor());
});

test('an order without published content has no gap and no notice', async () => {
  const app = await openAs('june', '/account/orders');
  const { page } = app;
  await app.intercept({
    service: 'engagement',
    match: 'order-details',
    status: 200,
    body: { tags: [], posts: [] },
  });
  await page.getByRole('button', { name: 'View Details' }).first().click();
  await page.getByText('Order CR448972').last().waitFor();
  await waitFor(async () =>
    expect((await app.getReceivedRequests()).map(({ body }) => body)).toContainEqual(
      expect.stringContaining('order-details'),
    ),
  );
  await page.waitForTimeout(500);
  await expect(page.getByText('No content found.').count()).resolves.toBe(0);
});
