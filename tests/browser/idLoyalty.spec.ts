import { storeRows } from '@services/vosk/data/stores.data';
import type { App } from '@tests/harness/app';
import { followLink } from '@tests/harness/followLink';
import { openAs } from '@tests/harness/signIn';

const MOMENT = 'The Stair with the Squeak';

const press = ({ page }: App, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).first().click();

/** Opens all moments as a member who is in the store at Harbor Street. */
async function openMoments(): Promise<App> {
  const app = await openAs('theo', '/discover');
  const { address } = storeRows[0];
  await app.page.context().grantPermissions(['geolocation']);
  await app.page.context().setGeolocation(address);
  await app.page.getByRole('tab', { name: 'Loyalty' }).click();
  const section = app.page.getByRole('heading', { name: 'Moments' }).locator('..');
  await section.getByRole('button', { name: 'Show More' }).click();
  await app.page.getByRole('button', { name: MOMENT }).getByText('Check In').waitFor();
  return app;
}

const countCheckIns = async (app: App) =>
  (await app.getReceivedRequests()).filter(({ body }) => body.includes('mutation momentRedemption')).length;

test('a member checks in at their location, once even after several taps', async () => {
  const app = await openMoments();
  const { page } = app;
  await app.intercept({ service: 'vosk', match: 'momentRedemption', delayMs: 500, times: 1 });
  await page.getByRole('button', { name: MOMENT }).dblclick();
  await page.waitForURL('**/id/moment/101');
  expect(await countCheckIns(app)).toBe(1);

  await page.goBack();
  await page.getByRole('button', { name: MOMENT }).getByText('Unlocked').waitFor();
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('tab', { name: 'History' }).click();
  await page.getByText(`You checked in to ${MOMENT}`).waitFor();
});

test('a member who does not share their location sees why they can’t check in, and a link to the settings', async () => {
  const app = await openMoments();
  const { page } = app;
  await page.context().clearPermissions();
  const card = page.getByRole('button', { name: MOMENT });
  await card.click();
  await card.getByText(/enable/i).waitFor();
  await card.click();
  await page.waitForURL('**/account/app-settings');
  expect(await countCheckIns(app)).toBe(0);
});

const canRedeem = ({ page }: App) => page.getByRole('button', { name: 'Redeem' }).isEnabled();

test('a full punch card earns a dessert, and any other one needs more stamps', async () => {
  const full = await openAs('aiko', '/loyalty?initialSection=punchCard');
  await full.page.getByRole('img', { name: '10/10' }).waitFor();
  expect(await canRedeem(full)).toBe(true);
  await press(full, 'Redeem');
  await full.page.waitForURL(/id\/nibbet\/qr\?redeem=7783/);

  const partial = await openAs('theo', '/loyalty?initialSection=punchCard');
  await partial.page.getByRole('img', { name: '2/10' }).waitFor();
  expect(await canRedeem(partial)).toBe(false);
  await press(partial, 'Scan My Code');
  await partial.page.waitForURL('**/id/qr');
});

test('a link leads to the punch card, even if the offers above it load late', async () => {
  const app = await openAs('june', '/discover');
  const { page } = app;
  await page.getByRole('tab', { name: 'HOME', selected: true }).waitFor();
  await app.intercept({ service: 'vosk', match: 'initialLoyalty1', delayMs: 1500, times: 1 });
  await followLink(app, 'app/nibbet/punchCard');
  await page.getByRole('heading', { name: 'Early Access' }).waitFor();
  const stamps = await page.getByRole('img', { name: '7/10' }).elementHandle();
  await page.waitForFunction((row) => row && row.getBoundingClientRect().bottom < innerHeight, stamps);
});
