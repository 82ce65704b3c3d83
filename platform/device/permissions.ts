import type { Permission, PermissionStatus } from './permissions.types';

/** The browser's names of the permissions. Browsers don't report how exact the location is. */
const permissionNames = {
  camera: 'camera',
  coarseLocation: 'geolocation',
  location: 'geolocation',
  notifications: 'notifications',
} as const;

const statuses: Record<PermissionState, PermissionStatus> = {
  prompt: 'denied',
  denied: 'blocked',
  granted: 'granted',
};

const watched = new Map<Permission, globalThis.PermissionStatus>();

/**
 * Simulates a resume of the app when a permission changes. On phones that happens by itself, since the dialog and the
 * settings cover the app.
 */
function watch(permission: Permission, status: globalThis.PermissionStatus): void {
  if (watched.has(permission)) return;
  watched.set(permission, status);
  status.onchange = () => document.dispatchEvent(new Event('visibilitychange'));
}

export async function checkPermission(permission: Permission): Promise<PermissionStatus> {
  const response = navigator.permissions.query({ name: permissionNames[permission] });
  try {
    const status = await response;
    watch(permission, status);
    return statuses[status.state];
  } catch (error) {
    // Browsers throw this error for a permission that they don't support.
    if (error instanceof TypeError) return 'unavailable';
    throw error;
  }
}

/** Returns whether the browser is known to show its dialog when the permission is requested. */
export const willShowPermissionDialog = async (permission: Permission): Promise<boolean> =>
  (await checkPermission(permission)) === 'denied';

async function requestCamera(): Promise<void> {
  const stream = await navigator.mediaDevices.getUserMedia({ video: true });
  for (const track of stream.getTracks()) track.stop();
}

const requestLocation = () =>
  new Promise<unknown>((resolve) => navigator.geolocation.getCurrentPosition(resolve, resolve));

const requests: Record<Permission, () => Promise<unknown>> = {
  camera: () => requestCamera().catch(() => undefined),
  coarseLocation: requestLocation,
  location: requestLocation,
  notifications: () => Notification.requestPermission(),
};

/**
 * Requests a permission. Browsers only show their dialog when the camera or the location is used, so this uses them.
 */
export async function requestPermission(permission: Permission): Promise<PermissionStatus> {
  await requests[permission]();
  return checkPermission(permission);
}
