import type { Permission, PermissionStatus } from './permissions.types';

/** Where the browser keeps each. A page is not told how precise its location is. */
const names = {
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

/** On a phone the question, or the settings, cover the app meanwhile, and whoever shows a permission looks again after it. */
function watch(permission: Permission, status: globalThis.PermissionStatus): void {
  if (watched.has(permission)) return;
  watched.set(permission, status);
  status.onchange = () => document.dispatchEvent(new Event('visibilitychange'));
}

export async function checkPermission(permission: Permission): Promise<PermissionStatus> {
  const answer = navigator.permissions.query({ name: names[permission] });
  try {
    const status = await answer;
    watch(permission, status);
    return statuses[status.state];
  } catch (error) {
    // How a browser answers for what it has not got.
    if (error instanceof TypeError) return 'unavailable';
    throw error;
  }
}

async function askForCamera(): Promise<void> {
  const stream = await navigator.mediaDevices.getUserMedia({ video: true });
  for (const track of stream.getTracks()) track.stop();
}

const askForLocation = () =>
  new Promise<unknown>((resolve) => navigator.geolocation.getCurrentPosition(resolve, resolve));

const questions: Record<Permission, () => Promise<unknown>> = {
  camera: () => askForCamera().catch(() => undefined),
  coarseLocation: askForLocation,
  location: askForLocation,
  notifications: () => Notification.requestPermission(),
};

/** A browser asks when the thing itself is used; what was answered shows in the permission. */
export async function requestPermission(permission: Permission): Promise<PermissionStatus> {
  await questions[permission]();
  return checkPermission(permission);
}
