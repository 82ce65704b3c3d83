const { withDangerousMod } = require('expo/config-plugins');
const { writeStamp } = require('./build');

/** Notes in the Android project which deployment it was made for: its bundle must hold the same one. */
module.exports = (config) =>
  withDangerousMod(config, [
    'android',
    (project) => {
      writeStamp(project.modRequest.platformProjectRoot);
      return project;
    },
  ]);
