const { createHash } = require('node:crypto');
const { groupByUsers } = require('tsx/cjs/api').require('./groupByUsers.ts', __filename);

/**
 * The bundler puts all that two late parts of the app have in common into one file, and lets the page load it at the
 * start: the first screen would grow with the app. This cuts that file up, and `asyncRequire.js` fetches with a late
 * part the pieces that it needs.
 */
const isShared = ({ filename }) => /\/__common-\w+\.js$/.test(filename);
const isRuntime = ({ filename }) => /\/__expo-metro-runtime-\w+\.js$/.test(filename);

/** A smaller piece is not worth a request of its own. */
const LEAST_SIZE = 30_000;

/** The modules that a late part is made of, by the path of the module that is imported late. */
function findLateParts({ dependencies: modules }) {
  const listImports = (path) => [...(modules.get(path)?.dependencies.values() ?? [])];
  const isLate = ({ data }) => Boolean(data.data.asyncType);
  const collect = (path) => {
    const found = new Set([path]);
    // A set also gives what is added on the way.
    for (const next of found) {
      for (const imported of listImports(next)) if (!isLate(imported)) found.add(imported.absolutePath);
    }
    return found;
  };
  const late = [...modules.keys()].flatMap(listImports).filter(isLate);
  return new Map(late.map(({ absolutePath }) => [absolutePath, collect(absolutePath)]));
}

/** The shared file's modules, each with its text. They stand in it in the order of their numbers. */
function readModules({ metadata, source }, getId) {
  const texts = source.split(/^(?=__d\()/m);
  const paths = metadata.modulePaths.toSorted((one, other) => getId(one) - getId(other));
  if (texts.length !== paths.length) throw new Error('The bundler writes its files in another way.');
  return paths.map((path, index) => ({ path, text: texts[index] }));
}

/** A browser keeps what it has under a name, so the name changes with the content. */
function withSource(artifact, source) {
  const hash = createHash('md5').update(source).digest('hex');
  return { ...artifact, filename: artifact.filename.replace(/-\w+\.js$/, `-${hash}.js`), source };
}

function createPiece(shared, modules) {
  const piece = withSource(shared, modules.map(({ text }) => text).join(''));
  return { ...piece, metadata: { ...shared.metadata, modulePaths: modules.map(({ path }) => path) } };
}

/** The page would load the others at the start. */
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
  // With a source map, which tells where each line stands, the file stays whole.
  const hasMap = artifacts.some(({ type }) => type === 'map');
  const groups = groupByUsers(modules, hasMap ? Number.POSITIVE_INFINITY : LEAST_SIZE);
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
  /** What the page loads at the start. */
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
      ...artifact,
      metadata: { ...metadata, requires: change(metadata.requires) },
    })),
  };
}

/** Gives the serializer with its output so changed; the development server's is one text, and stays. */
exports.withSharedParts = (serialize) =>
  Object.assign(async (...args) => {
    const [, , graph, { createModuleId }] = args;
    const output = await serialize(...args);
    const change = (whole) => cutUp(whole, graph, createModuleId);
    if (typeof output !== 'string') return output.artifacts ? change(output) : output;
    return output.startsWith('{"artifacts"') ? JSON.stringify(change(JSON.parse(output))) : output;
  }, serialize);
