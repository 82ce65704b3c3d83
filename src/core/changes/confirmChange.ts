import { ONE_SECOND_IN_MS } from '@/core/constants';
import { perSession, SessionOver } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { createBackoff } from './createBackoff';
import { ExplainedError } from './ExplainedError';
import { isNetworkError, isOutcomeUnknown } from './isOutcomeUnknown';
import { NoResponse } from './NoResponse';
import type { InTime } from './pressTimeout';

type Change<T> = {
  change: () => Promise<T>;
  /**
   * Reads from the service whether the change was made. Returns its outcome, or nothing if the service doesn't show the
   * change.
   */
  read: () => Promise<T | undefined>;
  /** The timeout of the press that makes the change; see `queueChange`. */
  inTime: InTime;
  /** Returns whether an error leaves the outcome unknown, for services with their own errors. */
  isUnknown?: (error: unknown) => boolean;
  /** Returns whether a refusal may mean that the change was made before. */
  mayBeMade?: (error: unknown) => boolean;
  /**
   * Names a change that must not be sent twice, such as an addition to a list. The next press with the same name first
   * checks whether this one was made, and then returns its outcome.
   */
  addition?: string;
  /** Returns whether the late outcome of an addition still counts for the same press. */
  isCurrent?: (outcome: T) => Promise<boolean>;
  /**
   * Names the changed setting: an older request for it never reaches the service after a newer one. A change that was
   * not made is retried once, unless it is also an addition.
   */
  setting?: string;
  /** The setting's new values. While a request with the same ones is pending, its response is used. */
  values?: object;
};

/** Checks whether a change was made, within the timeout of the press that waits for it. */
type OutcomeCheck = (inTime: InTime) => Promise<unknown>;

/** The checks of additions with an unknown outcome, by the additions' names. */
const getPendingChecks = perSession(() => new Map<string, OutcomeCheck>());

/** The last request for each setting, until its outcome is known. Its caller may have stopped waiting. */
const getPendingRequests = perSession(
  () => new Map<string, { outcome: Promise<unknown>; values?: object }>(),
);

/**
 * Returns the last values sent for a setting, while it is unknown whether the service has accepted them. Until then,
 * the service's value may differ from the visible one, so a change is sent even if it is to the visible value.
 */
export const getPendingValues = (setting: string): object | undefined =>
  getPendingRequests().get(setting)?.values;

/**
 * Makes a change at a service, and if the response is lost, checks whether it was made. Rejects if it was not, and with
 * `NoResponse` if that stays unknown. Wrap only the request that makes the change: an earlier error would start a
 * needless check.
 */
export async function confirmChange<T>({
  addition,
  change,
  inTime,
  isCurrent = async () => true,
  isUnknown = isOutcomeUnknown,
  mayBeMade = () => false,
  read,
  setting,
  values,
}: Change<T>): Promise<T> {
  const requests = getPendingRequests();
  const checks = getPendingChecks();
  const send = (): Promise<T> => {
    const request = change();
    if (!setting) return request;
    const previous = requests.get(setting);
    requests.set(setting, { outcome: request.catch(() => undefined), values });
    request.then(
      () => requests.delete(setting),
      (error) => {
        if (isUnknown(error) || mayBeMade(error)) return;
        // A refusal doesn't settle the previous request, whose response was lost.
        if (previous) requests.set(setting, previous);
        else requests.delete(setting);
      },
    );
    return request;
  };
  const findOutcome = async (check: OutcomeCheck): Promise<T | undefined> => {
    if (addition) checks.set(addition, check);
    const outcome = await retryCheck(check, inTime);
    if (addition) checks.delete(addition);
    // All additions of one name have the same type of outcome.
    return outcome as T | undefined;
  };

  const previousCheck = addition ? checks.get(addition) : undefined;
  const found = previousCheck ? await findOutcome(previousCheck) : undefined;
  if (found !== undefined && (await isCurrent(found))) return found;

  const pending = setting ? requests.get(setting) : undefined;
  const response = await inTime(Promise.resolve(pending?.outcome));
  const isSame = values !== undefined && JSON.stringify(values) === JSON.stringify(pending?.values);
  if (isSame && response !== undefined) return response as T;

  const make = async (mayRetry: boolean): Promise<T> => {
    const request = send();
    try {
      return await inTime(request);
    } catch (error) {
      const isPending = error instanceof NoResponse || isUnknown(error);
      if (!isPending && !mayBeMade(error)) throw error;
      const findAfter =
        (late: Promise<T | undefined>): OutcomeCheck =>
        async (inTimeOf) =>
          (await inTimeOf(late)) ?? inTimeOf(read());
      // The request may still reach the service, so the service is read only after the request has failed.
      let outcome = await findOutcome(findAfter(request.catch(() => undefined)));
      if (outcome === undefined && !mayRetry && isNetworkError(error)) {
        // The service may have been about to make the change when the connection broke.
        outcome = await findOutcome(findAfter(delay(ONE_SECOND_IN_MS).then(() => undefined)));
      }
      if (outcome !== undefined) {
        if (setting) requests.delete(setting);
        return outcome;
      }
      if (mayRetry && isPending) return make(false);
      throw error;
    }
  };
  return make(setting !== undefined && !addition);
}

/**
 * Retries a check with backoff until it has a response, and at once when the connection is back. Every failure counts
 * as transient, except a refusal, the end of the session, and the timeout.
 */
async function retryCheck(check: OutcomeCheck, inTime: InTime): Promise<unknown> {
  for (const wait = createBackoff(); ; ) {
    try {
      return await inTime(check(inTime));
    } catch (error) {
      if (error instanceof SessionOver || error instanceof ExplainedError) throw error;
    }
    await inTime(wait());
  }
}
