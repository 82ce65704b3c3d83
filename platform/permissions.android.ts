import { PermissionsAndroid } from 'react-native';
import type { Permission, PermissionStatus } from './permissions.types';

const { PERMISSIONS } = PermissionsAndroid;

type DevicePermission = Exclude<Permission, 'notifications'>;

const names = {
  camera: PERMISSIONS.CAMERA,
  coarseLocation: PERMISSIONS.ACCESS_COARSE_LOCATION,
  location: PERMISSIONS.ACCESS_FINE_LOCATION,
} as const;

const statuses = { granted: 'granted', denied: 'denied', never_ask_again: 'blocked' } as const;

/** Older devices allow notifications without being asked, which only this package knows. */
async function askNotifications(method: 'getPermissionsAsync' | 'requestPermissionsAsync') {
  const { canAskAgain, granted } = await (await import('expo-notifications'))[method]();
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}

/** What is blocked shows as denied until it is asked for: the device does not tell them apart before. */
export async function checkPermission(permission: Permission): Promise<PermissionStatus> {
  if (permission === 'notifications') return askNotifications('getPermissionsAsync');
  return (await PermissionsAndroid.check(names[permission])) ? 'granted' : 'denied';
}

/** The device ignores a request for the precise location that leaves out the coarse one. */
const getAsked = (permission: DevicePermission) =>
  permission === 'location' ? [names.location, names.coarseLocation] : [names[permission]];

export async function requestPermission(permission: Permission): Promise<PermissionStatus> {
  if (permission === 'notifications') return askNotifications('requestPermissionsAsync');
  const answers = await PermissionsAndroid.requestMultiple(getAsked(permission));
  return statuses[answers[names[permission]]];
}
