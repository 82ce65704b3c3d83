import { type App, createApp, SHORT_TIMEOUT } from '@tests/harness/app';
import { passGate, signOut } from '@tests/harness/signIn';

/** Opens the app with the customer signed in. */
async function signIn(prepare: (app: App) => Promise<unknown> = async () => undefined): Promise<App> {
  const app = await createApp();
  await prepare(app);
  await app.open('/');
  await passGate(app);
  await app.page.getByRole('tab', { name: 'HOME', selected: true }).waitFor();
  // The customer's record and bag load after the first screen.
  await app.waitForIdle();
  return app;
}

const openLoyalty = ({ page }: App) => page.getByRole('tab', { name: 'LOYALTY' }).click();

const waitForShop = ({ page }: Pick<App, 'page'>) =>
  page.getByRole('tab', { name: 'SHOP', selected: true }).waitFor();

/** Waits until a member is signed in. Guests have no history. */
const waitForMember = ({ page }: App) => page.getByRole('tab', { name: 'History' }).waitFor();

/** Signs out, and checks that the app starts as a guest after a restart. */
async function signOutAndRestart(app: App): Promise<void> {
  await signOut(app);
  await app.page.reload();
  await app.page.getByRole('button', { name: 'Sign In', exact: true }).waitFor();
}

test('a customer is signed in after a restart, until they sign out', async () => {
  const app = await signIn();
  await app.page.reload();
  await openLoyalty(app);
  await waitForMember(app);
  await signOutAndRestart(app);
});

test('opens a link’s screen after the sign-in', async () => {
  const app = await createApp();
  await app.open('/shop/brands');
  await passGate(app);
  await waitForShop(app);
  await app.waitForIdle();
  expect(new URL(app.page.url()).pathname).toBe('/shop/brands');
});

test('the shop stays open while the back-end is down', async () => {
  const { page } = await signIn((app) => app.intercept({ service: 'vosk', dropsRequest: true }));
  await page.getByRole('tab', { name: 'SHOP' }).click();
  await waitForShop({ page });
});

test('a member who is refused by the back-end is sent to customer service, not to the sign-in', async () => {
  const app = await createApp();
  await app.intercept({
    service: 'vosk',
    match: 'accessTokenCreate',
    status: 200,
    body: { errors: [{ message: 'Credentials invalid', code: 'CREDENTIALS_INVALID' }] },
  });
  const { page } = app;
  await app.open('/');
  await passGate(app);
  await page.getByRole('alertdialog').getByText('Contact Customer Service').click();
  await page.getByRole('heading', { name: 'Contact Us' }).waitFor();
  await page.getByRole('button', { name: 'Back' }).click();
  // Home, if the member's record arrived before the refusal.
  const gate = page.getByRole('button', { name: 'Sign In', exact: true });
  await gate.or(page.getByRole('tab', { name: 'HOME', selected: true })).waitFor();
  expect(await page.getByText('Please sign in again').count()).toBe(0);
});

test('the session-expired message covers no button of the gate', async () => {
  // Tokens count as expired five minutes early.
  const app = await signIn((app) => app.setValue('accountTokenMinutes', 4));
  const { page } = app;
  const body = { error: 'invalid_grant' };
  await app.intercept({ service: 'identity', match: 'grant_type=refresh_token', status: 400, body });
  // Once their record has loaded, the customer would stay in the app as a guest, and not see the gate.
  await app.intercept({ service: 'customerAccount', hang: true });
  await page.reload();
  await page.getByRole('button', { name: 'Continue as Guest' }).waitFor();
  await page.getByText('You have been signed out').waitFor();
  // A click waits until nothing covers its button.
  for (const button of await page.getByRole('button').all()) {
    await button.click({ timeout: 2000, trial: true });
  }
  expect(await page.getByText('You have been signed out').isVisible()).toBe(true);
});

test('an app that is too old for the back-end offers the update', async () => {
  const { page } = await signIn((app) => app.setValue('oldestVersion', '9.0.0'));
  const alert = page.getByRole('alertdialog', { name: 'Update Available' });
  // Only its buttons close an alert.
  await alert.press('Escape');
  await alert.getByText('Cancel').click();
  await page.getByRole('tab', { name: 'SHOP' }).click();
  await waitForShop({ page });
});

test('an expired token is renewed once for all tabs, and the customer stays signed in', async () => {
  // Tokens count as expired five minutes early.
  const app = await signIn((app) => app.setValue('accountTokenMinutes', 5.02));
  await app.page.waitForTimeout(1500);
  await app.setValue('accountTokenMinutes', 60);
  const otherTab = await app.page.context().newPage();
  await Promise.all([otherTab.goto(app.page.url()), app.page.reload()]);
  for (const page of [app.page, otherTab]) {
    await openLoyalty({ ...app, page });
    await waitForMember({ ...app, page });
  }
  const renewals = (await app.getReceivedRequests()).flatMap(
    ({ body }) => /&refresh_token=.*/.exec(body) ?? [],
  );
  expect(renewals.length).toBeGreaterThan(0);
  // A token that is used twice would sign the customer out.
  expect(new Set(renewals).size).toBe(renewals.length);
});

test('a customer can sign out while the renewal of their token hangs', async () => {
  const app = await createApp();
  // The token expires while the customer's record is loading, so the next request has to renew it.
  await app.setValue('accountTokenMinutes', 5.1);
  await app.intercept({ service: 'customerAccount', delayMs: 7000, times: 1 });
  await app.intercept({ service: 'identity', match: 'grant_type=refresh_token', hang: true });
  await app.open('/');
  const renewal = app.page.waitForRequest((request) =>
    Boolean(request.postData()?.includes('refresh_token')),
  );
  await passGate(app);
  await renewal;
  await signOutAndRestart(app);
});

test('a returning customer sees the tabs immediately, even if services hang', async () => {
  const { intercept, page } = await signIn();
  for (const service of ['identity', 'customerAccount', 'storefront', 'vosk', 'engagement', 'remoteConfig']) {
    await intercept({ service, hang: true });
  }
  await page.reload({ waitUntil: 'commit' });
  await page.getByRole('tab', { name: 'HOME', selected: true }).waitFor(SHORT_TIMEOUT);
});
