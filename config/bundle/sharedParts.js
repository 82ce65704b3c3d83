const { createHash } = require('node:crypto');
const { groupBySteps, groupByUsers } = require('tsx/cjs/api').require('./groupByUsers.ts', __filename);

/**
 * Splits the code that late parts of the app share. The bundler puts all of it into one file, which the page would load
 * at the start. `asyncRequire.js` loads the pieces that a late part needs.
 */
const isShared = ({ filename }) => /\/__common-\w+\.js$/.test(filename);
const isRuntime = ({ filename }) => /\/__expo-metro-runtime-\w+\.js$/.test(filename);

/** The least size of a piece, since each takes a request of its own. */
const LEAST_SIZE = 30_000;

/**
 * The late parts that a start loads, in their order. What they share comes in one piece with the first part that needs
 * it, since a slow phone takes longer to ask for a script than to read it.
 */
const START = [
  'src/navigation/home/HomeRoot.tsx',
  'src/screens/start/slides/StartCarousel.tsx',
  'src/screens/start/login/ShopifyAuthWebViewModal.tsx',
  'src/screens/discover/DiscoverHome/DiscoverHome.tsx',
  'framework/engagement/feeds/createComponents.ts',
  'src/screens/discover/portals/registerPortals.ts',
  'src/customer/account/loadCustomer.ts',
].map((file) => require.resolve(`../../${file}`));

/** Lists the modules of each late part, by the path of the module that is imported late. */
function findLateParts({ dependencies: modules }) {
  const listImports = (path) => [...(modules.get(path)?.dependencies.values() ?? [])];
  const isLate = ({ data }) => Boolean(data.data.asyncType);
  const collect = (path) => {
    const found = new Set([path]);
    // The loop also visits modules that are added while it runs.
    for (const next of found) {
      for (const imported of listImports(next)) if (!isLate(imported)) found.add(imported.absolutePath);
    }
    return found;
  };
  const late = [...modules.keys()].flatMap(listImports).filter(isLate);
  return new Map(late.map(({ absolutePath }) => [absolutePath, collect(absolutePath)]));
}

/** Splits the shared file into its modules. They are in the order of their ids. */
function readModules({ metadata, source }, getId) {
  const texts = source.split(/^(?=__d\()/m);
  const paths = metadata.modulePaths.toSorted((one, other) => getId(one) - getId(other));
  if (texts.length !== paths.length) throw new Error('The bundler writes its files in another way.');
  return paths.map((path, index) => ({ path, text: texts[index] }));
}

/** Names a file by the hash of its content, since browsers keep files by name. */
function withSource(artifact, source) {
  const hash = createHash('md5').update(source).digest('hex');
  return { ...artifact, filename: artifact.filename.replace(/-\w+\.js$/, `-${hash}.js`), source };
}

function createPiece(shared, modules) {
  const piece = withSource(shared, modules.map(({ text }) => text).join(''));
  return { ...piece, metadata: { ...shared.metadata, modulePaths: modules.map(({ path }) => path) } };
}

/**
 * Has the browser compile a whole script as it arrives, and keep the result. By itself it compiles each function at its
 * first call, at every start anew. The script that the page starts with is better off so: much of it is never called.
 */
const compileAhead = (artifact) => ({
  ...artifact,
  source: `//# allFunctionsCalledOnLoad\n${artifact.source}`,
});

/** Marks a file as late, so that the page does not load it at the start. */
const makeLate = (artifact) => ({ ...artifact, metadata: { ...artifact.metadata, isAsync: true } });

function cutUp({ artifacts, ...output }, graph, getId) {
  const shared = artifacts.find(isShared);
  if (!shared) return { artifacts, ...output };
  const lateParts = findLateParts(graph);
  const modules = readModules(shared, getId).map((module) => ({
    ...module,
    size: module.text.length,
    users: [...lateParts].flatMap(([path, part]) => (part.has(module.path) ? [getId(path)] : [])),
  }));
  // With a source map the shared file is not split, since the map lists its lines.
  const hasMap = artifacts.some(({ type }) => type === 'map');
  const groups = hasMap
    ? groupByUsers(modules, Number.POSITIVE_INFINITY)
    : groupBySteps(modules, START.map(getId), LEAST_SIZE);
  const pieces = (hasMap ? [shared] : groups.map((group) => createPiece(shared, group.modules))).map(
    makeLate,
  );
  const files = pieces.map(({ filename }) => `/${filename}`);
  const needs = Object.fromEntries(
    [...lateParts.keys()]
      .map(getId)
      .map((id) => [id, groups.flatMap(({ users }, index) => (users.has(id) ? [index] : []))]),
  );
  const table = `globalThis.corlaSharedParts=${JSON.stringify({ files, needs })};`;
  const runtime = artifacts.find(isRuntime);
  const started = withSource(runtime, table + runtime.source);
  /** Corrects the lists of files that the page loads at the start. */
  const change = (names = []) =>
    names.flatMap((name) =>
      name === runtime.filename ? started.filename : name === shared.filename ? [] : name,
    );
  const changed = artifacts.flatMap((artifact) => {
    if (artifact === shared) return pieces;
    return artifact === runtime ? started : artifact;
  });
  return {
    ...output,
    artifacts: changed.map(({ metadata, ...artifact }) => ({
      // A source map would no longer fit the lines.
      ...(metadata.isAsync && !hasMap ? compileAhead(artifact) : artifact),
      metadata: { ...metadata, requires: change(metadata.requires) },
    })),
  };
}

/** Adds this step to the bundler's serializer. The development server's output is one text, and stays as it is. */
exports.withSharedParts = (serialize) =>
  Object.assign(async (...args) => {
    const [, , graph, { createModuleId }] = args;
    const output = await serialize(...args);
    const change = (whole) => cutUp(whole, graph, createModuleId);
    if (typeof output !== 'string') return output.artifacts ? change(output) : output;
    return output.startsWith('{"artifacts"') ? JSON.stringify(change(JSON.parse(output))) : output;
  }, serialize);
