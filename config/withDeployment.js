const { withDangerousMod } = require('expo/config-plugins');
const { writeStamp } = require('./build');

/** Writes the deployment's name into the Android project, so that a bundle for another deployment is refused. */
module.exports = (config) =>
  withDangerousMod(config, [
    'android',
    (project) => {
      writeStamp(project.modRequest.platformProjectRoot);
      return project;
    },
  ]);
