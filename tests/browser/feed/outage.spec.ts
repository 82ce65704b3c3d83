import { type App, createApp } from '@tests/harness/app';
import { retry } from '@tests/harness/buttons';
import { swipe } from '@tests/harness/gestures';
import { enterAsGuest, openAs, passGate } from '@tests/harness/signIn';
import { waitFor } from '@tests/harness/waitFor';
import { waitForVisibleText } from './navigation';

/** The services that the app's own widgets in the feed need. */
const widgetServices = ['app-builder', 'vosk', 'storefront', 'search', 'customerAccount'];

async function fail(app: App, services: readonly string[]): Promise<void> {
  // A busy service may respond with either status.
  for (const service of services)
    await app.intercept({ service, status: service === 'app-builder' ? 429 : 503 });
}

test('For You stays usable while every service fails, and is complete again after that', async () => {
  const app = await openAs('june', '/');
  const { page } = app;
  await waitForVisibleText(app, 'Linen, from the first warm day');
  await page.clock.install();
  await fail(app, ['engagement', ...widgetServices]);
  await app.open('/for-you');
  await waitForVisibleText(app, 'Retry');

  // The posts need no other service, and leave no gap for an empty widget.
  await app.reset();
  await fail(app, widgetServices);
  await retry(app, waitForVisibleText(app, 'Turn on notifications'));

  await app.reset();
  // The longest delay between two retries.
  await page.clock.fastForward(120_000);
  await waitForVisibleText(app, 'Here is what we put aside for you.');
  await page.getByRole('heading', { name: 'Drawings Entered' }).waitFor();
  await page.getByRole('heading', { name: 'Live Drawings' }).waitFor();
});

test('pull-to-refresh also reloads a widget that has failed', async () => {
  const app = await createApp();
  await app.intercept({ service: 'vosk', match: 'rawing', status: 503 });
  await app.open('/for-you');
  await passGate(app);
  await waitForVisibleText(app, 'Here is what we put aside for you.');
  const drawings = app.page.getByRole('heading', { name: 'Live Drawings' });
  await waitFor(async () =>
    expect((await app.getReceivedRequests()).map(({ body }) => body)).toContainEqual(
      expect.stringContaining('rawing'),
    ),
  );
  await app.reset();
  await app.page.waitForTimeout(500);
  await expect(drawings.count()).resolves.toBe(0);
  await swipe(app.page, { x: 200, y: 250 }, { x: 200, y: 600 });
  await drawings.waitFor();
});

test('a story that was opened by a link without a connection can be loaded again', async () => {
  const app = await createApp();
  const { page } = app;
  await app.intercept({ service: 'engagement', dropsRequest: true });
  await app.open('/discover/give-it-a-year');
  await enterAsGuest(app);
  await waitForVisibleText(app, 'Retry');
  await expect(page.getByText('No Story Found').count()).resolves.toBe(0);
  await app.reset();
  await retry(app, waitForVisibleText(app, 'Give it a year'));
});
