import { passGate } from '../passGate.mjs';
import { SMOKE_TEST_URL } from '../setup.mjs';
import { loadTypeScript } from '../webBuild.mjs';
import { controlPage, countFramesWhileScrolling } from './frames.mjs';
import { createPhone, median, repeat, withApp } from './harness.mjs';
import { press } from './page.mjs';

/* Measures how soon a guest's favorites appear after the press, and how smoothly they scroll, on a slow phone. */

const RUNS = SMOKE_TEST_URL ? 1 : 5;
const COUNTS = SMOKE_TEST_URL ? [10] : [10, 1000];
const SLOWNESS = SMOKE_TEST_URL ? 1 : 4;
const SPEED = 2000;

/** Returns the ids of the first products that the local shop in the US sells. */
function listProducts(count) {
  const { getId, stores } = loadTypeScript('services/storefront/store.ts');
  const shop = stores.find(({ host }) => host === 'shop-us');
  return [...shop.products].slice(0, count).map(({ number }) => getId(shop, 'Product', number));
}

// Runs in the page.
const showsFavorites = async () => {
  const hearts = [...document.querySelectorAll('[aria-label="Favorite Button"]')];
  // The hearts on the cards of the favorites. Those in the bag's carousel are smaller.
  const cards = hearts.filter(
    (heart) => heart.checkVisibility() && heart.getBoundingClientRect().width === 35,
  );
  const image = cards[0]?.parentElement.querySelector('img');
  return window.bench.isFullyVisible(image);
};

async function openFavorites(browser, url, count) {
  const phone = await createPhone(browser, 0, { slowness: SLOWNESS });
  const result = await phone.open(`${url}/cart`, async (page, loadPage) => {
    await page.addInitScript(
      (text) => localStorage.setItem('corla/WISHLIST_ITEMS', text),
      JSON.stringify(listProducts(count)),
    );
    await loadPage();
    await passGate(page);
    const link = page.getByText('View All', { exact: true }).last();
    await link.waitFor({ timeout: 60_000 });
    await page.waitForLoadState('networkidle');
    const { ms } = await press(page, link, showsFavorites);
    const { scroll } = await controlPage(page);
    return { ms, frames: await countFramesWhileScrolling(page, () => scroll(SPEED * 3, SPEED)) };
  });
  await phone.close();
  return result;
}

export const benchFavorites = () =>
  withApp(async ({ url, browser }) => {
    console.log('\nFrom the press on the favorites to the first card (median), and while they scroll');
    for (const count of COUNTS) {
      const runs = await repeat(RUNS, () => openFavorites(browser, url, count));
      const ms = median(runs.map((run) => run.ms)).toFixed(0);
      console.log(`  ${count} favorites: ${ms} ms; ${runs.at(-1).frames}`);
    }
  });
