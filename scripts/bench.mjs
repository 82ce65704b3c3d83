import { ensureDependencies, runAll, SMOKE_TEST_URL } from './setup.mjs';

/* `npm run bench` measures how fast the app is; `npm run bench -- starts` runs a single measurement. */

ensureDependencies();

const benches = {
  starts: async () => (await import('./bench/starts.mjs')).benchStarts(),
  lists: async () => (await import('./bench/lists.mjs')).benchLists(),
  favorites: async () => (await import('./bench/favorites.mjs')).benchFavorites(),
  feeds: async () => (await import('./bench/feeds.mjs')).benchFeeds(),
  phone: async () => (await import('./bench/cheapPhone.mjs')).benchCheapPhone(),
  pages: async () => (await import('./bench/productPages.mjs')).benchProductPages(),
  visit: async () => (await import('./bench/longVisit.mjs')).benchLongVisit(),
  published: async () => (await import('./bench/publishedPages.mjs')).benchPublishedPages(),
};

const args = process.argv.slice(2);
const selected = args.length > 0 ? args : Object.keys(benches);

/** A failed measurement doesn't stop the others. */
async function measure(name) {
  try {
    await benches[name]();
  } catch (error) {
    console.error(`${name}:`, error);
    process.exitCode = 1;
  }
}

// The times don't matter while `npm test` only tests this command.
if (SMOKE_TEST_URL) await runAll(selected.map((name) => () => measure(name)));
else for (const name of selected) await measure(name);
