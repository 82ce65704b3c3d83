import type { App } from '@tests/harness/app';
import { followLink } from '@tests/harness/followLink';
import { openAs } from '@tests/harness/signIn';

const press = ({ page }: App, name: string) => page.getByRole('button', { name, exact: true }).last().click();

async function enterNames(app: App): Promise<void> {
  await app.page.getByLabel('FIRST NAME').fill('Ida');
  await app.page.getByLabel('LAST NAME').fill('Lindqvist');
  await press(app, 'Continue');
}

async function chooseSizes(app: App): Promise<void> {
  for (const [type, size] of [
    ['Tops', 'M'],
    ['Bottoms', 'L'],
    ['Footwear', '8.5'],
  ] as const) {
    await press(app, `${type} Select Size`);
    await press(app, size);
    await press(app, 'Continue');
    // Waits for the sheet to close, since the page below it has a button with the same name in the same place.
    await app.page.getByRole('button', { name: size, exact: true }).waitFor({ state: 'hidden' });
  }
}

const SWITCHES = ['Notifications', 'Newsletter Opt-In', 'Location Services', 'Camera'];

/** Expects that exactly these permissions are on in the settings. */
async function expectGranted(app: App, granted: readonly string[]): Promise<void> {
  await followLink(app, 'account/app-settings');
  for (const name of SWITCHES) {
    await app.page.getByRole('switch', { name, checked: granted.includes(name) }).waitFor();
  }
}

test('a new member creates an account, grants some permissions, and takes the quiz', async () => {
  const app = await openAs('new', '/', { isNewDevice: true });
  const { page } = app;
  await page.context().grantPermissions(['geolocation', 'notifications']);
  await page.context().setGeolocation({ latitude: 40.7, longitude: -74 });
  await enterNames(app);
  await press(app, 'Enable Notifications');
  await press(app, 'Enable Location Services');
  await press(app, 'Continue');
  await page.getByRole('checkbox', { name: 'Womens' }).click();
  await press(app, 'Continue');
  await page.getByRole('checkbox', { name: 'Music' }).click();
  await press(app, 'Continue');
  await chooseSizes(app);
  await press(app, 'Continue');
  await page.getByRole('checkbox', { name: 'Aldra' }).click();
  await press(app, 'Finish');
  await page.getByRole('tab', { name: 'HOME', selected: true }).click();

  await page.reload();
  await page.getByRole('tab', { name: 'Discover', selected: true }).waitFor();
  await app.waitForIdle();
  await expect(page.getByText('Welcome to Corla.').count()).resolves.toBe(0);
  await expectGranted(app, ['Notifications', 'Location Services']);
});

test('a new member who declines everything still reaches Discover', async () => {
  const app = await openAs('new', '/', { isNewDevice: true });
  const { page } = app;
  await enterNames(app);
  await press(app, 'Enable Notifications');
  await press(app, 'Enable Location Services');
  for (const title of [
    'Welcome to Corla.',
    'Which categories do you shop for?',
    'What are you interested in?',
  ]) {
    // Each page has the same button in the same place.
    await page.getByText(title).waitFor();
    await press(app, 'Continue');
  }
  await chooseSizes(app);
  await press(app, 'Continue');
  await press(app, 'Finish');
  await page.getByRole('tab', { name: 'HOME', selected: true }).click();
  await expectGranted(app, []);
});

test('after a restart the questions continue where they stopped', async () => {
  const app = await openAs('noor', '/', { isNewDevice: true });
  await press(app, 'Enable Notifications');
  await app.page.getByText('Location Services', { exact: true }).waitFor();
  await app.page.reload();
  await press(app, 'Enable Location Services');
  await app.page.getByText('Welcome to Corla.').waitFor();
});
