const { AndroidConfig, withAndroidManifest, withGradleProperties } = require('expo/config-plugins');

const { addMetaDataItemToMainApplication, ensureToolsAvailable, getMainApplicationOrThrow } =
  AndroidConfig.Manifest;

const MESSAGING = 'io.invertase.firebase.messaging.ReactNativeFirebaseMessaging';

const SCHEDULED = 'expo.modules.notifications.service.NotificationsService';

const ICON = 'com.klaviyo.push.default_notification_icon';

/** Has Android's tools leave out a part of a package. */
function remove(parts = [], name) {
  const row = { $: { 'android:name': name, 'tools:node': 'remove' } };
  return [...parts.filter(({ $ }) => $['android:name'] !== row.$['android:name']), row];
}

/**
 * Lets the marketing SDK receive push messages, which Android gives to only one service of an app. The service of the
 * messaging package is removed: it is needed for the push token alone, and would start the whole app for every message.
 * So is a part of the notifications package that would start it with the phone, for scheduled messages.
 */
const withMessages = (config) =>
  withAndroidManifest(config, (project) => {
    ensureToolsAvailable(project.modResults);
    const application = getMainApplicationOrThrow(project.modResults);
    application.service = remove(application.service, `${MESSAGING}Service`);
    application.receiver = remove(remove(application.receiver, `${MESSAGING}Receiver`), SCHEDULED);
    // The notifications package makes this image from the app's configuration.
    addMetaDataItemToMainApplication(application, ICON, '@drawable/notification_icon', 'resource');
    return project;
  });

/** Leaves out the SDK's geofences, which are not used and would request the location in the background. */
const withoutGeofences = (config) =>
  withGradleProperties(config, (project) => {
    AndroidConfig.BuildProperties.updateAndroidBuildProperty(
      project.modResults,
      'klaviyoIncludeLocation',
      'false',
    );
    return project;
  });

module.exports = (config) => withoutGeofences(withMessages(config));
