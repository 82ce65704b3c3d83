import { readQRCode } from '@tests/harness/readQRCode';
import { openAs } from '@tests/harness/signIn';

test('a scanner can read the code of a win from the screen', async () => {
  const { page } = await openAs('june', '/drawings?initialStep=my-drawings');
  await page.getByRole('button', { name: 'View Drawings' }).click();
  await page.getByRole('tab', { name: 'My Drawings' }).click();
  await page.getByText('You Won!').waitFor();
  const code = page.getByRole('img', { name: /Present this code/ });
  await code.waitFor();
  expect(await readQRCode(await code.screenshot())).toMatch(/^[A-Za-z0-9+/]{200,}={0,2}$/);
});
