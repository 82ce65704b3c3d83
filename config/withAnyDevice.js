const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/** App stores count these as required once an app asks for the camera. The scanner also takes a typed code. */
const OPTIONAL = ['android.hardware.camera', 'android.hardware.camera.autofocus'];

/** Changes that a running screen can follow: other sizes of texts and display, and a keyboard with arrow keys. */
const HARMLESS = ['colorMode', 'density', 'fontScale', 'fontWeightAdjustment', 'navigation'];

/** From Android 16 on, large screens turn an app in spite of its orientation, unless it has this entry. */
const KEEPS_ORIENTATION = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';

/**
 * Lets devices without a camera have the app, keeps it upright on tablets, and keeps the shopper's screen while the device
 * changes. By default, Android opens the app anew, at Home.
 */
module.exports = (config) =>
  withAndroidManifest(config, (project) => {
    const { manifest } = project.modResults;
    manifest['uses-feature'] = OPTIONAL.map((name) => ({
      $: { 'android:name': name, 'android:required': 'false' },
    }));
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults);
    activity.property = [{ $: { 'android:name': KEEPS_ORIENTATION, 'android:value': 'true' } }];
    const changes = activity.$['android:configChanges'].split('|');
    activity.$['android:configChanges'] = [...new Set([...changes, ...HARMLESS])].join('|');
    return project;
  });
