import { ONE_MINUTE_IN_MS, ONE_SECOND_IN_MS } from '@/core/constants';
import { during, SessionOver } from '@/core/session/session';
import { delay, withTimeout } from '@/core/utilities/timing';
import { isOutcomeUnknown } from './isOutcomeUnknown';

/** Longer than a store that is asked too much makes its customers wait. */
const ANSWER_TIMEOUT_MS = 30 * ONE_SECOND_IN_MS;
const LONGEST_WAIT_MS = 4 * ONE_SECOND_IN_MS;
/** Then the shopper is told what is known: that it failed. */
const PATIENCE_MS = 10 * ONE_MINUTE_IN_MS;

type Change<T> = {
  change: () => Promise<T>;
  /** Gives the outcome, read from what the service holds, when the change was made, and nothing when it was not. */
  read: () => Promise<T | undefined>;
  /** For a service whose failures are of its own kind. */
  isUnknown?: (error: unknown) => boolean;
};

const answerTo = <T>(question: Promise<T>): Promise<T> =>
  withTimeout(question, ANSWER_TIMEOUT_MS, 'The service does not answer.');

/**
 * Makes a change, and fails only when it was not made. When its answer is lost, its outcome is read; until the service
 * can be read, the question stays open. Wrap only the request that makes the change: what fails before it is sent has
 * changed nothing.
 */
export async function confirmChange<T>({
  change,
  isUnknown = isOutcomeUnknown,
  read,
}: Change<T>): Promise<T> {
  try {
    return await answerTo(change());
  } catch (error) {
    if (!isUnknown(error)) throw error;
    const outcome = await readOutcome(read);
    if (outcome === undefined) throw error;
    return outcome;
  }
}

/** Any failure may pass, but a customer who leaves takes the question along. */
async function readOutcome<T>(read: Change<T>['read']): Promise<T | undefined> {
  let wait = ONE_SECOND_IN_MS;
  for (let waited = 0; waited < PATIENCE_MS; waited += wait) {
    try {
      return await answerTo(read());
    } catch (error) {
      if (error instanceof SessionOver) throw error;
    }
    await during(delay(wait));
    wait = Math.min(2 * wait, LONGEST_WAIT_MS);
  }
  return undefined;
}
