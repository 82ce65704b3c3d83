import { ONE_SECOND_IN_MS } from '@/core/constants';
import { during, perSession, SessionOver } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { isOutcomeUnknown } from './isOutcomeUnknown';
import { NoAnswer } from './NoAnswer';

const LONGEST_WAIT_MS = 4 * ONE_SECOND_IN_MS;
/** Then the shopper is told that there is no answer, and can go on. */
const PATIENCE_MS = 10 * ONE_SECOND_IN_MS;

type Change<T> = {
  change: () => Promise<T>;
  /** Gives the outcome, read from what the service holds, when the change was made, and nothing when it was not. */
  read: () => Promise<T | undefined>;
  /** For a service whose failures are of its own kind. */
  isUnknown?: (error: unknown) => boolean;
  /** Names what would be there twice if it were made again: the next try first finds out what became of this one. */
  addition?: string;
  /** Names what is set by it: an older request for the same never gets there after a newer one. */
  setting?: string;
};

type Question = () => Promise<unknown>;

/** What became of additions that nobody has heard of. */
const getOpenQuestions = perSession(() => new Map<string, Question>());

/** Requests for settings that may still get there, though nobody waits for them any more. */
const getLateRequests = perSession(() => new Map<string, Promise<unknown>>());

/**
 * Makes a change. It fails when the change was not made, and with `NoAnswer` when nobody knows: a lost answer is made good
 * by reading the outcome, but the shopper waits for all of it only some seconds. Wrap only the request that makes the
 * change: what fails before it is sent has changed nothing.
 */
export async function confirmChange<T>(given: Change<T>): Promise<T> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeUp = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => reject(new NoAnswer()), PATIENCE_MS);
  });
  try {
    return await make(given, (work) => Promise.race([work, timeUp]));
  } finally {
    clearTimeout(timer);
  }
}

/** Nothing that follows it is done once the time is up. */
type InTime = <W>(work: Promise<W>) => Promise<W>;

async function make<T>(
  { addition, change, isUnknown = isOutcomeUnknown, read, setting = '' }: Change<T>,
  inTime: InTime,
): Promise<T> {
  const late = getLateRequests();
  const questions = getOpenQuestions();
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

  await inTime(Promise.resolve(late.get(setting)));
  const request = change();
  try {
    return await inTime(request);
  } catch (error) {
    if (!(error instanceof NoAnswer || isUnknown(error))) throw error;
    if (setting) late.set(setting, Promise.allSettled([request]));
    // It may still get there: only then does the service know. By the next try, its own answer may be out of date.
    const outcome = await settle(() => request.then(read, read));
    if (outcome === undefined) throw error;
    return outcome;
  }
}

/** Any failure may pass, but a customer who leaves takes the question along. */
async function ask(question: Question, inTime: InTime): Promise<unknown> {
  for (let wait = ONE_SECOND_IN_MS; ; wait = Math.min(2 * wait, LONGEST_WAIT_MS)) {
    try {
      return await inTime(question());
    } catch (error) {
      if (error instanceof SessionOver || error instanceof NoAnswer) throw error;
    }
    await inTime(during(delay(wait)));
  }
}
