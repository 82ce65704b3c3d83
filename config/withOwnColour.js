const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins');

const COLOURS = {
  colorAccent: '@color/colorPrimary',
  // Of spinners and a text's cursor, which also lie on dark screens.
  colorControlActivated: '#767474',
};

/** Gives the system's own parts the app's colors, such as the buttons of alerts, and the calendar. */
module.exports = (config) =>
  withAndroidStyles(config, (project) => {
    const parent = AndroidConfig.Styles.getAppThemeGroup();
    for (const [name, value] of Object.entries(COLOURS)) {
      const item = { add: true, name, parent, value };
      project.modResults = AndroidConfig.Styles.assignStylesValue(project.modResults, item);
    }
    return project;
  });
