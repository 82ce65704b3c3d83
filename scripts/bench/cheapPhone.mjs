import { SMOKE_TEST_URL } from '../setup.mjs';
import { showsFirstPage, showsFirstPost } from './feeds.mjs';
import { createPhone, median, repeat, signIn, withApp } from './harness.mjs';
import { showsProducts } from './lists.mjs';
import { press, timeStart } from './page.mjs';

/*
 * Measures how soon the first screens appear for most shoppers, and whether the app is idle without input.
 */

const RUNS = SMOKE_TEST_URL ? 1 : 5;
const LIMITS = SMOKE_TEST_URL
  ? { latency: 0, megabits: 0, slowness: 1 }
  : { latency: 150, megabits: 1.6, slowness: 6 };
const IDLE_MS = SMOKE_TEST_URL ? 100 : 3000;

// Runs in the page.
const showsMenu = async () => {
  const images = [...document.images].filter((image) => {
    if (!image.checkVisibility()) return false;
    const { bottom, left, right, top, width } = image.getBoundingClientRect();
    return width > 80 && top < innerHeight - 100 && bottom > 0 && left < innerWidth && right > 0;
  });
  const areClear = await Promise.all(images.map(window.bench.isFullyVisible));
  return images.length > 1 && areClear.every(Boolean);
};

/** Returns the percentage of time in which the page's main thread is busy. */
async function measureCpuUsage(page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable');
  const readSeconds = async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'TaskDuration').value;
  };
  const before = await readSeconds();
  await page.waitForTimeout(IDLE_MS);
  return ((await readSeconds()) - before) * (100_000 / IDLE_MS);
}

/** A member returns, and opens the most common screens. */
const visit = (phone, url) =>
  phone.open(url, async (page, loadPage) => {
    const open = async (target, condition) => {
      // While shoppers look at the page, the app preloads what comes next.
      await page.waitForLoadState('networkidle');
      await page.waitForTimeout(IDLE_MS);
      return (await press(page, target, condition)).ms;
    };
    const getTab = (name) => page.getByRole('tab', { name, exact: true });
    const home = await timeStart(page, loadPage, showsFirstPage);
    await page.waitForLoadState('networkidle');
    const cpuUsage = await measureCpuUsage(page);
    const shop = await open(getTab('SHOP'), showsMenu);
    const collection = await open(page.getByText(/^New for /).first(), showsProducts);
    await getTab('HOME').click();
    return { home, cpuUsage, shop, collection, forYou: await open(getTab('For You'), showsFirstPost) };
  });

function printVisits(visits) {
  const { latency, megabits, slowness } = LIMITS;
  const get = (name) => median(visits.map((measured) => measured[name])).toFixed(0);
  console.log(
    `\nA cheap phone on a poor network: a processor ${slowness} times slower, ${megabits} Mbit/s, ${latency} ms (median)`,
  );
  console.log(`  Home, when a member returns: ${get('home')} ms`);
  console.log(`  busy while nobody touches it: ${get('cpuUsage')} % of the time`);
  console.log(`  from the press on Shop to its images: ${get('shop')} ms`);
  console.log(`  on its first collection: ${get('collection')} ms`);
  console.log(`  on For You: ${get('forYou')} ms`);
}

export const benchCheapPhone = () =>
  withApp(async ({ url, browser }) => {
    const phone = await createPhone(browser, LIMITS.latency, LIMITS);
    await signIn(phone, url, 'june');
    // The first visit is a warm-up.
    if (!SMOKE_TEST_URL) await visit(phone, url);
    printVisits(await repeat(RUNS, () => visit(phone, url)));
  });
