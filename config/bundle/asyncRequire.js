const asyncRequire = require('expo/src/async-require/asyncRequireModule.ts');

/** A phone changes cells, or its lift opens: a script that got lost is asked for again. */
const PAUSES_MS = [300, 1000, 2500];

const delay = (milliseconds) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** A part runs once the one that the others share is there, too (see `lateSharedPart.js`). Both come at once. */
async function load(args) {
  const shared = globalThis.corlaSharedPart;
  if (shared) {
    asyncRequire.prefetch(...args);
    // Loads it once, however often it is asked for.
    await globalThis.__loadBundleAsync(shared);
  }
  return asyncRequire(...args);
}

/** What every `import()` becomes. */
async function requireLate(...args) {
  for (const pause of PAUSES_MS) {
    try {
      return await load(args);
    } catch (error) {
      // Any other failure is the part's own, and stays.
      if (error?.name !== 'AsyncRequireError') throw error;
      console.warn(error);
    }
    await delay(pause);
  }
  return load(args);
}

module.exports = Object.assign(requireLate, asyncRequire);
