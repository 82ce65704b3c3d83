const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/** By default, stores offer an app that requests the camera only to devices with these. But codes can also be typed. */
const OPTIONAL_FEATURES = ['android.hardware.camera', 'android.hardware.camera.autofocus'];

/** Configuration changes that the running app can handle, such as another language, font size or keyboard. */
const HANDLED_CHANGES = [
  'colorMode',
  'density',
  'fontScale',
  'fontWeightAdjustment',
  'layoutDirection',
  'locale',
  'navigation',
];

/** From Android 16 on, large screens rotate an app in spite of its orientation, unless it has this entry. */
const ORIENTATION_PROPERTY = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';

/** Required up to Android 9 to save files from web pages, such as the label for a return. */
const STORAGE_PERMISSION = 'android.permission.WRITE_EXTERNAL_STORAGE';

/**
 * Makes the app available to devices without a camera, and lets old ones save files. Keeps the app upright on tablets,
 * and the current screen after a configuration change: by default, Android restarts the app at Home.
 */
module.exports = (config) =>
  withAndroidManifest(config, (project) => {
    const { manifest } = project.modResults;
    manifest['uses-feature'] = OPTIONAL_FEATURES.map((name) => ({
      $: { 'android:name': name, 'android:required': 'false' },
    }));
    // The project's template requests it on newer versions, too.
    const storage = manifest['uses-permission'].find(({ $ }) => $['android:name'] === STORAGE_PERMISSION);
    storage.$['android:maxSdkVersion'] = '28';
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults);
    activity.property = [{ $: { 'android:name': ORIENTATION_PROPERTY, 'android:value': 'true' } }];
    const changes = activity.$['android:configChanges'].split('|');
    activity.$['android:configChanges'] = [...new Set([...changes, ...HANDLED_CHANGES])].join('|');
    return project;
  });
