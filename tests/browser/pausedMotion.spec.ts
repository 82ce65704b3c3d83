import { followLink } from '@tests/harness/followLink';
import { openAs, openAsGuest } from '@tests/harness/signIn';
import { waitFor } from '@tests/harness/waitFor';

const isVideoPlaying = () =>
  [...document.querySelectorAll('video')].some(({ paused, currentTime }) => !paused && currentTime > 0);

/** Whether the light has turned since the last call. */
const isLightTurning = () => {
  const [light] = document.querySelectorAll<HTMLElement>('[style*="rotate("]');
  const last = Reflect.get(window, 'turn');
  Object.assign(window, { turn: light?.style.transform });
  return light?.style.transform !== last;
};

test.each<[string, string, string, () => boolean]>([
  ["a product's film", '/shop/PDP/wadden-runner-pine', 'shop/cart', isVideoPlaying],
  ["the light around the member's card", '/loyalty', 'account/orders', isLightTurning],
])(
  '%s stops while it is scrolled away or hidden, and then continues',
  async (_what, path, coveringPath, checkMotion) => {
    const app = await openAs('june', path);
    const { page } = app;
    const waitForMotion = (isMoving: boolean) =>
      page.waitForFunction(`(${checkMotion})() === ${isMoving}`, undefined, { polling: 100 });
    // A page whose content is still loading is too short to scroll.
    const scrollUntil = async (isMoving: boolean, distance: number) => {
      await page.mouse.move(195, 500);
      await waitFor(
        async () => expect(await page.evaluate(checkMotion)).toBe(isMoving),
        async () => {
          await page.mouse.wheel(0, distance);
          await page.waitForTimeout(200);
        },
      );
    };
    await waitForMotion(true);
    await scrollUntil(false, 900);
    await followLink(app, coveringPath);
    await page.waitForURL(`**/${coveringPath}`);
    await page.goBack();
    await page.waitForURL(`**${path}`);
    await scrollUntil(true, -900);
    await followLink(app, coveringPath);
    await waitForMotion(false);
    await page.goBack();
    await waitForMotion(true);
  },
);

test("the images of the shop's other departments load once the shopper turns to them", async () => {
  const app = await openAsGuest('/shop');
  const { page } = app;
  await page.getByText('Just Landed').waitFor();
  await app.waitForIdle();
  const hiddenImage = page.locator('[inert] img');
  await expect(hiddenImage.count()).resolves.toBe(0);
  const devTools = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove', x: number) =>
    devTools.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x, y: 500 }] });
  await touch('touchStart', 340);
  for (const x of [320, 290, 250, 210]) await touch('touchMove', x);
  await hiddenImage.first().waitFor({ state: 'attached' });
});
