import { rmSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { passGate } from './passGate.mjs';
import { startServices } from './setup.mjs';
import { buildApp, launchBrowser, newFolder, serve } from './webBuild.mjs';
import { createPhone, median } from './bench/shoppers.mjs';
import { prepare, press } from './bench/page.mjs';
const log = (...x) => console.log(new Date().toISOString().slice(11, 19), ...x);
const shows = async () => {
  const isTold = [...document.querySelectorAll('[dir="auto"]')].some((t) => t.textContent === 'Description' && t.checkVisibility());
  const picture = [...document.querySelectorAll('img')].find((i) => i.checkVisibility() && i.getBoundingClientRect().width > innerWidth * 0.7);
  return isTold && window.bench.isClear(picture);
};
const folder = newFolder('bagab');
const env = { CORLA_SERVICES_PORT: '4350' };
const file = 'src/screens/product/PDP/NextFrame.tsx';
const text = readFileSync(file, 'utf8');
const stops = [];
try {
  const a = await serve(await buildApp(path.join(folder, 'a'), env)); log('built a');
  writeFileSync(file, text.replace('return isDue && children;', 'return (isDue || true) && children;'));
  let b;
  try { b = await serve(await buildApp(path.join(folder, 'b'), env)); } finally { writeFileSync(file, text); }
  log('built b');
  stops.push(a.stop, b.stop, await startServices('4350'));
  const browser = await launchBrowser();
  stops.push(() => browser.close());
  const times = { a1: [], b1: [], a2: [], b2: [] };
  for (let run = 0; run < 8; run += 1) for (const [name, app] of run % 2 ? [['a', a], ['b', b]] : [['b', b], ['a', a]]) {
    const phone = await createPhone(browser, 0);
    try {
    await phone.open(`${app.address}/shop/pindex/mens-footwear`, async (page, go) => {
      await prepare(page); await go(); await passGate(page); log(name, 'in');
      const tap = async () => {
        const tile = page.getByText('Field High', { exact: true }).filter({ visible: true }).first();
        await tile.waitFor(); await page.waitForLoadState('networkidle'); log(name, 'idle');
        return (await press(page, tile, shows)).ms;
      };
      times[`${name}1`].push(await tap()); log(name, times[`${name}1`].at(-1)); await page.goBack(); times[`${name}2`].push(await tap()); log(name, times[`${name}2`].at(-1));
    });
    } catch (error) { log(name, String(error).slice(0, 300)); }
    await phone.close();
  }
  for (const [name, list] of Object.entries(times)) log(name, 'median', median(list)?.toFixed(0), 'min', Math.min(...list).toFixed(0));
} finally { for (const stop of stops.reverse()) await stop(); rmSync(folder, { recursive: true, force: true }); log('end'); }
