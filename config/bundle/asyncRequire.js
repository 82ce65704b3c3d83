const asyncRequire = require('expo/src/async-require/asyncRequireModule.ts');

/** What `import()` becomes: the part that the others share comes first (see `lateSharedPart.js`). */
function requireLate(...args) {
  const shared = globalThis.corlaSharedPart;
  if (!shared) return asyncRequire(...args);
  // Loads it once, however often it is asked for.
  return globalThis.__loadBundleAsync(shared).then(() => asyncRequire(...args));
}

module.exports = Object.assign(requireLate, asyncRequire);
