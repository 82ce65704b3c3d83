/** Native modules that the notifications package needs to start. The app uses only its permission. */
const NAMES = [
  'ExpoBackgroundNotificationTasksModule',
  'ExpoBadgeModule',
  'ExpoNotificationCategoriesModule',
  'ExpoNotificationChannelGroupManager',
  'ExpoNotificationChannelManager',
  'ExpoNotificationPresenter',
  'ExpoNotificationScheduler',
  'ExpoNotificationsEmitter',
  'ExpoNotificationsHandlerModule',
  'ExpoPushTokenManager',
  'ExpoTopicSubscriptionModule',
  'NotificationsServerRegistrationModule',
];

const unused = { addListener() {}, removeListeners() {}, getRegistrationInfoAsync: async () => null };

export const notifications = Object.fromEntries(NAMES.map((name) => [name, unused]));
