import { rmSync } from 'node:fs';
import path from 'node:path';
import { root, startServices } from '../setup.mjs';
import { buildApp, buildComponent, launchBrowser, newFolder, PHONE, serve } from '../webBuild.mjs';

/** The app's cold start to its first screen, beside that of an empty app on the same toolkit. */

const RUNS = 11;
const SERVICES_PORT = '4210';
const AIM = { ratio: 2, kilobytes: 350 };

const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

async function measure(browser, address) {
  const runs = [];
  while (runs.length < RUNS) {
    const context = await browser.newContext(PHONE);
    const page = await context.newPage();
    await page.addInitScript(() => {
      const observer = new MutationObserver(() => {
        if (!document.getElementById('root')?.textContent?.trim()) return;
        observer.disconnect();
        window.drawn = performance.now();
        requestAnimationFrame(() => {
          window.firstScreen = performance.now();
        });
      });
      observer.observe(document, { childList: true, subtree: true });
    });
    await page.goto(address);
    await page.waitForFunction(() => window.firstScreen, undefined, { polling: 20 });
    const measured = await page.evaluate(() => ({
      ms: window.firstScreen,
      // What arrives once it is drawn, be it before the next frame, is not needed for it.
      bytes: performance
        .getEntriesByType('resource')
        .filter((entry) => entry.initiatorType === 'script' && entry.responseEnd <= window.drawn)
        .reduce((sum, entry) => sum + entry.encodedBodySize, 0),
    }));
    runs.push(measured);
    await context.close();
  }
  return {
    ms: Math.round(median(runs.map(({ ms }) => ms))),
    kilobytes: Math.round(median(runs.map(({ bytes }) => bytes)) / 1024),
  };
}

export async function benchColdStart() {
  const folder = newFolder('bench');
  const empty = await serve(await buildComponent(path.join(root, 'scripts/bench/EmptyApp.tsx'), folder));
  const app = await serve(await buildApp(path.join(folder, 'app'), { CORLA_SERVICES_PORT: SERVICES_PORT }));
  const stopServices = await startServices(SERVICES_PORT);
  const browser = await launchBrowser();
  try {
    const base = await measure(browser, empty.address);
    const real = await measure(browser, app.address);
    console.log('Cold start to the first screen (median, scripts compressed)');
    console.log(`  empty app  ${base.ms} ms  ${base.kilobytes} KB`);
    console.log(`  Corla      ${real.ms} ms  ${real.kilobytes} KB`);
    console.log(`  ratio      ${(real.ms / base.ms).toFixed(2)} (aim: ${AIM.ratio}, ${AIM.kilobytes} KB)`);
  } finally {
    await browser.close();
    stopServices();
    empty.stop();
    app.stop();
    rmSync(folder, { recursive: true, force: true });
  }
}
