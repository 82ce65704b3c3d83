const fs = require('node:fs');
const path = require('node:path');
const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins');

const IMAGE_FOLDER = path.join(__dirname, '../public/pictures/app-icons');

/** The name of the app's default icon. */
const DEFAULT_ICON = 'Default';
const DEFAULT_IMAGE = 'corlaboxlogowhite';

const iconNames = fs
  .readdirSync(IMAGE_FOLDER)
  .map((file) => path.parse(file).name)
  .filter((name) => name !== DEFAULT_IMAGE);

/**
 * Released icons whose images were removed. Android remembers which launcher entry a member has selected: without that
 * entry, an update would remove the app from the home screen.
 */
const REMOVED_ICONS = [];

const LAUNCHER_FILTER = {
  action: [{ $: { 'android:name': 'android.intent.action.MAIN' } }],
  category: [{ $: { 'android:name': 'android.intent.category.LAUNCHER' } }],
};

const isLauncher = (filter) =>
  filter.category?.some(({ $ }) => $['android:name'] === LAUNCHER_FILTER.category[0].$['android:name']);

const createEntry = (name, icon) => ({
  $: {
    'android:name': `.icon.${name}`,
    'android:enabled': String(name === DEFAULT_ICON),
    'android:exported': 'true',
    'android:icon': icon,
    'android:roundIcon': icon,
    'android:targetActivity': '.MainActivity',
  },
  'intent-filter': [LAUNCHER_FILTER],
});

/** Adds a launcher entry for each icon. Only the first one is enabled. */
const withLauncherEntries = (config) =>
  withAndroidManifest(config, (project) => {
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults);
    activity['intent-filter'] = activity['intent-filter'].filter((filter) => !isLauncher(filter));
    AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults)['activity-alias'] = [
      ...[DEFAULT_ICON, ...REMOVED_ICONS].map((name) => createEntry(name, '@mipmap/ic_launcher')),
      ...iconNames.map((name) => createEntry(name, `@mipmap/icon_${name}`)),
    ];
    return project;
  });

/** Scales the whole image into the middle two thirds, since launchers crop the icon to a shape. */
const createIconXml = (name) => `<?xml version="1.0" encoding="utf-8"?>
<adaptive-icon xmlns:android="http://schemas.android.com/apk/res/android">
  <background android:drawable="@drawable/icon_${name}"/>
  <foreground><inset android:drawable="@drawable/icon_${name}" android:inset="16.67%"/></foreground>
</adaptive-icon>
`;

const withIconImages = (config) =>
  withDangerousMod(config, [
    'android',
    (project) => {
      const resources = path.join(project.modRequest.platformProjectRoot, 'app/src/main/res');
      const write = (folder, file, content) => {
        fs.mkdirSync(path.join(resources, folder), { recursive: true });
        fs.writeFileSync(path.join(resources, folder, file), content);
      };
      for (const name of iconNames) {
        write('drawable-nodpi', `icon_${name}.png`, fs.readFileSync(path.join(IMAGE_FOLDER, `${name}.png`)));
        write('mipmap-anydpi-v26', `icon_${name}.xml`, createIconXml(name));
      }
      return project;
    },
  ]);

module.exports = (config) => withIconImages(withLauncherEntries(config));
