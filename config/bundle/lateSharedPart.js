/**
 * The bundler puts all that two late parts of the app have in common into one file, and lets the page load it at the
 * start, so that the first screen would grow with the app. This makes it a late part too: `asyncRequire.js` fetches
 * it before the first of the others.
 */
const isShared = ({ filename }) => /\/__common-\w+\.js$/.test(filename);
const isRuntime = ({ filename }) => /\/__expo-metro-runtime-\w+\.js$/.test(filename);

function makeLate({ artifacts, ...output }) {
  const shared = artifacts.find(isShared);
  if (!shared) return { artifacts, ...output };
  const address = JSON.stringify(`/${shared.filename}`);
  return {
    ...output,
    artifacts: artifacts.map((artifact) => {
      if (artifact === shared) return { ...artifact, metadata: { ...artifact.metadata, isAsync: true } };
      if (!isRuntime(artifact)) return artifact;
      return { ...artifact, source: `globalThis.corlaSharedPart=${address};${artifact.source}` };
    }),
  };
}

/** Gives the serializer with its output so changed; the development server's is one text, and stays. */
exports.withLateSharedPart = (serialize) =>
  Object.assign(async (...args) => {
    const output = await serialize(...args);
    if (typeof output !== 'string') return output.artifacts ? makeLate(output) : output;
    return output.startsWith('{"artifacts"') ? JSON.stringify(makeLate(JSON.parse(output))) : output;
  }, serialize);
