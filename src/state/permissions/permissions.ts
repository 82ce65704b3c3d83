import { onAppActive } from '@platform/device/links';
import { checkPermission, requestPermission, willAsk } from '@platform/device/permissions';
import type { Permission, PermissionStatus } from '@platform/device/permissions.types';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import { logError } from '@/core/logging/console';

/** The states of a permission that a screen can see. */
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

/** Returns the device's answer, or the fallback if the device fails. */
async function answerSafely<T>(ask: () => Promise<T>, fallback: T): Promise<T> {
  try {
    return await ask();
  } catch (error) {
    logError(error);
    return fallback;
  }
}

const answerStatus = (ask: () => Promise<PermissionStatus>) => answerSafely(ask, RESULTS.BLOCKED);

/** A phone that shows no question answers within this time, and no shopper does. */
const QUESTION_MS = ONE_SECOND_IN_MS;

/**
 * Gives "blocked" only if the device showed no question. A shopper who refuses for good in it has just answered, and one
 * who closes it will be asked again: Android tells neither from a permission that it no longer asks for.
 */
async function ask(permission: Permission): Promise<PermissionStatus> {
  const isAsked = await willAsk(permission);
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
    check: () => answerStatus(() => checkPermission(permission)),
    request: () =>
      answerStatus(async () => {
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

/** Always asks: the device itself knows whether it still has to show the question. */
export const notificationPermission: PermissionAccessor = {
  check: () => answerStatus(() => checkPermission('notifications')),
  request: () => answerStatus(() => ask('notifications')),
};

/** Calls the listener whenever the shopper allows it. The question for it covers the app, as the device's settings do. */
export async function whenAllowed({ check }: PermissionAccessor, listener: () => void): Promise<void> {
  let isAllowed = (await check()) === RESULTS.GRANTED;
  onAppActive(async () => {
    const wasAllowed = isAllowed;
    isAllowed = (await check()) === RESULTS.GRANTED;
    if (isAllowed && !wasAllowed) listener();
  });
}

/** How exactly the app may know the device's location. Any permission for the location counts as "full". */
export const getLocationAccuracyPermission = (): Promise<'full' | 'reduced'> =>
  answerSafely(async () => {
    const statuses = await Promise.all([checkPermission('location'), checkPermission('coarseLocation')]);
    return statuses.includes(RESULTS.GRANTED) ? 'full' : 'reduced';
  }, 'reduced');

/** Asks for the location, unless the app may know it already. */
export async function requestLocationAccuracyPermission(): Promise<void> {
  if ((await getLocationAccuracyPermission()) === 'full') return;
  noteLocation(await locationPermission.request());
}

/** Asks for the location as far as necessary, and returns whether the app may know it exactly. */
export async function requestPreciseLocation(): Promise<boolean> {
  if ((await locationPermission.request()) !== RESULTS.GRANTED) return false;
  await requestLocationAccuracyPermission();
  return (await getLocationAccuracyPermission()) === 'full';
}
