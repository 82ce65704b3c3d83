const { AndroidConfig, withAndroidManifest, withGradleProperties } = require('expo/config-plugins');

const { addMetaDataItemToMainApplication, ensureToolsAvailable, getMainApplicationOrThrow } =
  AndroidConfig.Manifest;

const MESSAGING = 'io.invertase.firebase.messaging.ReactNativeFirebaseMessaging';

const SCHEDULED_MESSAGES = 'expo.modules.notifications.service.NotificationsService';

const ICON = 'com.klaviyo.push.default_notification_icon';

/** Makes Android's manifest merger remove a component of a package. */
function remove(components = [], name) {
  const removal = { $: { 'android:name': name, 'tools:node': 'remove' } };
  return [...components.filter(({ $ }) => $['android:name'] !== name), removal];
}

/**
 * Lets the marketing SDK receive push messages, which Android delivers to only one service of an app. The messaging
 * package's service is removed: it would start the whole app for every message, and the app only needs that package's
 * push token. The notifications package's receiver for scheduled messages is also removed, since it would start the app
 * with the phone.
 */
const withMessages = (config) =>
  withAndroidManifest(config, (project) => {
    ensureToolsAvailable(project.modResults);
    const application = getMainApplicationOrThrow(project.modResults);
    application.service = remove(application.service, `${MESSAGING}Service`);
    application.receiver = remove(remove(application.receiver, `${MESSAGING}Receiver`), SCHEDULED_MESSAGES);
    // The notifications package creates this image from the app's configuration.
    addMetaDataItemToMainApplication(application, ICON, '@drawable/notification_icon', 'resource');
    return project;
  });

/** Removes the SDK's geofences, which are not used and would request the location in the background. */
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
