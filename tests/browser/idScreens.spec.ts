import { storeRows } from '@services/vosk/data/stores.data';
import { type App, createApp } from '@tests/harness/app';
import { followLink } from '@tests/harness/followLink';
import { readQRCode } from '@tests/harness/readQRCode';
import { enterEmail, openAs } from '@tests/harness/signIn';

const press = ({ page }: App, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).first().click();

const countMutations = async (app: App, operation: string) =>
  (await app.getReceivedRequests()).filter(({ body }) => body.includes(`mutation ${operation}`)).length;

test('a scanner can read the member’s code from the screen', async () => {
  const { page } = await openAs('june', '/id/qr');
  await page.getByRole('img', { name: 'Your QR Code' }).waitFor();
  expect(await readQRCode(await page.screenshot())).toMatch(/^[A-Za-z0-9+/]{200,}={0,2}$/);
});

/** Opens the scanner as a member in the store at Harbor Street, with this code in front of the camera. */
async function scan(cameraCode: string, interception?: Parameters<App['intercept']>[0]): Promise<App> {
  const app = await openAs('theo', '/loyalty', { cameraCode });
  const context = app.page.context();
  await context.grantPermissions(['camera', 'geolocation']);
  await context.setGeolocation(storeRows[0].address);
  await app.page.getByRole('tab', { name: 'Settings' }).waitFor();
  if (interception) await app.intercept(interception);
  await followLink(app, 'id/qr/scan');
  return app;
}

test('a scanned code opens its collection, and is redeemed once', async () => {
  const app = await scan('HARBOR24');
  const { page } = app;
  await page.getByText('QR validated. Unlocking.').waitFor();
  await page.waitForURL('**/id/pindex/**');
  await page.getByText('Coast Coach Jacket').first().waitFor();
  expect(await countMutations(app, 'offerRedemption')).toBe(1);
  await page.goBack();
  await page.getByRole('tab', { name: 'Settings' }).waitFor();
});

test('a code for an unknown kind of offer opens the offer, which can be closed', async () => {
  const app = await scan('ALDER');
  const { page } = app;
  await page.getByRole('heading', { name: 'Carve Your Own' }).waitFor();
  await press(app, 'Close Button');
  await page.getByRole('tab', { name: 'Settings' }).waitFor();
});

test.each([
  ['picture', '20131', '**/slides-and-clogs/**'],
  ['film', '20136', '**/lanterns.mp4'],
])('a %s that failed to load can be loaded again', async (_kind, offerId, file) => {
  const app = await openAs('june', '/loyalty');
  const { page } = app;
  await page.getByRole('tab', { name: 'Settings' }).waitFor();
  await page.route(file, (route) => route.abort());
  await followLink(app, `id/exclusiveContent/${offerId}`);
  const failure = page.getByText('This content is unavailable at this time.');
  await failure.waitFor();
  await page.unrouteAll();
  await press(app, 'Retry');
  await failure.waitFor({ state: 'detached' });
});

test('a code counts even if its response is lost, and doesn’t navigate a shopper who has left', async () => {
  const app = await scan('HARBOR24', { service: 'vosk', match: 'offerRedemption', status: 503, times: 1 });
  const { page } = app;
  await page.getByText('An error has occurred. Please try again later.').waitFor();
  await page.getByText('QR validated. Unlocking.').waitFor();
  await followLink(app, 'shop');
  await page.waitForURL('**/shop');
  await page.waitForTimeout(4000);
  expect(page.url()).toMatch(/\/shop$/);
});

test('a refused code shows the reason, and a typed one unlocks an icon', async () => {
  const app = await scan('PARTY');
  const { page } = app;
  await page.getByText('The QR code is either incorrect').waitFor();
  const field = page.getByLabel('Manually enter code');
  await app.intercept({ service: 'vosk', match: 'offerRedemption', delayMs: 1500, times: 1 });
  await field.fill('SUNDAE');
  await field.press('Enter');
  await page.getByRole('progressbar').filter({ visible: true }).waitFor();
  expect(await page.getByText('QR validated. Unlocking.').isVisible()).toBe(false);
  await page.getByRole('heading', { name: 'Sundae' }).waitFor();
  await press(app, 'View');
  await page.waitForURL('**/id/myicons/20172');

  await press(app, 'Set As Home Screen Icon');
  await page.getByRole('alertdialog', { name: 'App icon updated' }).getByRole('button').click();
  const recordedCalls = await page.evaluate(() => Reflect.get(globalThis, 'corlaRecorded'));
  expect(recordedCalls).toContainEqual({ module: 'appIcon', call: 'setAppIcon', args: ['nibbetsundae'] });

  await app.open('/id/myicons');
  await page.getByText('Your Current Home Icon').waitFor();
  await press(app, 'Remove From Home Screen');
  await page.getByRole('alertdialog').getByRole('button').click();
  await page.getByRole('button', { name: 'Remove From Home Screen', disabled: true }).waitFor();
});

test('friends and family are changed as far as possible, and the next try continues from there', async () => {
  const app = await openAs('june', '/account/friendsAndFamily');
  const { page } = app;
  const emails = page.getByLabel('Email', { exact: true });
  const change = async (index: number, email: string) => {
    await emails.nth(index).fill(email);
    await press(app, 'Done');
  };
  await app.intercept({ service: 'vosk', match: 'buddyCreate', status: 400, times: 1 });
  await change(0, 'rosa@corla.test');
  await page.getByText('An error has occurred. Please try again later.').waitFor();
  expect(await countMutations(app, 'buddyDestroy')).toBe(1);

  await press(app, 'Go Back Button');
  await followLink(app, 'account/friendsAndFamily');
  await page.getByText("You've added 1 out of 5 Friends & Family members.").waitFor();
  await change(1, 'rosa@corla.test');
  await emails.first().waitFor({ state: 'hidden' });
  expect(await countMutations(app, 'buddyDestroy')).toBe(1);

  await followLink(app, 'account/friendsAndFamily');
  await page.getByText("You've added 2 out of 5 Friends & Family members.").waitFor();
  expect(await emails.evaluateAll((all) => all.map((field) => Reflect.get(field, 'value')))).toEqual([
    'ada.okafor@corla.test',
    'rosa@corla.test',
    '',
    '',
    '',
  ]);
});

test('in Japan, the description of an icon is translated, but not its name', async () => {
  const app = await createApp({ locale: 'ja-JP', region: 'JP' });
  const { page } = app;
  await app.open('/id/myicons/0');
  await press(app, 'サインイン');
  await enterEmail(app, 'aiko@corla.test');
  await page.getByText('最初の靴箱から').waitFor();
  await page.getByText('The Corla Box Logo アイコン').waitFor();
});
