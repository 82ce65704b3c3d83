import { createApp } from '@tests/harness/app';

test('a screen whose script is lost leaves the tabs standing, and comes once it can', async () => {
  const { page, open } = await createApp();
  let isLost = true;
  await page.route(/\/Placeholder-.*\.js/, (route) => (isLost ? route.abort() : route.continue()));
  await open('/');
  await page.getByRole('button', { name: /continue as guest/i }).click();
  await page.getByText('Network Error').waitFor();
  await page.getByRole('tab', { name: 'SHOP' }).click();
  await page.getByRole('tab', { name: 'SHOP', selected: true }).waitFor();
  isLost = false;
  await page.getByRole('heading', { name: 'Shop' }).waitFor();
});
