import { ONE_SECOND_IN_MS } from '@/core/constants';
import { perSession, SessionOverError } from '@/core/session/session';
import { delay, withTimeout } from '@/core/utilities/timing';
import { createBackoff } from './createBackoff';
import { ExplainedError } from './ExplainedError';
import { HANGING_MS } from './hedgeRequest';
import { isNetworkError, isOutcomeUnknown } from './isOutcomeUnknown';
import { NoResponseError } from './NoResponseError';
import type { WithinTimeout } from './queueChange';

/** A change of a customer's data at a service. */
export type Change<T> = {
  /** Names what is changed, such as "birthday". */
  changeKey: string;
  /** The new values. If the last request for the same ones is pending, its response is used. */
  values: object;
  /** Sends the mutation. Any other error in it would also start a check of the outcome. */
  send: () => Promise<T>;
  /** Reads the outcome, if the service has a query for it. Returns undefined if the change was not made. */
  readOutcome?: () => Promise<T | undefined>;
  /**
   * Set for a change that must not be made twice, such as an entry in a drawing. It isn't retried, and the next press
   * first checks whether it was made.
   */
  isOneTime?: boolean;
  /** When the button was pressed, if the press has sent another change before; see `withPressTimeout`. */
  pressedAt?: number;
};

/** The last request for each change, until its outcome is known. Its press may have timed out. */
const getPendingRequests = perSession(
  () => new Map<string, { response: Promise<unknown>; values: object } | undefined>(),
);

/**
 * Returns the last values that were sent, while their outcome is unknown. Until then, callers must send a change even if
 * it doesn't differ from the visible value, since the service may have another one.
 */
export const getPendingValues = (changeKey: string): object | undefined =>
  getPendingRequests().get(changeKey)?.values;

/**
 * Sends a change, and checks whether it was made if the response is lost. Rejects if it was not made, and with
 * `NoResponseError` if the outcome stays unknown. An older request never reaches the service after a newer one.
 * `mayBeMade` returns whether a refusal may mean that an earlier request has succeeded.
 */
export async function sendAndVerify<T>(
  { changeKey, isOneTime = false, readOutcome, send, values }: Change<T>,
  withinTimeout: WithinTimeout,
  mayBeMade: (refusal: unknown) => boolean = () => false,
): Promise<T> {
  const requests = getPendingRequests();

  /**
   * Retries with backoff until there is an answer: every failure counts as transient, except a refusal. After a refusal
   * of the change, there is only one attempt, so that the shopper soon gets its reason.
   */
  async function checkOutcome(refusal?: unknown): Promise<T | undefined> {
    if (!readOutcome) return undefined;
    for (const wait = createBackoff(); ; await withinTimeout(wait())) {
      try {
        const outcome = readOutcome();
        return await withinTimeout(refusal ? withTimeout(outcome, HANGING_MS, 'No outcome.') : outcome);
      } catch (error) {
        if (error instanceof SessionOverError || error instanceof ExplainedError) throw error;
        if (refusal) throw refusal;
      }
    }
  }

  async function attempt(mayRetry: boolean): Promise<T> {
    const previous = requests.get(changeKey);
    const request = send();
    requests.set(changeKey, { response: request.catch(() => undefined), values });
    request.then(
      // The next press uses a late response to a one-time change.
      () => isOneTime || requests.delete(changeKey),
      // A refusal doesn't settle the previous request, whose response was lost.
      (error) =>
        isOutcomeUnknown(error) || (!isOneTime && mayBeMade(error)) || requests.set(changeKey, previous),
    );
    let outcome: T | undefined;
    try {
      outcome = await withinTimeout(request);
    } catch (error) {
      const isUnknown = isOutcomeUnknown(error);
      if (error instanceof NoResponseError || !(isUnknown || mayBeMade(error))) throw error;
      if (!isUnknown) withinTimeout.refusal = error;
      outcome = await checkOutcome(isUnknown ? undefined : error);
      if (outcome === undefined && isUnknown && mayRetry) return attempt(false);
      if (outcome === undefined && isNetworkError(error)) {
        // The service may have been about to make the change when the connection broke.
        await withinTimeout(delay(ONE_SECOND_IN_MS));
        outcome = await checkOutcome();
      }
      if (outcome === undefined) {
        if (isOneTime) requests.delete(changeKey);
        throw error;
      }
    }
    requests.delete(changeKey);
    return outcome;
  }

  const pending = requests.get(changeKey);
  if (pending) {
    const response = await withinTimeout(pending.response);
    const isSame = JSON.stringify(pending.values) === JSON.stringify(values);
    const outcome = isSame ? (response ?? (isOneTime ? await checkOutcome() : undefined)) : undefined;
    if (outcome !== undefined) {
      requests.delete(changeKey);
      // All changes of one key have the same type of outcome.
      return outcome as T;
    }
  }
  return attempt(!isOneTime);
}
