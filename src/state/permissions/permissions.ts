import { onAppActive } from '@platform/device/links';
import { checkPermission, requestPermission, willShowPermissionDialog } from '@platform/device/permissions';
import type { Permission, PermissionStatus } from '@platform/device/permissions.types';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import { logError } from '@/core/logging/console';

/** The states of a permission for screens. */
export const RESULTS = Object.freeze({
  UNAVAILABLE: 'unavailable',
  DENIED: 'denied',
  LIMITED: 'limited',
  GRANTED: 'granted',
  BLOCKED: 'blocked',
  /** While a check or a request runs. */
  LOADING: 'loading',
});

export type PermissionAccessor = {
  check: () => Promise<PermissionStatus>;
  /** Prompts the shopper if that is still possible, and returns the new status. */
  request: () => Promise<PermissionStatus>;
};

/** Returns the device's response, or "blocked" if the device fails. */
async function withBlockedFallback(read: () => Promise<PermissionStatus>): Promise<PermissionStatus> {
  try {
    return await read();
  } catch (error) {
    logError(error);
    return RESULTS.BLOCKED;
  }
}

/** If the response takes longer, the device has shown a prompt. */
const MIN_PROMPT_MS = ONE_SECOND_IN_MS;

/**
 * Requests a permission. Returns "blocked" only if the device showed no prompt. Android also responds with "blocked"
 * when the shopper has just denied the permission or closed the prompt, which counts as "denied" here.
 */
async function requestWithPrompt(permission: Permission): Promise<PermissionStatus> {
  const willPrompt = await willShowPermissionDialog(permission);
  const requestedAt = performance.now();
  const response = await requestPermission(permission);
  const wasPrompted = willPrompt || performance.now() - requestedAt > MIN_PROMPT_MS;
  return wasPrompted && response === RESULTS.BLOCKED ? RESULTS.DENIED : response;
}

function createAccessor(
  permission: Permission,
  onResponse: (status: PermissionStatus) => void = () => {},
): PermissionAccessor {
  return {
    check: () => withBlockedFallback(() => checkPermission(permission)),
    request: () =>
      withBlockedFallback(async () => {
        const status = await checkPermission(permission);
        if (status !== RESULTS.DENIED) return status;
        const response = await requestWithPrompt(permission);
        onResponse(response);
        return response;
      }),
  };
}

const logLocationStatus = (status: PermissionStatus): void =>
  logSentryBreadcrumb(
    status === RESULTS.GRANTED ? 'Location permission granted.' : 'Location permission not granted.',
  );

export const cameraPermission = createAccessor('camera');

/** The exact location. An approximate one counts as denied. */
export const locationPermission = createAccessor('location', logLocationStatus);

/** Also granted with the exact location. */
export const approximateLocationPermission = createAccessor('coarseLocation');

/** Always sends the request: the device itself decides whether to show the prompt. */
export const notificationPermission: PermissionAccessor = {
  check: () => withBlockedFallback(() => checkPermission('notifications')),
  request: () => withBlockedFallback(() => requestWithPrompt('notifications')),
};

/**
 * Calls the listener when the shopper grants the permission. Prompts and the device's settings cover the app, so it
 * checks the permission at each resume.
 */
export async function onPermissionGranted(
  { check }: PermissionAccessor,
  listener: () => void,
): Promise<void> {
  let isGranted = (await check()) === RESULTS.GRANTED;
  onAppActive(async () => {
    const wasGranted = isGranted;
    isGranted = (await check()) === RESULTS.GRANTED;
    if (isGranted && !wasGranted) listener();
  });
}
