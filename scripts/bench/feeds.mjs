import { SMOKE_TEST_URL } from '../setup.mjs';
import { controlPage, countFrames, countFramesWhileScrolling } from './frames.mjs';
import { createPhone, median, repeat, signIn, withApp } from './harness.mjs';
import { getListHeight } from './lists.mjs';
import { press, timeStart } from './page.mjs';

/* Measures how soon the magazine and the For You feed are visible, and how smoothly they scroll. */

const RUNS = SMOKE_TEST_URL ? 1 : 7;
const LATENCY = 100;
const SLOWNESS = SMOKE_TEST_URL ? 1 : 4;
/** The time for widgets to load after a swipe. */
const IDLE_MS = SMOKE_TEST_URL ? 0 : 2000;
/** The scrolling speeds in points per second: for reading, and for a quick look. */
const SPEEDS = SMOKE_TEST_URL ? [8000] : [800, 2000];

// These functions run in the page.
export const showsFirstPage = async () => {
  [...document.querySelectorAll('[role=button]')].find(({ ariaLabel }) => /guest/i.test(ariaLabel))?.click();
  const title = [...document.querySelectorAll('[dir=auto]')].find(({ textContent }) =>
    /^Linen, from/.test(textContent),
  );
  const image = [...document.images].find(({ width }) => width >= innerWidth);
  return (await window.bench.isFullyVisible(title)) && window.bench.isFullyVisible(image);
};
export const showsFirstPost = () => {
  const text = [...document.querySelectorAll('[dir=auto]')].find(({ textContent }) =>
    /put aside for/.test(textContent),
  );
  const { left = -1 } = text?.getBoundingClientRect() ?? {};
  return left >= 0 && left < innerWidth && window.bench.isFullyVisible(text);
};

async function getMedian(measure) {
  // The first run is a warm-up.
  if (!SMOKE_TEST_URL) await measure();
  return `${median(await repeat(RUNS, measure)).toFixed(0)} ms`;
}

async function printStarts(browser, url, phone) {
  const guest = await createPhone(browser, LATENCY);
  for (const [name, device] of Object.entries({ guest, member: phone })) {
    const start = () => device.open(url, (page, loadPage) => timeStart(page, loadPage, showsFirstPage));
    console.log(`  a ${name} returns, to the first page with its image: ${await getMedian(start)}`);
  }
  await guest.close();
}

/** Opens the magazine, and waits for its first page and the end of all requests. */
const openMagazine = async (page, loadPage) => {
  await loadPage();
  await page.waitForFunction(`(${showsFirstPage})()`);
  await page.waitForLoadState('networkidle');
};

const getTab = (page, name) => page.getByRole('tab', { name, exact: true });

async function printScrolling(url, phone) {
  await phone.open(url, async (page, loadPage) => {
    await openMagazine(page, loadPage);
    const { readMemory, scroll, slowDown, swipe } = await controlPage(page);
    console.log(`  the magazine: ${await readMemory()}`);
    await slowDown(SLOWNESS);
    for (const [movement, from, to] of [
      ['the first swipe to For You', 350, 40],
      ['back, while its widgets still load', 40, 350],
      ['and to it again', 350, 40],
    ]) {
      const frames = await countFrames(page, async () => {
        await swipe(from, to);
        await page.waitForTimeout(400);
      });
      console.log(`  ${movement}: ${frames}`);
      await page.waitForTimeout(IDLE_MS);
    }
    await slowDown(1);
    await page.waitForLoadState('networkidle');
    const length = await page.evaluate(getListHeight);
    console.log(`  For You: ${await readMemory()}`);
    for (const speed of SPEEDS) {
      await slowDown(SLOWNESS);
      const frames = await countFramesWhileScrolling(page, () => scroll(length, speed));
      await slowDown(1);
      console.log(`  read to its end at ${speed} points a second: ${frames}`);
      await scroll(-length, 8000);
      await page.waitForLoadState('networkidle');
      console.log(`  at its top again: ${await readMemory()}`);
    }
    await getTab(page, 'SHOP').click();
    await page.waitForLoadState('networkidle');
    console.log(`  after leaving it for the shop: ${await readMemory()}`);
  });
}

export const benchFeeds = () =>
  withApp(async ({ url, browser }) => {
    const phone = await createPhone(browser, LATENCY);
    await signIn(phone, url, 'june');
    console.log(`\nThe feeds, ${LATENCY} ms from the services (median)`);
    await printStarts(browser, url, phone);
    const openForYou = () =>
      phone.open(url, async (page, loadPage) => {
        await openMagazine(page, loadPage);
        return (await press(page, getTab(page, 'For You'), showsFirstPost)).ms;
      });
    console.log(`  from the press on For You to its first post: ${await getMedian(openForYou)}`);
    console.log(`\nReading them, with the processor slowed ${SLOWNESS} times`);
    await printScrolling(url, phone);
    await phone.close();
  });
