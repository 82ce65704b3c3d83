import { passGate } from '../passGate.mjs';
import { SMOKE_TEST_URL } from '../setup.mjs';
import { loadTypeScript } from '../webBuild.mjs';
import { controlPage } from './frames.mjs';
import { createPhone, median, withApp } from './harness.mjs';
import { press } from './page.mjs';

/* Measures whether the app becomes slower or needs more memory during a long visit. */

const ROUNDS = SMOKE_TEST_URL ? 2 : 15;
const PRODUCTS = SMOKE_TEST_URL ? 2 : 40;
const SLOWNESS = SMOKE_TEST_URL ? 1 : 6;
/** The first and the last times are the median of this many rounds. */
const COMPARED = SMOKE_TEST_URL ? 1 : 3;
/** The time in which the rest of a page loads. */
const VIEWING_MS = SMOKE_TEST_URL ? 0 : 1000;

const { catalog } = loadTypeScript('services/seed/catalog.ts');
/** Two products with a single size: as no others are added, the bag keeps its length. */
const addedProducts = ['umber-mug-ink', 'linden-tote-mustard'].map((name) =>
  catalog.find(({ handle }) => handle === name),
);
/** Guests can see all products with this tag. */
const viewedProducts = catalog.filter(({ tags }) => tags.includes('home')).slice(0, PRODUCTS);

// Runs in the page.
const showsConfirmation = () =>
  [...document.querySelectorAll('[role=button]')].some(
    (button) => /^View My Bag/i.test(button.textContent) && button.checkVisibility(),
  );

const getButton = (page, name) => page.getByRole('button', { name }).filter({ visible: true }).last();

/** Opens a product over the visible page, like a link in a message. */
async function openProduct(page, { handle, style }) {
  const link = `corla://shop/PDP/${handle}`;
  await page.evaluate((detail) => void dispatchEvent(new CustomEvent('corla-link', { detail })), link);
  await page.waitForURL(`**/PDP/${handle}*`);
  await page.getByRole('heading', { name: style }).filter({ visible: true }).first().waitFor();
  await page.waitForLoadState('networkidle');
  await page.waitForTimeout(VIEWING_MS);
}

/** Adds a product, goes to the bag, and returns the time from the press to the confirmation. */
async function addProduct(page, product) {
  await openProduct(page, product);
  const { ms } = await press(page, getButton(page, /^Add to Bag$/i), showsConfirmation);
  await getButton(page, /^View My Bag/i).click();
  await page
    .getByRole('heading', { name: /^My Bag/ })
    .filter({ visible: true })
    .waitFor();
  return ms;
}

async function measureVisit(page, loadPage) {
  await loadPage();
  await passGate(page);
  const { readHeap, slowDown } = await controlPage(page);
  // Creates the bag and loads the code of its page before the first round.
  for (const product of addedProducts) await addProduct(page, product);
  const times = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    times.push(await addProduct(page, addedProducts[round % addedProducts.length]));
  }
  const before = await readHeap();
  await slowDown(1);
  for (const product of viewedProducts) await openProduct(page, product);
  return { times, before, after: await readHeap() };
}

export const benchLongVisit = () =>
  withApp(async ({ url, browser }) => {
    const phone = await createPhone(browser, 0, { slowness: SLOWNESS });
    const { after, before, times } = await phone.open(`${url}/shop`, measureVisit);
    const first = median(times.slice(0, COMPARED));
    const last = median(times.slice(-COMPARED));
    console.log(`\nA long visit, on a processor ${SLOWNESS} times slower`);
    console.log(`  "Add to Bag", at first: ${first.toFixed(0)} ms`);
    console.log(`  after ${ROUNDS} rounds of product and bag: ${last.toFixed(0)} ms`);
    console.log(`  memory then: ${before}`);
    console.log(`  after ${PRODUCTS} more products: ${after}`);
  });
