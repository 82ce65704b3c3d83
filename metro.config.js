const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { writeBundledDeployment } = require('./config/build');
const { defineWhenNeeded } = require('./config/defineWhenNeeded');

const config = getDefaultConfig(__dirname);

const replaced = {
  // The deployment record is created from its settings each time a bundle is built.
  '@deployment': writeBundledDeployment(),
  // The bundler treats some imports of this package as calls of `require`, and would bundle both of its versions.
  '@sentry/core': path.join(__dirname, 'node_modules/@sentry/core/build/esm/index.js'),
};
// `npm run look` shows one component instead of the app.
if (process.env.CORLA_LOOK) replaced['@/shell/launch/start'] = path.resolve(process.env.CORLA_LOOK);

const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) =>
  replaced[name]
    ? { type: 'sourceFile', filePath: replaced[name] }
    : (resolveRequest ?? context.resolveRequest)(context, name, platform);

config.serializer.customSerializer = defineWhenNeeded(config.serializer.customSerializer);

// A module runs when it is first used, not when it is imported, so the first screen appears sooner.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...args) => {
  const options = await getTransformOptions?.(...args);
  return { ...options, transform: { ...options?.transform, inlineRequires: true } };
};

module.exports = config;
