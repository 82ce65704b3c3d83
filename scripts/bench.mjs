import { ensureDependencies } from './setup.mjs';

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
for (const name of asked.length > 0 ? asked : Object.keys(benches)) await benches[name]();
