const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/** App stores count these as required once an app asks for the camera. The scanner also takes a typed code. */
const OPTIONAL = ['android.hardware.camera', 'android.hardware.camera.autofocus'];

/** Changes that the running app can follow: another language, other sizes, and a keyboard with arrow keys. */
const HARMLESS = [
  'colorMode',
  'density',
  'fontScale',
  'fontWeightAdjustment',
  'layoutDirection',
  'locale',
  'navigation',
];

/** From Android 16 on, large screens turn an app in spite of its orientation, unless it has this entry. */
const KEEPS_ORIENTATION = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';

/** Up to Android 9, a web page's file, such as the label for a return, can't be kept without it. */
const STORAGE = 'android.permission.WRITE_EXTERNAL_STORAGE';

/**
 * Lets devices without a camera have the app, and old ones keep files. Keeps the app upright on tablets, and the
 * shopper's screen while the device changes: by default, Android opens the app again, at Home.
 */
module.exports = (config) =>
  withAndroidManifest(config, (project) => {
    const { manifest } = project.modResults;
    manifest['uses-feature'] = OPTIONAL.map((name) => ({
      $: { 'android:name': name, 'android:required': 'false' },
    }));
    // The project's template asks for it on newer ones, too.
    const storage = manifest['uses-permission'].find(({ $ }) => $['android:name'] === STORAGE);
    storage.$['android:maxSdkVersion'] = '28';
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults);
    activity.property = [{ $: { 'android:name': KEEPS_ORIENTATION, 'android:value': 'true' } }];
    const changes = activity.$['android:configChanges'].split('|');
    activity.$['android:configChanges'] = [...new Set([...changes, ...HARMLESS])].join('|');
    return project;
  });
