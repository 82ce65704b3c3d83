const { createHash } = require('node:crypto');
const { mkdirSync, readFileSync, renameSync, writeFileSync } = require('node:fs');
const path = require('node:path');
const { default: babel } = require('babel-jest');

const FOLDER = path.join(__dirname, '../../.cache/translated');
mkdirSync(FOLDER, { recursive: true });

/** Returns the latest compiled version of a module, if its source and settings are the same. */
function readCached(cacheFile, key) {
  try {
    const cached = JSON.parse(readFileSync(cacheFile, 'utf8'));
    return cached.key === key ? cached.translation : undefined;
  } catch {
    return undefined;
  }
}

/**
 * Compiles a module once for all kinds of test. Jest alone would compile it again for each kind, which takes longer
 * than the tests themselves.
 */
exports.createTransformer = (options) => {
  const transformer = babel.createTransformer(options);
  let settings;
  const getCacheKey = (source, file, transformOptions) => {
    // Babel takes longer to collect its settings than to find a cached result, and they are the same for all modules.
    settings ??= transformer.getCacheKey('', __filename, {
      ...transformOptions,
      configString: '',
      instrument: false,
    });
    const hash = createHash('sha1').update(`${settings} ${transformOptions.instrument} ${file}\n`);
    return hash.update(source).digest('hex');
  };
  return {
    canInstrument: transformer.canInstrument,
    getCacheKey,
    process(source, file, transformOptions) {
      const cacheFile = path.join(FOLDER, createHash('sha1').update(file).digest('hex'));
      const key = getCacheKey(source, file, transformOptions);
      const cached = readCached(cacheFile, key);
      if (cached) return cached;
      const translation = transformer.process(source, file, transformOptions);
      // Another worker may be reading or writing the same file.
      const temporaryFile = `${cacheFile}.${process.pid}`;
      writeFileSync(temporaryFile, JSON.stringify({ key, translation }));
      renameSync(temporaryFile, cacheFile);
      return translation;
    },
  };
};
