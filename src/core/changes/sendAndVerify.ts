import { ONE_SECOND_IN_MS } from '@/core/constants';
import { perSession, SessionOverError } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { createBackoff } from './createBackoff';
import { ExplainedError } from './ExplainedError';
import { isNetworkError, isOutcomeUnknown } from './isOutcomeUnknown';
import { NoResponseError } from './NoResponseError';
import type { WithinTimeout } from './pressTimeout';

type Change<T> = {
  change: () => Promise<T>;
  /** Checks whether the change was made. Returns its outcome, or undefined if it was not made. */
  readOutcome: () => Promise<T | undefined>;
  /** The timeout of the press that makes the change; see `queueChange`. */
  withinTimeout: WithinTimeout;
  /** Returns whether an error leaves the outcome unknown, for services with their own errors. */
  isUnknown?: (error: unknown) => boolean;
  /** Returns whether a refusal may mean that an earlier attempt has succeeded. */
  mayHaveSucceeded?: (error: unknown) => boolean;
  /**
   * Names a change that must not be sent twice, such as an addition to a list. The next press with the same name first
   * checks whether this one was made, and then returns its outcome.
   */
  dedupeKey?: string;
  /**
   * Names the changed setting: an older request for it never reaches the service after a newer one. A change that was
   * not made is retried once, unless it is also an addition.
   */
  settingKey?: string;
  /** The setting's new values. While a request with the same ones is pending, its response is used. */
  values?: object;
};

/** Checks whether a change was made, within the timeout of the press that waits for it. */
type OutcomeCheck = (withinTimeout: WithinTimeout) => Promise<unknown>;

/** The checks of additions with an unknown outcome, by the additions' names. */
const getPendingChecks = perSession(() => new Map<string, OutcomeCheck>());

/** The last request for each setting, until its outcome is known. Its caller may have stopped waiting. */
const getPendingRequests = perSession(
  () => new Map<string, { outcome: Promise<unknown>; values?: object }>(),
);

/**
 * Returns the last values sent for a setting while their outcome is unknown. Until then, callers must send a change
 * even if it doesn't differ from the visible value, since the service may have another one.
 */
export const getPendingValues = (setting: string): object | undefined =>
  getPendingRequests().get(setting)?.values;

/**
 * Sends a change, and checks whether it was made if the response is lost. Rejects if it was not made, and with
 * `NoResponseError` if the outcome stays unknown. `change` should only send the mutation: any other error in it would
 * also start the check.
 */
export async function sendAndVerify<T>({
  dedupeKey,
  change,
  withinTimeout,
  isUnknown = isOutcomeUnknown,
  mayHaveSucceeded = () => false,
  readOutcome,
  settingKey,
  values,
}: Change<T>): Promise<T> {
  const requests = getPendingRequests();
  const checks = getPendingChecks();
  const send = (): Promise<T> => {
    const request = change();
    if (!settingKey) return request;
    const previous = requests.get(settingKey);
    requests.set(settingKey, { outcome: request.catch(() => undefined), values });
    request.then(
      () => requests.delete(settingKey),
      (error) => {
        if (isUnknown(error) || mayHaveSucceeded(error)) return;
        // A refusal doesn't settle the previous request, whose response was lost.
        if (previous) requests.set(settingKey, previous);
        else requests.delete(settingKey);
      },
    );
    return request;
  };
  const awaitOutcome = async (check: OutcomeCheck): Promise<T | undefined> => {
    if (dedupeKey) checks.set(dedupeKey, check);
    const outcome = await retryCheck(check, withinTimeout);
    if (dedupeKey) checks.delete(dedupeKey);
    // All additions of one name have the same type of outcome.
    return outcome as T | undefined;
  };

  const previousCheck = dedupeKey ? checks.get(dedupeKey) : undefined;
  const previousOutcome = previousCheck ? await awaitOutcome(previousCheck) : undefined;
  if (previousOutcome !== undefined) return previousOutcome;

  const pending = settingKey ? requests.get(settingKey) : undefined;
  const response = await withinTimeout(Promise.resolve(pending?.outcome));
  const isSame = values !== undefined && JSON.stringify(values) === JSON.stringify(pending?.values);
  if (isSame && response !== undefined) return response as T;

  const attemptChange = async (mayRetry: boolean): Promise<T> => {
    const request = send();
    try {
      return await withinTimeout(request);
    } catch (error) {
      const isPending = error instanceof NoResponseError || isUnknown(error);
      if (!isPending && !mayHaveSucceeded(error)) throw error;
      const checkAfter =
        (pendingOutcome: Promise<T | undefined>): OutcomeCheck =>
        async (withinCheckTimeout) =>
          (await withinCheckTimeout(pendingOutcome)) ?? withinCheckTimeout(readOutcome());
      // The request may still reach the service, so the check starts only after the request has failed.
      let outcome = await awaitOutcome(checkAfter(request.catch(() => undefined)));
      if (outcome === undefined && !mayRetry && isNetworkError(error)) {
        // The service may have been about to make the change when the connection broke.
        outcome = await awaitOutcome(checkAfter(delay(ONE_SECOND_IN_MS).then(() => undefined)));
      }
      if (outcome !== undefined) {
        if (settingKey) requests.delete(settingKey);
        return outcome;
      }
      if (mayRetry && isPending) return attemptChange(false);
      throw error;
    }
  };
  return attemptChange(settingKey !== undefined && !dedupeKey);
}

/**
 * Retries a check with backoff until it has a response, and immediately when the connection is back. Every failure
 * counts as transient, except a refusal, the end of the session, and the timeout.
 */
async function retryCheck(check: OutcomeCheck, withinTimeout: WithinTimeout): Promise<unknown> {
  for (const wait = createBackoff(); ; ) {
    try {
      return await withinTimeout(check(withinTimeout));
    } catch (error) {
      if (error instanceof SessionOverError || error instanceof ExplainedError) throw error;
    }
    await withinTimeout(wait());
  }
}
