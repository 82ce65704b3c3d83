import { rmSync } from 'node:fs';
import path from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { SMOKE_TEST_URL } from '../setup.mjs';
import { buildComponent, launchBrowser, loadTypeScript, newFolder, serve } from '../webBuild.mjs';
import { createPhone, repeat } from './harness.mjs';
import { press, timeStart } from './page.mjs';

/* Measures how soon a published page with 300 bound labels is rendered, and how long a change of one value takes. */

const RUNS = SMOKE_TEST_URL ? 1 : 15;
/** The latency of the app-builder's service, in milliseconds. */
const LATENCY = 100;
const SCREEN = '**/published-screens/**';

// These functions run in the page.
const showsLastText = () => document.getElementById('root').textContent.includes('Field 300: ');
const showsChange = () => document.getElementById('root').textContent.includes('Field 7: changed');
const getArrival = () =>
  performance.getEntriesByType('resource').find(({ name }) => name.includes('published-screens')).responseEnd;

async function measure(browser, url, layout) {
  const phone = await createPhone(browser);
  const measured = await phone.open(url, async (page, loadPage) => {
    await page.route(SCREEN, async (route) => {
      await setTimeout(LATENCY);
      await route.fulfill({
        body: layout,
        contentType: 'application/json',
        headers: { 'access-control-allow-origin': '*' },
      });
    });
    const rendered = (await timeStart(page, loadPage, showsLastText)) - (await page.evaluate(getArrival));
    const before = await page.evaluate(() => window.boundPage.renders);
    const { ms: changed } = await press(page, page.getByText('Change'), showsChange);
    const renders = (await page.evaluate(() => window.boundPage.renders)) - before;
    const resolved = await page.evaluate(() => window.boundPage.timeExpressions());
    return { changed, rendered, renders, resolved };
  });
  await phone.close();
  return measured;
}

export async function benchPublishedPages() {
  const { layout } = loadTypeScript('scripts/bench/boundLayout.ts');
  const folder = newFolder('bench');
  const { url } = await serve(await buildComponent(path.join(import.meta.dirname, 'BoundPage.tsx'), folder));
  const browser = await launchBrowser();
  try {
    const runs = await repeat(RUNS, () => measure(browser, url, layout));
    // The minimum of all runs, since other work of this machine can only add to the time.
    const best = (name) => Math.min(...runs.map((run) => run[name])).toFixed(0);
    console.log(`\nA published page of 300 bound texts (best of ${RUNS})`);
    console.log(`  rendered after layout arrived   ${best('rendered')} ms (target: 100)`);
    console.log(
      `  one value changed               ${best('changed')} ms, ${Math.max(...runs.map(({ renders }) => renders))} rendered again (target: 1)`,
    );
    console.log(`  10,000 expressions resolved     ${best('resolved')} ms (target: 50)`);
  } finally {
    await browser.close();
    rmSync(folder, { recursive: true, force: true });
  }
}
