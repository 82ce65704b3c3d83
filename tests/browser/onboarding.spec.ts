import type { App } from '@tests/harness/app';
import { openAs } from '@tests/harness/signIn';

const press = ({ page }: App, name: string) => page.getByRole('button', { name, exact: true }).last().click();

async function tellNames(app: App): Promise<void> {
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
  }
}

test('a new member makes an account, allows what they like, and takes the quiz', async () => {
  const app = await openAs('new', '/', { isNewDevice: true });
  const { page } = app;
  await tellNames(app);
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
  await page.getByRole('heading', { name: 'Discover' }).waitFor();
  await page.waitForLoadState('networkidle');
  await expect(page.getByText('Welcome to Corla.').count()).resolves.toBe(0);
});

test('who declines all that may be declined comes to Discover all the same', async () => {
  const app = await openAs('new', '/', { isNewDevice: true });
  const { page } = app;
  await page.context().clearPermissions();
  await tellNames(app);
  await press(app, 'Enable Notifications');
  await press(app, 'Enable Location Services');
  for (const _step of ['welcome', 'categories', 'interests']) await press(app, 'Continue');
  await chooseSizes(app);
  await press(app, 'Continue');
  await press(app, 'Finish');
  await page.getByRole('tab', { name: 'HOME', selected: true }).click();

  await page.evaluate(() => {
    dispatchEvent(new CustomEvent('corla-link', { detail: 'corla://account/app-settings' }));
  });
  await page.getByRole('switch', { name: 'Newsletter Opt-In' }).waitFor();
  await expect(page.getByRole('switch', { checked: true }).count()).resolves.toBe(0);
});

test('after a restart the questions go on where they stopped', async () => {
  const app = await openAs('noor', '/', { isNewDevice: true });
  await press(app, 'Enable Notifications');
  await app.page.getByText('Location Services', { exact: true }).waitFor();
  await app.page.reload();
  await press(app, 'Enable Location Services');
  await app.page.getByText('Welcome to Corla.').waitFor();
});
