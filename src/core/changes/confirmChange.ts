import { ONE_SECOND_IN_MS } from '@/core/constants';
import { createBackoff } from '@/core/query/resume';
import { perSession, SessionOver } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { isNetworkError, isOutcomeUnknown } from './isOutcomeUnknown';
import { NoAnswer } from './NoAnswer';
import type { InTime } from './queueChange';
import { Refusal } from './Refusal';

type Change<T> = {
  change: () => Promise<T>;
  /** Reads from the service whether the change was made: gives its outcome, or nothing if it doesn't show the change. */
  read: () => Promise<T | undefined>;
  /** The time limit of the turn in which the change is made. */
  inTime: InTime;
  /** Tells whether an error leaves the outcome open, for a service with errors of its own kind. */
  isUnknown?: (error: unknown) => boolean;
  /** Tells whether a refusal may mean that the change was made before. */
  mayBeMade?: (error: unknown) => boolean;
  /**
   * Names a change that would be there twice if it were repeated: the next try first finds out whether this one was
   * made, and then has its outcome.
   */
  addition?: string;
  /** Whether the late outcome of an addition still counts for the same press. */
  isCurrent?: (outcome: T) => Promise<boolean>;
  /**
   * Names the setting that is changed: an older request for it never reaches the service after a newer one. Unless it is
   * an addition, too, it is sent once more if it was not made.
   */
  setting?: string;
  /** The values that the setting is to have. The same wish again takes the answer of a request that is still on its way. */
  values?: object;
};

/** Finds out whether an earlier addition was made, within the time limit of the caller. */
type OutcomeCheck = (inTime: InTime) => Promise<unknown>;

/** The additions whose outcome is still unknown, by name. */
const getPendingChecks = perSession(() => new Map<string, OutcomeCheck>());

/** The last request for each setting, until it is known what became of it. Its caller may have stopped waiting. */
const getPendingRequests = perSession(
  () => new Map<string, { outcome: Promise<unknown>; values?: object }>(),
);

/**
 * Gives what was wished last for a setting, while its answer is late or lost. Until that is known, what the app shows of
 * the setting proves nothing: each new wish is sent, also one for what is shown.
 */
export const getPendingValues = (setting: string): object | undefined =>
  getPendingRequests().get(setting)?.values;

/**
 * Makes a change at a service, and finds out whether it was made when the answer is lost. Fails when the change was not
 * made, and with `NoAnswer` when that stays unknown. Wrap only the request that makes the change: an error before it
 * would start a needless search.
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
  const questions = getPendingChecks();
  const send = (): Promise<T> => {
    const request = change();
    if (!setting) return request;
    const former = requests.get(setting);
    requests.set(setting, { outcome: request.catch(() => undefined), values });
    request.then(
      () => requests.delete(setting),
      (error) => {
        if (isUnknown(error) || mayBeMade(error)) return;
        // A refusal says nothing of the request before it, whose answer was lost.
        if (former) requests.set(setting, former);
        else requests.delete(setting);
      },
    );
    return request;
  };
  const settle = async (question: OutcomeCheck): Promise<T | undefined> => {
    if (addition) questions.set(addition, question);
    const outcome = await retryCheck(question, inTime);
    if (addition) questions.delete(addition);
    // All additions of one name have the same type of outcome.
    return outcome as T | undefined;
  };

  const former = addition ? questions.get(addition) : undefined;
  const found = former ? await settle(former) : undefined;
  if (found !== undefined && (await isCurrent(found))) return found;

  const late = setting ? requests.get(setting) : undefined;
  const answer = await inTime(Promise.resolve(late?.outcome));
  const isSame = values !== undefined && JSON.stringify(values) === JSON.stringify(late?.values);
  if (isSame && answer !== undefined) return answer as T;

  const make = async (isRepeatable: boolean): Promise<T> => {
    const request = send();
    try {
      return await inTime(request);
    } catch (error) {
      const isOpen = error instanceof NoAnswer || isUnknown(error);
      if (!isOpen && !mayBeMade(error)) throw error;
      const findAfter =
        (pending: Promise<T | undefined>): OutcomeCheck =>
        async (inTimeOf) =>
          (await inTimeOf(pending)) ?? inTimeOf(read());
      // The request may still reach the service, so the service is read only after the request has failed.
      let outcome = await settle(findAfter(request.catch(() => undefined)));
      if (outcome === undefined && !isRepeatable && isNetworkError(error)) {
        // The service may have been about to make the change when the connection broke.
        outcome = await settle(findAfter(delay(ONE_SECOND_IN_MS).then(() => undefined)));
      }
      if (outcome !== undefined) {
        if (setting) requests.delete(setting);
        return outcome;
      }
      if (isRepeatable && isOpen) return make(false);
      throw error;
    }
  };
  return make(setting !== undefined && !addition);
}

/**
 * Repeats a question until it is answered; at once when the connection is back. Any failure may pass, except a refusal,
 * and the end of the session and of the time limit.
 */
async function retryCheck(question: OutcomeCheck, inTime: InTime): Promise<unknown> {
  for (const wait = createBackoff(); ; ) {
    try {
      return await inTime(question(inTime));
    } catch (error) {
      if (error instanceof SessionOver || error instanceof Refusal) throw error;
    }
    await inTime(wait());
  }
}
