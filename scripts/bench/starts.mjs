import path from 'node:path';
import { SMOKE_TEST_URL } from '../setup.mjs';
import { buildComponent, serve } from '../webBuild.mjs';
import { createPhone, median, signIn, withApp } from './harness.mjs';
import { timeStart } from './page.mjs';

/* Measures how long the app takes to be visible after its start, compared with an empty React Native app. */

const RUNS = SMOKE_TEST_URL ? 1 : 9;
const LATENCIES = SMOKE_TEST_URL ? [0] : [0, 100];
const TARGET = 2;

// These functions run in the page.
const hasText = () => document.getElementById('root')?.textContent !== '';
const showsGate = async () => {
  const image = [...document.images].find(({ width }) => width >= innerWidth);
  return (await window.bench.isFullyVisible(image)) && document.querySelectorAll('[role=button]').length > 3;
};
const showsTabs = () => {
  // Presses the guest button as soon as it appears.
  [...document.querySelectorAll('[role=button]')].find(({ ariaLabel }) => /guest/i.test(ariaLabel))?.click();
  return window.bench.isFullyVisible(document.querySelector('[role=tab][aria-selected=true]'));
};

/** Each start has a new phone, except with `returns`. */
const starts = [
  { name: 'empty app', isEmpty: true, condition: hasText },
  { name: 'first start, to the gate with its picture', condition: showsGate },
  { name: 'a guest returns, to the tabs', returns: true, condition: showsTabs },
  { name: 'a member returns, to the tabs', returns: true, member: 'june', condition: showsTabs },
];

/** Returns the size of the compressed scripts that had arrived at this time. */
const countKilobytes = (page, time) =>
  page.evaluate(
    (end) =>
      performance
        .getEntriesByType('resource')
        .filter((entry) => entry.initiatorType === 'script' && entry.responseEnd <= end)
        .reduce((sum, entry) => sum + entry.encodedBodySize, 0) / 1024,
    time,
  );

/** Returns the function that measures one start: on a new phone, or with `returns` on the same one. */
async function prepareStart(browser, url, latency, { condition, member, returns }) {
  const measure = (phone) =>
    phone.open(url, async (page, loadPage) => {
      const ms = await timeStart(page, loadPage, condition);
      return { ms, kilobytes: await countKilobytes(page, ms) };
    });
  if (!returns) {
    return async () => {
      const phone = await createPhone(browser, latency);
      const measured = await measure(phone);
      await phone.close();
      return measured;
    };
  }
  const phone = await createPhone(browser, latency);
  if (member) await signIn(phone, url, member);
  if (!SMOKE_TEST_URL) await measure(phone);
  return () => measure(phone);
}

/** Measures the starts alternately, so that other work of this machine affects all of them. */
async function measureAll(browser, urls, latency) {
  const measured = [];
  for (const start of starts) {
    const url = start.isEmpty ? urls.empty : urls.app;
    measured.push({ ...start, runs: [], measure: await prepareStart(browser, url, latency, start) });
  }
  for (let run = 0; run < RUNS; run += 1) {
    for (const { measure, runs } of measured) runs.push(await measure());
  }
  return measured.map(({ name, runs }) => ({
    name,
    ms: median(runs.map(({ ms }) => ms)),
    kilobytes: median(runs.map(({ kilobytes }) => kilobytes)),
  }));
}

function print(latency, results) {
  const [{ ms: least }] = results;
  console.log(
    `\nStarts, painted, ${latency} ms from the services (median; target: ${TARGET} times the empty app)`,
  );
  for (const { name, ms, kilobytes } of results) {
    const time = `${ms.toFixed(0).padStart(5)} ms  ${(ms / least).toFixed(2)}`;
    console.log(`  ${name.padEnd(42)} ${time}  ${kilobytes.toFixed(0).padStart(4)} KB`);
  }
}

export const benchStarts = () =>
  withApp(async ({ url, browser, folder }) => {
    // Building the empty app is most of the work, so the real app replaces it while the command is only tested.
    const empty = SMOKE_TEST_URL
      ? { url }
      : await serve(await buildComponent(path.join(import.meta.dirname, 'EmptyApp.tsx'), folder));
    for (const latency of LATENCIES) {
      print(latency, await measureAll(browser, { app: url, empty: empty.url }, latency));
    }
  });
