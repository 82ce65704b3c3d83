import { ONE_SECOND_IN_MS } from '@/core/constants';
import { perSession, SessionOver } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { isOutcomeUnknown, wasCutOff } from './isOutcomeUnknown';
import { NoAnswer } from './NoAnswer';
import type { InTime } from './takeTurn';

const LONGEST_WAIT_MS = 4 * ONE_SECOND_IN_MS;

type Change<T> = {
  change: () => Promise<T>;
  /**
   * Gives the outcome, read from what the service holds, when the change was made, and nothing when it was not. Without
   * it the change is sent again: that is for what can't be read, and is the same however often it is made.
   */
  read?: () => Promise<T | undefined>;
  /** Takes back what was made too often: the browser may send a request again by itself. Gives what is left. */
  correct?: (outcome: T) => Promise<T>;
  /** From the turn in which the change is made. */
  inTime: InTime;
  /** For a service whose failures are of its own kind. */
  isUnknown?: (error: unknown) => boolean;
  /** Names what would be there twice if it were made again: the next try first finds out what became of this one. */
  addition?: string;
  /** Names what is set by it: an older request for the same never gets there after a newer one. */
  setting?: string;
};

/** Asked by whoever waits for it then. */
type Question = (inTime: InTime) => Promise<unknown>;

/** What became of additions that nobody has heard of. */
const getOpenQuestions = perSession(() => new Map<string, Question>());

/** The last request for each setting: it may still get there when nobody waits for it any more. */
const getLastRequests = perSession(() => new Map<string, Promise<unknown>>());

/**
 * Makes a change. It fails when the change was not made, and with `NoAnswer` when nobody knows: a lost answer is made good
 * by finding out what the service holds. Wrap only the request that makes the change: what fails before it is sent has
 * changed nothing.
 */
export async function confirmChange<T>({
  addition,
  change,
  correct = async (outcome) => outcome,
  inTime,
  isUnknown = isOutcomeUnknown,
  read,
  setting,
}: Change<T>): Promise<T> {
  const requests = getLastRequests();
  const questions = getOpenQuestions();
  const send = (): Promise<T> => {
    const request = change();
    if (setting) requests.set(setting, Promise.allSettled([request]));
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
    // What goes by one name has outcomes of one kind.
    return outcome as T | undefined;
  };

  const former = addition ? questions.get(addition) : undefined;
  const found = former ? await settle(former) : undefined;
  if (found !== undefined) return found;

  await inTime(Promise.resolve(setting && requests.get(setting)));
  const request = send();
  let made: T | undefined;
  try {
    made = await inTime(request);
    return await inTime(correct(made));
  } catch (error) {
    if (made === undefined && !(error instanceof NoAnswer || isUnknown(error))) throw error;
    const findAfter =
      (pending: Promise<unknown>): Question =>
      async (inTimeOf) => {
        await inTimeOf(pending);
        const outcome = await (read ?? sendAgain)();
        return outcome === undefined ? undefined : correct(outcome);
      };
    // It may still get there: only then does the service know. By the next try, its own answer may be out of date.
    let outcome = await settle(findAfter(Promise.allSettled([request])));
    if (outcome === undefined && read && wasCutOff(error)) {
      // The service may have been about to make it when the connection broke.
      outcome = await settle(findAfter(delay(ONE_SECOND_IN_MS)));
    }
    if (outcome !== undefined) return outcome;
    if (made !== undefined) return made;
    throw error;
  }
}

/** Any failure may pass, but a customer who leaves takes the question along. */
async function ask(question: Question, inTime: InTime): Promise<unknown> {
  for (let wait = ONE_SECOND_IN_MS; ; wait = Math.min(2 * wait, LONGEST_WAIT_MS)) {
    try {
      return await inTime(question(inTime));
    } catch (error) {
      if (error instanceof SessionOver || error instanceof NoAnswer) throw error;
    }
    await inTime(delay(wait));
  }
}
