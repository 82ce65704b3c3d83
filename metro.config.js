const { getDefaultConfig } = require('expo/metro-config');
const { writeDeployment } = require('./config/build');

const config = getDefaultConfig(__dirname);

// The deployment record is made from its settings each time a bundle is built.
const deployment = writeDeployment();
const resolveRequest = config.resolver.resolveRequest;
config.resolver.resolveRequest = (context, name, platform) => {
  if (name === '@deployment') return { type: 'sourceFile', filePath: deployment };
  return (resolveRequest ?? context.resolveRequest)(context, name, platform);
};

module.exports = config;
