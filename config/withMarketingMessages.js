const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const { ensureToolsAvailable, getMainApplicationOrThrow } = AndroidConfig.Manifest;

const MESSAGING = 'io.invertase.firebase.messaging.ReactNativeFirebaseMessaging';

const remove = (name) => ({ $: { 'android:name': MESSAGING + name, 'tools:node': 'remove' } });

/**
 * Android hands a push message to one service of an app. It is the marketing SDK's, which shows it; the messaging
 * package is there for its token alone, and would start the whole app behind the scenes for every message.
 */
module.exports = (config) =>
  withAndroidManifest(config, (project) => {
    ensureToolsAvailable(project.modResults);
    const application = getMainApplicationOrThrow(project.modResults);
    application.service = [...(application.service ?? []), remove('Service')];
    application.receiver = [...(application.receiver ?? []), remove('Receiver')];
    return project;
  });
