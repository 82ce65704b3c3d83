const asyncRequire = require('expo/src/async-require/asyncRequireModule.ts');

/** A phone changes cells, or its lift opens: a script that got lost is asked for again. */
const PAUSES_MS = [300, 1000, 2500];

const delay = (milliseconds) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** A part runs once the pieces are there that it shares with others (see `sharedParts.js`). All come at once. */
async function load(args) {
  const { files, needs } = globalThis.corlaSharedParts ?? { files: [], needs: {} };
  const [moduleId] = args;
  const pieces = needs[moduleId] ?? [];
  if (pieces.length > 0) {
    asyncRequire.prefetch(...args);
    // Each is loaded once, however often it is asked for.
    await Promise.all(pieces.map((piece) => globalThis.__loadBundleAsync(files[piece])));
  }
  return asyncRequire(...args);
}

/** A host may answer for a script that is gone with the app's first page, which defines no module. */
const isMissing = (error) =>
  error?.name === 'AsyncRequireError' || /^Requiring unknown module/.test(error?.message);

/** Tells whether the host has a newer version of the app than the page that is open: the old scripts are gone then. */
async function isOutdated() {
  const entry = globalThis.document?.querySelector('script[src*="/web/index-"]')?.getAttribute('src');
  if (!entry) return false;
  try {
    const response = await fetch('/', { cache: 'no-store' });
    return response.ok && !(await response.text()).includes(entry);
  } catch {
    return false;
  }
}

/** What every `import()` becomes. */
async function requireLate(...args) {
  for (const pause of PAUSES_MS) {
    try {
      return await load(args);
    } catch (error) {
      // Any other failure is the part's own, and stays.
      if (!isMissing(error)) throw error;
      console.warn(error);
    }
    await delay(pause);
  }
  try {
    return await load(args);
  } catch (error) {
    // The page loads anew once: then it is the newest.
    if (isMissing(error) && (await isOutdated())) globalThis.location.reload();
    throw error;
  }
}

module.exports = Object.assign(requireLate, asyncRequire);
