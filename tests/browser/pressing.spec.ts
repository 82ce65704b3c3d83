import { createApp } from '@tests/harness/app';
import type { Point } from '@tests/harness/fingers';

test('a control answers the finger at once, until the finger leaves it or scrolls', async () => {
  const app = await createApp();
  const { page } = app;
  await app.open('/shop/pindex/mens-sneakers');
  await page.getByRole('button', { name: 'Continue As Guest' }).click();
  const tile = page.getByLabel('Field High - Ecru').first();
  const heart = tile.getByRole('button', { name: 'Favorite Button' });
  await heart.waitFor();

  const screen = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: Point[]) =>
    screen.send('Input.dispatchTouchEvent', { type, touchPoints });
  const getLooks = () =>
    Promise.all(
      [tile, heart].map((control) => control.evaluate((element) => getComputedStyle(element).opacity)),
    );

  // What lies on a tile is pressed alone.
  const { x = 0, y = 0 } = (await heart.boundingBox()) ?? {};
  await touch('touchStart', { x: x + 6, y: y + 6 });
  expect(await getLooks()).toEqual(['1', '0.7']);
  await touch('touchEnd');
  await tile.getByRole('button', { name: 'Favorite Button', pressed: true }).waitFor();
  // Nor need a finger hit the heart itself.
  await page.touchscreen.tap(x - 8, y + 37);
  await tile.getByRole('button', { name: 'Favorite Button', pressed: false }).waitFor();

  for (const end of [
    { x: 380, y: 200 },
    { x: 100, y: 120 },
  ]) {
    await touch('touchStart', { x: 100, y: 200 });
    expect(await getLooks()).toEqual(['0.7', '1']);
    await touch('touchMove', { x: (100 + end.x) / 2, y: (200 + end.y) / 2 });
    await touch('touchMove', end);
    await page.waitForTimeout(100);
    expect(await getLooks()).toEqual(['1', '1']);
    await touch('touchEnd');
  }
});
