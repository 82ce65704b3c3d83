const { AndroidConfig, withAndroidManifest, withGradleProperties } = require('expo/config-plugins');

const { addMetaDataItemToMainApplication, ensureToolsAvailable, getMainApplicationOrThrow } =
  AndroidConfig.Manifest;

const MESSAGING = 'io.invertase.firebase.messaging.ReactNativeFirebaseMessaging';

const ICON = 'com.klaviyo.push.default_notification_icon';

const remove = (name) => ({ $: { 'android:name': MESSAGING + name, 'tools:node': 'remove' } });

/**
 * Android hands a push message to one service of an app. It is the marketing SDK's, which shows it; the messaging
 * package is there for its token alone, and would start the whole app behind the scenes for every message.
 */
const withMessages = (config) =>
  withAndroidManifest(config, (project) => {
    ensureToolsAvailable(project.modResults);
    const application = getMainApplicationOrThrow(project.modResults);
    application.service = [...(application.service ?? []), remove('Service')];
    application.receiver = [...(application.receiver ?? []), remove('Receiver')];
    // Made by the notifications package from the app's configuration.
    addMetaDataItemToMainApplication(application, ICON, '@drawable/notification_icon', 'resource');
    return project;
  });

/** The SDK's own geofences are not used, and would ask for the location in the background. */
const withoutGeofences = (config) =>
  withGradleProperties(config, (project) => {
    project.modResults.push({ type: 'property', key: 'klaviyoIncludeLocation', value: 'false' });
    return project;
  });

module.exports = (config) => withoutGeofences(withMessages(config));
