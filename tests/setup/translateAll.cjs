const { existsSync } = require('node:fs');
const { availableParallelism } = require('node:os');
const path = require('node:path');
const { createScriptTransformer } = require('@jest/transform');
const { SearchSource } = require('jest');
const { readConfigs } = require('jest-config');
const { default: Runtime } = require('jest-runtime');
const { Worker } = require('jest-worker');
const { FOLDER } = require('./translator.cjs');

/**
 * Translates the modules that the tests need, with all of the processor. On a fresh clone, each test process would
 * otherwise begin with the same thousands of modules.
 */

const AS_COMMON_JS = {
  isInternalModule: false,
  supportsDynamicImport: false,
  supportsExportNamespaceFrom: false,
  supportsStaticESM: false,
  supportsTopLevelAwait: false,
};

const transformers = new Map();

/** Translates a module, and gives the names of those that it needs. Runs in another process. */
async function translate(project, file) {
  if (!transformers.has(project.id)) transformers.set(project.id, createScriptTransformer(project));
  const transformer = await transformers.get(project.id);
  if (!transformer.shouldTransform(file)) return [];
  const { code } = transformer.transform(file, AS_COMMON_JS);
  return Array.from(code.matchAll(/\brequire\("([^"]+)"\)/g), ([, name]) => name);
}

/** Follows the imports of a project's tests through all modules. */
async function translateProject(farm, settings, project) {
  const context = await Runtime.createContext(project, { console, maxWorkers: 1, watchman: false });
  const { resolver } = context;
  const find = (from, name) => {
    try {
      return resolver.getMockModule(from, name) ?? resolver.resolveModule(from, name);
    } catch {
      // The module is one of Node.js itself, or the tests put another one in its place.
      return '';
    }
  };
  const seen = new Set();
  const visit = async (file) => {
    if (seen.has(file) || !/\.[jt]sx?$/.test(file)) return;
    seen.add(file);
    const names = await farm.translate(project, file);
    await Promise.all(names.map((name) => visit(find(file, name))));
  };
  const { tests } = await new SearchSource(context).getTestPaths(settings);
  const first = [...project.setupFiles, ...project.setupFilesAfterEnv, ...tests.map((test) => test.path)];
  await Promise.all(first.map(visit));
}

async function translateAll() {
  const { configs, globalConfig } = await readConfigs({ _: [], $0: '' }, [path.join(__dirname, '../..')]);
  const farm = new Worker(__filename, {
    exposedMethods: ['translate'],
    numWorkers: availableParallelism(),
  });
  // One after another, since they share most modules.
  for (const project of configs) await translateProject(farm, globalConfig, project);
  await farm.end();
}

if (require.main === module && !existsSync(FOLDER)) translateAll();

module.exports = { translate };
