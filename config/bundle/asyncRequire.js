const asyncRequire = require('expo/src/async-require/asyncRequireModule.ts');

/** The pauses before a late script is requested again, since a phone may lose its connection for a moment. */
const PAUSES_MS = [300, 1000, 2500];

const delay = (milliseconds) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** Loads a late part of the app, together with the pieces that it shares with others (see `sharedParts.js`). */
async function load(args) {
  const { files, needs } = globalThis.corlaSharedParts ?? { files: [], needs: {} };
  const [moduleId] = args;
  const pieces = needs[moduleId] ?? [];
  if (pieces.length > 0) {
    asyncRequire.prefetch(...args);
    // Each piece is loaded only once.
    await Promise.all(pieces.map((piece) => globalThis.__loadBundleAsync(files[piece])));
  }
  return asyncRequire(...args);
}

/** Whether a script was missing. Some hosts answer with the app's first page instead, which defines no module. */
const isMissing = (error) =>
  error?.name === 'AsyncRequireError' || /^Requiring unknown module/.test(error?.message);

/** Whether the host has a newer version of the app than the open page. The old scripts are then gone. */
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

/** Replaces every `import()` of the app. A script that fails to load is requested again. */
async function requireLate(...args) {
  for (const pause of PAUSES_MS) {
    try {
      return await load(args);
    } catch (error) {
      // Any other failure comes from the code itself, and is passed on.
      if (!isMissing(error)) throw error;
      console.warn(error);
    }
    await delay(pause);
  }
  try {
    return await load(args);
  } catch (error) {
    // Reloads the page, which then has the newest version.
    if (isMissing(error) && (await isOutdated())) globalThis.location.reload();
    throw error;
  }
}

module.exports = Object.assign(requireLate, asyncRequire);
