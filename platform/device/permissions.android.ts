import { PermissionsAndroid, type TurboModule, TurboModuleRegistry } from 'react-native';
import type { Permission, PermissionStatus } from './permissions.types';

const { PERMISSIONS } = PermissionsAndroid;

type DevicePermission = Exclude<Permission, 'notifications'>;

const permissionNames = {
  camera: PERMISSIONS.CAMERA,
  coarseLocation: PERMISSIONS.ACCESS_COARSE_LOCATION,
  location: PERMISSIONS.ACCESS_FINE_LOCATION,
} as const;

const statuses = { granted: 'granted', denied: 'denied', never_ask_again: 'blocked' } as const;

/** On older devices, which allow notifications without a dialog, React Native reports them as denied. */
const loadNotifications = () => import('expo-notifications');

/**
 * Returns a permission's status. A blocked one counts as denied until it is requested, since Android doesn't report
 * the difference earlier.
 */
export async function checkPermission(permission: Permission): Promise<PermissionStatus> {
  const isGranted =
    permission === 'notifications'
      ? (await (await loadNotifications()).getPermissionsAsync()).granted
      : await PermissionsAndroid.check(permissionNames[permission]);
  return isGranted ? 'granted' : 'denied';
}

/** Android ignores a request for the exact location without the approximate one. */
const getRequestedNames = (permission: DevicePermission) =>
  permission === 'location'
    ? [permissionNames.location, permissionNames.coarseLocation]
    : [permissionNames[permission]];

type RationaleModule = TurboModule & { shouldShowRequestPermissionRationale(name: string): Promise<boolean> };

/**
 * Returns whether the phone is known to show its permission dialog. Android reports that only after a first refusal.
 */
export async function willShowPermissionDialog(permission: Permission): Promise<boolean> {
  if (permission === 'notifications') {
    const { canAskAgain, granted } = await (await loadNotifications()).getPermissionsAsync();
    return canAskAgain && !granted;
  }
  const rationaleModule = TurboModuleRegistry.getEnforcing<RationaleModule>('PermissionsAndroid');
  return rationaleModule.shouldShowRequestPermissionRationale(permissionNames[permission]);
}

export async function requestPermission(permission: Permission): Promise<PermissionStatus> {
  if (permission === 'notifications') {
    const { canAskAgain, granted } = await (await loadNotifications()).requestPermissionsAsync();
    if (granted) return 'granted';
    return canAskAgain ? 'denied' : 'blocked';
  }
  const responses = await PermissionsAndroid.requestMultiple(getRequestedNames(permission));
  return statuses[responses[permissionNames[permission]]];
}
