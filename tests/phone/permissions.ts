/** The granted permissions, and the shopper's answers to further requests. */
export const grantedPermissions = new Set<string>();
export const dialogAnswers: Record<string, 'denied' | 'never_ask_again'> = {};

/** Android shows its dialog a second time after a refusal, and then no more. */
const refusedOnce = new Set<string>();

const request = (permission: string) => {
  const answer = dialogAnswers[permission] ?? 'granted';
  if (answer === 'denied') refusedOnce.add(permission);
  else refusedOnce.delete(permission);
  if (answer === 'granted') grantedPermissions.add(permission);
  return answer;
};

export const PermissionsAndroid = {
  checkPermission: async (permission: string) => grantedPermissions.has(permission),
  shouldShowRequestPermissionRationale: async (permission: string) => refusedOnce.has(permission),
  /** Android ignores a request for the exact location without the approximate one. */
  async requestMultiplePermissions(permissions: string[]) {
    const isIgnored =
      permissions.some((name) => name.endsWith('FINE_LOCATION')) &&
      !permissions.some((name) => name.endsWith('COARSE_LOCATION'));
    return Object.fromEntries(permissions.map((name) => [name, isIgnored ? 'denied' : request(name)]));
  },
};

const NOTIFICATIONS = 'android.permission.POST_NOTIFICATIONS';

const describeNotifications = async () => ({
  canAskAgain: dialogAnswers[NOTIFICATIONS] !== 'never_ask_again',
  granted: grantedPermissions.has(NOTIFICATIONS),
});

export const ExpoNotificationPermissionsModule = {
  getPermissionsAsync: describeNotifications,
  async requestPermissionsAsync() {
    request(NOTIFICATIONS);
    return describeNotifications();
  },
};
