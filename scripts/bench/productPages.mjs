import { passGate } from '../passGate.mjs';
import { SMOKE_TEST_URL } from '../setup.mjs';
import { createPhone, median, repeat, withApp } from './harness.mjs';
import { press } from './page.mjs';

/* Measures how soon a product's page opens after the press on its tile. */

const RUNS = SMOKE_TEST_URL ? 1 : 15;
const LATENCIES = SMOKE_TEST_URL ? [0] : [0, 100];
const PRODUCT = 'Field High';

// Whether the first screen of the page is complete: image, name, price, colors, sizes and the button. Runs in the page.
const showsFirstScreen = async () => {
  // Visibility comes first, since the browser would lay out a covered screen to measure its elements.
  const find = (selector, isMatch, container = document) =>
    [...(container?.querySelectorAll(selector) ?? [])].find(
      (element) =>
        element.checkVisibility({ opacityProperty: true, visibilityProperty: true }) && isMatch(element),
    );
  const isWide = (element) => element.getBoundingClientRect().width > innerWidth * 0.7;
  const name = find('h1', ({ textContent }) => textContent === 'Field High');
  const details = name?.parentElement.parentElement;
  const requiredElements = [
    find('[dir="auto"]', ({ textContent }) => /^\$\d/.test(textContent), details),
    find('button', ({ ariaLabel }) => /^field-high-/.test(ariaLabel), details),
    find('button', ({ ariaLabel }) => /^\d+(\.5)?$/.test(ariaLabel), details),
    find('button', (element) => /^(add to bag|select a size)$/i.test(element.textContent) && isWide(element)),
  ];
  return requiredElements.every(Boolean) && window.bench.isFullyVisible(find('img', isWide));
};

/** Presses the tile, and returns the time until the page was rendered. */
async function pressTile(page) {
  const tile = page.getByText(PRODUCT, { exact: true }).filter({ visible: true }).first();
  await tile.waitFor();
  await page.waitForLoadState('networkidle');
  return press(page, tile, showsFirstScreen);
}

async function openTwice(browser, url, latency) {
  const phone = await createPhone(browser, latency);
  const opened = await phone.open(`${url}/shop/pindex/mens-footwear`, async (page, loadPage) => {
    await loadPage();
    await passGate(page);
    const first = await pressTile(page);
    await page.goBack();
    return { first, again: await pressTile(page) };
  });
  await phone.close();
  return opened;
}

export const benchProductPages = () =>
  withApp(async ({ url, browser }) => {
    console.log('\nFrom the press on a tile to the first screen of its product page (median)');
    for (const latency of LATENCIES) {
      const runs = await repeat(RUNS, () => openTwice(browser, url, latency));
      for (const [visit, name] of [
        ['first', 'not seen before'],
        ['again', 'seen before'],
      ]) {
        const of = (value) => median(runs.map((run) => run[visit][value])).toFixed(0);
        console.log(
          `  ${latency} ms from the services, ${name}: ${of('ms')} ms, ${of('requests')} requests, ${of('kilobytes')} KB`,
        );
      }
    }
  });
