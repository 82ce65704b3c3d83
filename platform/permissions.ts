import type { Permission, PermissionStatus } from './permissions.types';

const names: Record<Permission, PermissionName> = { location: 'geolocation', notifications: 'notifications' };

export async function checkPermission(permission: Permission): Promise<PermissionStatus> {
  const { state } = await navigator.permissions.query({ name: names[permission] });
  return state === 'prompt' ? 'undetermined' : state;
}
