import * as Location from 'expo-location';
import * as Notifications from 'expo-notifications';
import type { Permission, PermissionStatus } from './permissions.types';

export async function checkPermission(permission: Permission): Promise<PermissionStatus> {
  if (permission === 'notifications') return (await Notifications.getPermissionsAsync()).status;
  const { status, android } = await Location.getForegroundPermissionsAsync();
  // Only the precise location counts.
  return status === 'granted' && android?.accuracy !== 'fine' ? Location.PermissionStatus.DENIED : status;
}
