/** With these the package of the notifications starts; the app uses its permission alone. */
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
