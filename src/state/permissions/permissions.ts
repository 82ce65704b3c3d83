import { onAppActive } from '@platform/device/links';
import { checkPermission, requestPermission, willShowDialog } from '@platform/device/permissions';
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
  /** Asks the shopper if that is still possible, and returns the new status. */
  request: () => Promise<PermissionStatus>;
};

/** Returns the device's response, or the fallback if the device fails. */
async function withFallback<T>(ask: () => Promise<T>, fallback: T): Promise<T> {
  try {
    return await ask();
  } catch (error) {
    logError(error);
    return fallback;
  }
}

const withBlocked = (ask: () => Promise<PermissionStatus>) => withFallback(ask, RESULTS.BLOCKED);

/** A response within this time means that no prompt was shown. */
const QUESTION_MS = ONE_SECOND_IN_MS;

/**
 * Returns "blocked" only if the device showed no prompt. A shopper who denies the permission permanently in it has just
 * answered, and one who closes it will be asked again: Android's response is the same as for a permission that it no
 * longer asks for.
 */
async function ask(permission: Permission): Promise<PermissionStatus> {
  const isAsked = await willShowDialog(permission);
  const askedAt = performance.now();
  const answer = await requestPermission(permission);
  const wasShown = isAsked || performance.now() - askedAt > QUESTION_MS;
  return wasShown && answer === RESULTS.BLOCKED ? RESULTS.DENIED : answer;
}

function createAccessor(
  permission: Permission,
  noteAnswer: (status: PermissionStatus) => void = () => {},
): PermissionAccessor {
  return {
    check: () => withBlocked(() => checkPermission(permission)),
    request: () =>
      withBlocked(async () => {
        const status = await checkPermission(permission);
        if (status !== RESULTS.DENIED) return status;
        const answer = await ask(permission);
        noteAnswer(answer);
        return answer;
      }),
  };
}

const noteLocation = (status: PermissionStatus): void =>
  logSentryBreadcrumb(
    status === RESULTS.GRANTED ? 'Location permission granted.' : 'Location permission not granted.',
  );

export const cameraPermission = createAccessor('camera');

/** The precise location. */
export const locationPermission = createAccessor('location', noteLocation);

/** Always sends the request: the device itself decides whether to show the prompt. */
export const notificationPermission: PermissionAccessor = {
  check: () => withBlocked(() => checkPermission('notifications')),
  request: () => withBlocked(() => ask('notifications')),
};

/**
 * Calls the listener whenever the shopper allows it. The prompt covers the app, as the device's settings do, so the app
 * then resumes.
 */
export async function onPermissionGranted(
  { check }: PermissionAccessor,
  listener: () => void,
): Promise<void> {
  let isAllowed = (await check()) === RESULTS.GRANTED;
  onAppActive(async () => {
    const wasAllowed = isAllowed;
    isAllowed = (await check()) === RESULTS.GRANTED;
    if (isAllowed && !wasAllowed) listener();
  });
}

/** Returns the accuracy of the location permission. Any location permission counts as "full". */
export const getLocationAccuracyPermission = (): Promise<'full' | 'reduced'> =>
  withFallback(async () => {
    const statuses = await Promise.all([checkPermission('location'), checkPermission('coarseLocation')]);
    return statuses.includes(RESULTS.GRANTED) ? 'full' : 'reduced';
  }, 'reduced');

/** Requests the location, unless the app may already know it. */
export async function requestLocationAccuracyPermission(): Promise<void> {
  if ((await getLocationAccuracyPermission()) === 'full') return;
  noteLocation(await locationPermission.request());
}

/** Requests the location if necessary, and returns whether the app may know it exactly. */
export async function requestPreciseLocation(): Promise<boolean> {
  if ((await locationPermission.request()) !== RESULTS.GRANTED) return false;
  await requestLocationAccuracyPermission();
  return (await getLocationAccuracyPermission()) === 'full';
}
