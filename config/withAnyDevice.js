const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/** App stores count these as required once an app requests the camera. The scanner also accepts typed codes. */
const OPTIONAL = ['android.hardware.camera', 'android.hardware.camera.autofocus'];

/**
 * Configuration changes that the running app can handle: another language, other sizes, and a keyboard with arrow keys.
 */
const HARMLESS = [
  'colorMode',
  'density',
  'fontScale',
  'fontWeightAdjustment',
  'layoutDirection',
  'locale',
  'navigation',
];

/** From Android 16 on, large screens rotate an app in spite of its orientation, unless it has this entry. */
const KEEPS_ORIENTATION = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';

/** Required up to Android 9 to save a web page's file, such as the label for a return. */
const STORAGE = 'android.permission.WRITE_EXTERNAL_STORAGE';

/**
 * Makes the app available to devices without a camera, and lets old ones save files. Keeps the app upright on tablets,
 * and the current screen after a configuration change: by default, Android restarts the app at Home.
 */
module.exports = (config) =>
  withAndroidManifest(config, (project) => {
    const { manifest } = project.modResults;
    manifest['uses-feature'] = OPTIONAL.map((name) => ({
      $: { 'android:name': name, 'android:required': 'false' },
    }));
    // The project's template requests it on newer versions, too.
    const storage = manifest['uses-permission'].find(({ $ }) => $['android:name'] === STORAGE);
    storage.$['android:maxSdkVersion'] = '28';
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults);
    activity.property = [{ $: { 'android:name': KEEPS_ORIENTATION, 'android:value': 'true' } }];
    const changes = activity.$['android:configChanges'].split('|');
    activity.$['android:configChanges'] = [...new Set([...changes, ...HARMLESS])].join('|');
    return project;
  });
