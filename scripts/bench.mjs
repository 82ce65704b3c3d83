import { ensureDependencies, TRIED_APP } from './setup.mjs';

/** `npm run bench` measures how fast the app is; `npm run bench -- starts` measures one thing alone. */

ensureDependencies();

const benches = {
  starts: async () => (await import('./bench/starts.mjs')).benchStarts(),
  lists: async () => (await import('./bench/lists.mjs')).benchLists(),
  feeds: async () => (await import('./bench/feeds.mjs')).benchFeeds(),
  phone: async () => (await import('./bench/cheapPhone.mjs')).benchCheapPhone(),
  pages: async () => (await import('./bench/productPages.mjs')).benchProductPages(),
  products: async () => (await import('./bench/productRecords.mjs')).benchProductRecords(),
  published: async () => (await import('./bench/publishedPages.mjs')).benchPublishedPages(),
};

const asked = process.argv.slice(2);
const chosen = asked.length > 0 ? asked : Object.keys(benches);
if (TRIED_APP) {
  // Times don't count here. A failure is told once all have removed what they built.
  for (const { reason } of await Promise.allSettled(chosen.map((name) => benches[name]()))) {
    if (!reason) continue;
    console.error(reason);
    process.exitCode = 1;
  }
} else {
  for (const name of chosen) await benches[name]();
}
