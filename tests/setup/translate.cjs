const { createHash } = require('node:crypto');
const { mkdirSync, readFileSync, renameSync, writeFileSync } = require('node:fs');
const path = require('node:path');
const { default: babel } = require('babel-jest');

const FOLDER = path.join(__dirname, '../../.cache/translated');
mkdirSync(FOLDER, { recursive: true });

/** Returns the latest compiled version of a module, if its source and settings are the same. */
function readTranslation(place, key) {
  try {
    const kept = JSON.parse(readFileSync(place, 'utf8'));
    return kept.key === key ? kept.translation : undefined;
  } catch {
    return undefined;
  }
}

/**
 * Compiles a module once for all kinds of test. Jest alone would compile it again for each kind, which takes longer
 * than the tests themselves.
 */
exports.createTransformer = (options) => {
  const translator = babel.createTransformer(options);
  let settings;
  const getCacheKey = (source, file, given) => {
    // Babel takes longer to collect its settings than to find a cached result, and they are the same for all modules.
    settings ??= translator.getCacheKey('', __filename, { ...given, configString: '', instrument: false });
    const hash = createHash('sha1').update(`${settings} ${given.instrument} ${file}\n`);
    return hash.update(source).digest('hex');
  };
  return {
    canInstrument: translator.canInstrument,
    getCacheKey,
    process(source, file, given) {
      const place = path.join(FOLDER, createHash('sha1').update(file).digest('hex'));
      const key = getCacheKey(source, file, given);
      const kept = readTranslation(place, key);
      if (kept) return kept;
      const translation = translator.process(source, file, given);
      // Another worker may be reading or writing the same file.
      const written = `${place}.${process.pid}`;
      writeFileSync(written, JSON.stringify({ key, translation }));
      renameSync(written, place);
      return translation;
    },
  };
};
