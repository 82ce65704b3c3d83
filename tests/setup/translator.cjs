const { mkdirSync, readFileSync, renameSync, writeFileSync } = require('node:fs');
const path = require('node:path');
const { default: babelJest } = require('babel-jest');

const FOLDER = path.join(__dirname, '../../.cache/translated');

/** Translates each module once for all kinds of tests. Jest by itself would keep a translation for each of them. */
const createTransformer = (options) => {
  const translator = babelJest.createTransformer(options);
  return {
    ...translator,
    process(source, file, details) {
      const kept = path.join(FOLDER, translator.getCacheKey(source, file, { ...details, configString: '' }));
      try {
        return JSON.parse(readFileSync(kept, 'utf8'));
      } catch {
        const translated = translator.process(source, file, details);
        mkdirSync(FOLDER, { recursive: true });
        // Written under another name first, since other processes may read it at any time.
        writeFileSync(`${kept}-${process.pid}`, JSON.stringify(translated));
        renameSync(`${kept}-${process.pid}`, kept);
        return translated;
      }
    },
  };
};

module.exports = { FOLDER, createTransformer };
