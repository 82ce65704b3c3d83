import { createApp } from '@tests/harness/app';

test('screens whose scripts are lost leave the tabs standing, and come once they can', async () => {
  const { page, open } = await createApp();
  let isLost = true;
  // All but what the tabs themselves are made of.
  await page.route(/\/web\/(?!index|__|HomeRoot|StartCarousel).*\.js/, (route) =>
    isLost ? route.abort() : route.continue(),
  );
  await open('/');
  await page.getByRole('button', { name: /continue as guest/i }).click();
  const failure = page.getByText('Network Error').filter({ visible: true });
  await failure.waitFor();
  await page.getByRole('tab', { name: 'SHOP' }).click();
  await page.getByRole('tab', { name: 'SHOP', selected: true }).waitFor();
  isLost = false;
  await failure.waitFor({ state: 'detached' });
});
