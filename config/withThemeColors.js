const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins');

const COLORS = {
  colorAccent: '@color/colorPrimary',
  // For spinners and the text cursor, which also appear on dark screens.
  colorControlActivated: '#767474',
};

/** Applies the app's colors to system controls, such as the buttons of alerts and the calendar. */
module.exports = (config) =>
  withAndroidStyles(config, (project) => {
    const parent = AndroidConfig.Styles.getAppThemeGroup();
    for (const [name, value] of Object.entries(COLORS)) {
      const item = { add: true, name, parent, value };
      project.modResults = AndroidConfig.Styles.assignStylesValue(project.modResults, item);
    }
    return project;
  });
