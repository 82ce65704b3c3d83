const { withDangerousMod } = require('expo/config-plugins');
const { writeStamp } = require('./build');

/** Writes the deployment's name into the Android project, whose bundle must be for the same one. */
module.exports = (config) =>
  withDangerousMod(config, [
    'android',
    (project) => {
      writeStamp(project.modRequest.platformProjectRoot);
      return project;
    },
  ]);
