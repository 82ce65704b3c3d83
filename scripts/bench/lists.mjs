import { passGate } from '../passGate.mjs';
import { SMOKE_TEST_URL } from '../setup.mjs';
import { controlPage, countFramesWhileScrolling } from './frames.mjs';
import { createPhone, median, repeat, withApp } from './harness.mjs';
import { press } from './page.mjs';

/* Measures how soon a collection opens after the press, and how smoothly a thousand products scroll. */

const RUNS = SMOKE_TEST_URL ? 1 : 5;
const LATENCIES = SMOKE_TEST_URL ? [0] : [0, 100];
/** How long shoppers look at a menu, while the app preloads the first collection. */
const VIEWING_MS = SMOKE_TEST_URL ? 0 : 2000;
/** The long list has 1,157 products. */
const LONG_LIST = SMOKE_TEST_URL ? 'mens-sneakers' : 'everything';
/** The scrolling speeds in points per second: for reading, for a quick look, and for a rush to the end. */
const SPEEDS = SMOKE_TEST_URL ? [4000] : [800, 2000, 4000];
/** The number of swipes before the list's height is compared. */
const SCROLLS_PER_CHECK = SMOKE_TEST_URL ? 1 : 4;

// These functions run in the page.
export const showsProducts = async () => {
  const images = [...document.querySelectorAll('[role=link] img')].filter((image) => {
    if (!image.checkVisibility()) return false;
    const { bottom, width } = image.getBoundingClientRect();
    return width > 100 && bottom < innerHeight - 100;
  });
  const areClear = await Promise.all(images.map(window.bench.isFullyVisible));
  return images.length >= 4 && areClear.every(Boolean);
};
export const getListHeight = () =>
  Math.max(...[...document.querySelectorAll('*')].map(({ scrollHeight }) => scrollHeight));

async function openCollection(browser, url, latency) {
  const phone = await createPhone(browser, latency);
  const opened = await phone.open(`${url}/shop`, async (page, loadPage) => {
    await loadPage();
    await passGate(page);
    const link = page.getByText('New for Men', { exact: true });
    await link.waitFor();
    await page.waitForLoadState('networkidle');
    await page.waitForTimeout(VIEWING_MS);
    return press(page, link, showsProducts);
  });
  await phone.close();
  return opened;
}

async function printOpening(browser, url, latency) {
  const runs = await repeat(RUNS, () => openCollection(browser, url, latency));
  const [ms, requests, kilobytes] = ['ms', 'requests', 'kilobytes'].map((name) =>
    median(runs.map((run) => run[name])).toFixed(0),
  );
  console.log(`  ${latency} ms from the services: ${ms} ms, ${requests} requests, ${kilobytes} KB`);
}

async function printScrolling(browser, url) {
  const phone = await createPhone(browser);
  await phone.open(`${url}/shop/pindex/${LONG_LIST}`, async (page, loadPage) => {
    await loadPage();
    await passGate(page);
    await page.waitForFunction(`(${showsProducts})()`);
    const { readMemory, scroll } = await controlPage(page);
    console.log(`  40 products: ${await readMemory()}`);
    for (const speed of SPEEDS) {
      const frames = await countFramesWhileScrolling(page, () => scroll(speed * 4, speed));
      console.log(`  ${speed} points a second: ${frames}`);
    }
    // Scrolls until the list no longer grows.
    for (let height = 0, before = -1; height !== before; ) {
      for (let turn = 0; turn < SCROLLS_PER_CHECK; turn += 1) await scroll(8000, 16_000);
      before = height;
      height = await page.evaluate(getListHeight);
    }
    console.log(`  the whole list: ${await readMemory()}`);
  });
  await phone.close();
}

export const benchLists = () =>
  withApp(async ({ url, browser }) => {
    console.log('\nFrom the press on a collection to its first images (median)');
    for (const latency of LATENCIES) await printOpening(browser, url, latency);
    console.log('\nA long list');
    await printScrolling(browser, url);
  });
