import type { App } from '@tests/harness/app';
import { componentPage } from '@tests/harness/componentPage';
import { moveFingers, swipe } from '@tests/harness/gestures';

type Page = App['page'];

const openPage = componentPage('/offered/browser/ZoomGallery.tsx');

const WIDTH = 390;
const at = (x: number, y: number) => ({ x, y });

/** Moves two fingers apart or together at the same height. `from` and `to` are their distances from the center. */
const pinch = (page: Page, y: number, from: number, to: number) =>
  moveFingers(
    page,
    [at(WIDTH / 2 - from, y), at(WIDTH / 2 - to, y)],
    [at(WIDTH / 2 + from, y), at(WIDTH / 2 + to, y)],
  );

/** Waits until an image of the zoomed gallery has this left edge and width. */
const waitForImage = (page: Page, index: number, x: number, width: number) =>
  page.waitForFunction(
    (expected) => {
      const image = document.querySelectorAll('[role="dialog"] img')[expected.index]?.getBoundingClientRect();
      return image && Math.abs(image.x - expected.x) < 2 && Math.abs(image.width - expected.width) < 2;
    },
    { index, width, x },
  );

/** Waits for the page numbers of the carousel, and of the zoomed gallery while it is open. */
const waitForPages = (page: Page, ...pages: string[]) =>
  page.waitForFunction(
    (expected) => document.body.textContent.match(/\d of \d/g)?.join() === expected,
    pages.join(),
  );

/** Opens the first image with a fast pinch, which must not turn the carousel. */
async function openZoom(): Promise<Page> {
  const page = await openPage();
  await waitForPages(page, '1 of 3');
  await pinch(page, 200, 30, 150);
  await waitForImage(page, 0, 0, WIDTH);
  await waitForPages(page, '1 of 3', '1 of 3');
  // The other images appear when the animation has ended. After that, the gallery follows the fingers.
  await page.waitForFunction(() => !document.querySelector('[role="dialog"] [style*="opacity: 0;"]'));
  return page;
}

test('two fingers enlarge an image, one finger moves it, and it is whole again before it closes', async () => {
  const page = await openZoom();
  await pinch(page, 422, 40, 80);
  await waitForImage(page, 0, -WIDTH / 2, 2 * WIDTH);
  await swipe(page, at(200, 422), at(260, 422));
  await waitForImage(page, 0, 60 - WIDTH / 2, 2 * WIDTH);
  await pinch(page, 422, 120, 50);
  await waitForImage(page, 0, 0, WIDTH);
  await waitForPages(page, '1 of 3', '1 of 3');
  await pinch(page, 422, 120, 50);
  await waitForPages(page, '1 of 3');
});

test('a swipe turns the pages up to the last image, which stays when the gallery closes', async () => {
  const page = await openZoom();
  for (const [index, pageNumber] of ['2 of 3', '3 of 3', '3 of 3'].entries()) {
    await swipe(page, at(300, 422), at(100, 422));
    await waitForPages(page, pageNumber, pageNumber);
    await waitForImage(page, Math.min(index + 1, 2), 0, WIDTH);
  }
  await swipe(page, at(200, 422), at(200, 600));
  await waitForPages(page, '3 of 3');
  // The carousel continues from the same image.
  await swipe(page, at(100, 200), at(300, 200));
  await waitForPages(page, '2 of 3');
});

test('the gallery closes after the device was turned, even if Escape is pressed twice', async () => {
  const page = await openZoom();
  await page.setViewportSize({ height: 390, width: 844 });
  await page.keyboard.press('Escape');
  await page.keyboard.press('Escape');
  await waitForPages(page, '1 of 3');
  await page.getByRole('button', { name: 'Toggle fullscreen' }).click();
  await waitForPages(page, '1 of 3', '1 of 3');
});

test('a thumbnail opens its image, and is marked as the visible one', async () => {
  const page = await openPage();
  const thumbnails = page.getByRole('button', { name: 'Focus item in carousel' });
  await thumbnails.nth(2).tap();
  await waitForPages(page, '3 of 3');
  const selectedThumbnail = page.getByRole('button', { pressed: true });
  expect(await selectedThumbnail.boundingBox()).toEqual(await thumbnails.nth(2).boundingBox());
});
