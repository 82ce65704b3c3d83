import type { App } from '@tests/harness/app';
import { componentPage } from '@tests/harness/componentPage';
import { swipe } from '@tests/harness/gestures';
import { waitFor } from '@tests/harness/waitFor';

type Page = App['page'];

const open = componentPage('feed/Slides.tsx');

const at = (x: number, y = 100) => ({ x, y });

const waitForSlide = (page: Page, slideNumber: number) => page.getByText(`${slideNumber} / 3`).waitFor();

/** Waits until a slide is visible. An endless carousel also has copies of its slides, which don't count. */
const waitForSlideText = (page: Page, label: string) =>
  page.waitForFunction(
    (expected) =>
      [...document.querySelectorAll('[aria-label="Endless"] *')].some(
        (element) =>
          element.textContent === expected &&
          !element.closest('[aria-hidden="true"]') &&
          Math.abs(element.getBoundingClientRect().x) < 1,
      ),
    label,
  );

test('an endless carousel can be turned round and round, in both directions', async () => {
  const page = await open();
  await waitForSlideText(page, 'One');
  for (const [from, to, slideNumber, label] of [
    [60, 330, 3, 'Three'],
    [330, 60, 1, 'One'],
    [330, 60, 2, 'Two'],
    [330, 60, 3, 'Three'],
    [330, 60, 1, 'One'],
  ] as const) {
    await swipe(page, at(from), at(to));
    await waitForSlide(page, slideNumber);
    await waitForSlideText(page, label);
  }
});

test("the visible slide stays when the window's width changes", async () => {
  const page = await open();
  await waitForSlideText(page, 'One');
  await swipe(page, at(330), at(60));
  await waitForSlideText(page, 'Two');
  for (const width of [1000, 320]) {
    await page.setViewportSize({ width, height: 844 });
    await waitForSlideText(page, 'Two');
    await waitForSlide(page, 2);
  }
});

test('a nested carousel and the outer one are swiped independently', async () => {
  const page = await open();
  const inner = page.getByText('Amber');
  await inner.scrollIntoViewIfNeeded();
  const getPositions = () =>
    Promise.all(
      ['Amber', 'Ochre', 'Slate'].map(async (text) => (await page.getByText(text).boundingBox())?.x),
    );
  const [amber = 0, ochre = 0, slate] = await getPositions();
  const { y = 0 } = (await inner.boundingBox()) ?? {};
  expect(ochre).toBeGreaterThan(amber + 200);
  await swipe(page, at(250, y), at(50, y));
  await page.getByText('2 / 2').waitFor();
  // The counter changes halfway.
  await waitFor(async () => expect(await getPositions()).toEqual([expect.any(Number), amber, slate]));
  const below = (await page.getByText('Slate').boundingBox())?.y ?? 0;
  await swipe(page, at(250, below + 20), at(50, below + 20));
  const getBasalt = async () => (await page.getByText('Basalt').boundingBox())?.x ?? 0;
  await waitFor(async () => expect(await getBasalt()).toBeLessThan(100));
});

test('a button keeps its label on one line beside a longer text', async () => {
  const page = await open();
  const getHeight = async (text: string) => (await page.getByText(text).boundingBox())?.height ?? 0;
  expect(await getHeight('Members see')).toBeGreaterThan(1.5 * (await getHeight('Join now')));
});

test('a press on a slide does not press the surrounding card', async () => {
  const page = await open();
  await page.getByText('Linen').tap();
  await page.getByText('More').tap();
  // The card's own action counts, and not that of its text.
  await page.getByText('Followed: /card', { exact: true }).waitFor();
});

test('a carousel that plays pauses under a finger, and then continues', async () => {
  const page = await open();
  const slide = page.getByText('Silk');
  await slide.scrollIntoViewIfNeeded();
  const getPosition = async () => (await slide.boundingBox())?.x ?? 0;
  const start = await getPosition();
  await waitFor(async () => expect(await getPosition()).not.toBe(start));
  const { y = 0 } = (await slide.boundingBox()) ?? {};
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [at(200, y + 20)] });
  // A turn that has begun is finished first.
  let position = start;
  await waitFor(
    async () => expect(await getPosition()).toBe(position),
    async () => {
      position = await getPosition();
      await page.waitForTimeout(300);
    },
  );
  await page.waitForTimeout(1000);
  expect(await getPosition()).toBe(position);
  await devTools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await waitFor(async () => expect(await getPosition()).not.toBe(position));
});

async function waitForVideo(page: Page, index: number, isPlaying: boolean): Promise<void> {
  await page.waitForFunction(
    (video) => document.querySelectorAll('video')[video.index]?.paused === !video.isPlaying,
    { index, isPlaying },
  );
}

test('a video plays while it is visible', async () => {
  const page = await open();
  const scrollTo = (top: number) =>
    page.getByLabel('Screen').evaluate((screen, scrollTop) => screen.scroll(0, scrollTop), top);
  await waitForVideo(page, 0, false);
  await scrollTo(900);
  await waitForVideo(page, 0, true);
  await scrollTo(0);
  await waitForVideo(page, 0, false);
});

test("a carousel's video fills the screen until it is closed, and can be reloaded after a failure", async () => {
  const page = await open();
  await page.route('**/*.mp4', (route) => route.abort());
  await page.getByText('Play the film').tap();
  const window = page.getByRole('dialog', { name: 'Film' });
  const play = window.getByRole('button', { name: 'Play' });
  await play.waitFor();
  await page.unrouteAll();
  await play.tap();
  await page.waitForFunction(() => {
    const video = document.querySelector<HTMLVideoElement>('[aria-modal="true"] video');
    return video && video.currentTime > 0;
  });
  await window.getByRole('button', { name: 'Close' }).tap();
  await window.waitFor({ state: 'detached' });
});

test("the button that closes a video is beside the system's buttons, and not under them", async () => {
  const page = await open();
  const devTools = await page.context().newCDPSession(page);
  const side = 48;
  await devTools.send('Emulation.setSafeAreaInsetsOverride', { insets: { right: side } });
  await page.getByText('Play the film').tap();
  const { width = 0, x = 0 } = (await page.getByRole('button', { name: 'Close' }).boundingBox()) ?? {};
  expect(x + width).toBe(390 - side - 2);
});

test('a full-screen video stops when it is closed', async () => {
  const page = await open();
  await page.getByRole('button', { name: 'Play' }).tap();
  await waitForVideo(page, 1, true);
  await page.evaluate(() => document.exitFullscreen());
  await waitForVideo(page, 1, false);
});
