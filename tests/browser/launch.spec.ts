import { createApp } from '@tests/harness/app';

test('the app draws its first screen', async () => {
  const { page, open, errors } = await createApp();
  await open('/');
  await page.getByText('Corla').waitFor();
  expect(errors).toEqual([]);
});
