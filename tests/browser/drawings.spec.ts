import { openAs } from '@tests/harness/signIn';
import jsQR from 'jsqr';
import sharp from 'sharp';

test('a scanner reads the code of a win from the screen', async () => {
  const { page } = await openAs('june', '/drawings?initialStep=my-drawings');
  await page.getByRole('button', { name: 'View Drawings' }).click();
  await page.getByRole('tab', { name: 'My Drawings' }).click();
  await page.getByText('You Won!').waitFor();
  const code = page.getByRole('img', { name: /Present this code/ });
  await code.waitFor();
  const picture = sharp(await code.screenshot())
    .ensureAlpha()
    .raw();
  const { data, info } = await picture.toBuffer({ resolveWithObject: true });
  const read = jsQR(new Uint8ClampedArray(data), info.width, info.height);
  expect(read?.data).toMatch(/^[A-Za-z0-9+/]{200,}={0,2}$/);
});
