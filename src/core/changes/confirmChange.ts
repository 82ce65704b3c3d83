import { ONE_SECOND_IN_MS } from '@/core/constants';
import { awaitReturn } from '@/core/query/returns';
import { perSession, SessionOver } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { isOutcomeUnknown, wasCutOff } from './isOutcomeUnknown';
import { NoAnswer } from './NoAnswer';
import { Refusal } from './Refusal';
import type { InTime } from './takeTurn';

const LONGEST_WAIT_MS = 4 * ONE_SECOND_IN_MS;

type Change<T> = {
  change: () => Promise<T>;
  /**
   * Reads from the service whether the change was made: gives its outcome, or nothing if it was not made. Without
   * `read` the change is sent again, so leave it out only for changes that can safely be repeated.
   */
  read?: () => Promise<T | undefined>;
  /**
   * Takes back what a repeated request has added, since browsers may send a request twice. Gives the corrected outcome.
   */
  correct?: (outcome: T) => Promise<T>;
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
  /** The value that the setting is to have. The same wish again takes the answer of a request that is still on its way. */
  wish?: string;
};

/** Finds out whether an earlier addition was made, within the time limit of the caller. */
type Question = (inTime: InTime) => Promise<unknown>;

/** The additions whose outcome is still unknown, by name. */
const getOpenQuestions = perSession(() => new Map<string, Question>());

/** The requests for settings that are still on their way, though their callers may have stopped waiting. */
const getLateRequests = perSession(() => new Map<string, { outcome: Promise<unknown>; wish?: string }>());

/**
 * Makes a change at a service, and finds out whether it was made when the answer is lost. Fails when the change was not
 * made, and with `NoAnswer` when that stays unknown. Wrap only the request that makes the change: an error before it
 * would start a needless search.
 */
export async function confirmChange<T>({
  addition,
  change,
  correct = async (outcome) => outcome,
  inTime,
  isCurrent = async () => true,
  isUnknown = isOutcomeUnknown,
  mayBeMade = () => false,
  read,
  setting,
  wish,
}: Change<T>): Promise<T> {
  const requests = getLateRequests();
  const questions = getOpenQuestions();
  const send = (): Promise<T> => {
    const request = change();
    if (!setting) return request;
    const late = { outcome: request.catch(() => undefined), wish };
    requests.set(setting, late);
    void late.outcome.then(() => requests.get(setting) === late && requests.delete(setting));
    return request;
  };
  const sendAgain = () =>
    send().catch((error) => {
      if (isUnknown(error)) throw error;
      return undefined;
    });
  const settle = async (question: Question): Promise<T | undefined> => {
    if (addition) questions.set(addition, question);
    const outcome = await ask(question, inTime);
    if (addition) questions.delete(addition);
    // All additions of one name have the same type of outcome.
    return outcome as T | undefined;
  };

  const former = addition ? questions.get(addition) : undefined;
  const found = former ? await settle(former) : undefined;
  if (found !== undefined && (await isCurrent(found))) return found;

  const late = setting ? requests.get(setting) : undefined;
  const answer = await inTime(Promise.resolve(late?.outcome));
  if (wish !== undefined && wish === late?.wish && answer !== undefined) return answer as T;

  const make = async (isRepeatable: boolean): Promise<T> => {
    const request = send();
    let made: T | undefined;
    try {
      made = await inTime(request);
      return await inTime(correct(made));
    } catch (error) {
      const isOpen = error instanceof NoAnswer || isUnknown(error);
      if (made === undefined && !isOpen && !mayBeMade(error)) throw error;
      const findAfter =
        (pending: Promise<T | undefined>): Question =>
        async (inTimeOf) => {
          // A correction that comes too late would take back a newer change.
          const outcome = (await inTimeOf(pending)) ?? (await inTimeOf((read ?? sendAgain)()));
          return outcome === undefined ? undefined : correct(outcome);
        };
      // The request may still reach the service, so the service is read only after the request has failed.
      let outcome = await settle(findAfter(request.catch(() => undefined)));
      if (outcome === undefined && read && !isRepeatable && wasCutOff(error)) {
        // The service may have been about to make the change when the connection broke.
        outcome = await settle(findAfter(delay(ONE_SECOND_IN_MS).then(() => undefined)));
      }
      if (outcome !== undefined) return outcome;
      if (isRepeatable && isOpen) return make(false);
      throw error;
    }
  };
  return make(read !== undefined && setting !== undefined && !addition);
}

/**
 * Repeats a question until it is answered; at once when the connection is back. Any failure may pass, except a refusal,
 * and the end of the session and of the time limit.
 */
async function ask(question: Question, inTime: InTime): Promise<unknown> {
  for (let wait = ONE_SECOND_IN_MS; ; wait = Math.min(2 * wait, LONGEST_WAIT_MS)) {
    try {
      return await inTime(question(inTime));
    } catch (error) {
      if (error instanceof SessionOver || error instanceof Refusal) throw error;
    }
    await inTime(awaitReturn(wait));
  }
}
