import { isRefusal } from '@framework/storefront-api/GraphQLClientError';
import { queueLatestChange } from '@/core/changes/queueChange';
import { type Change, sendAndVerify } from '@/core/changes/sendAndVerify';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { duringSession } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { renewToken } from './client/accessToken';
import { prefetchLocation } from './client/getCoordinates';

/** How long the back-end may take until its responses contain a change. */
export const PROPAGATION_DELAY_MS = ONE_SECOND_IN_MS;

type VoskChange<T> = Omit<Change<T>, 'send'> & {
  /** Sends the change, and returns its outcome if the response has it. */
  send: () => Promise<T | undefined>;
  /** For changes that depend on the customer's current location. */
  updateLocation?: boolean;
};

/** Thrown for a response that doesn't contain the change's outcome. It counts like a lost response. */
class MissingOutcomeError extends Error {
  readonly isOutcomeUnknown = true;

  constructor() {
    super('The response does not contain the outcome of the change.');
  }
}

/**
 * Sends a change to the loyalty back-end. Changes with the same key are sent one at a time, and the latest one wins.
 * Rejects only if the change was refused or could not be made.
 */
export async function sendVoskMutation<T>({ updateLocation, ...change }: VoskChange<T>): Promise<T> {
  // The device may need long to find its location, so this doesn't count towards the press's timeout. Other changes are
  // queued at once, since the last press must win.
  if (updateLocation) await duringSession(prefetchLocation());
  const { readOutcome } = change;
  let propagation: Promise<void> | undefined;
  const verifiedChange: Change<T> = {
    ...change,
    async send() {
      const outcome = await change.send();
      if (outcome === undefined) throw new MissingOutcomeError();
      return outcome;
    },
    readOutcome:
      readOutcome &&
      (async () => {
        propagation ??= duringSession(delay(PROPAGATION_DELAY_MS));
        await propagation;
        return readOutcome();
      }),
  };
  /** The back-end refuses a one-time change the second time. */
  const mayBeMade = (error: unknown) => change.isOneTime === true && isRefusal(error);
  return queueLatestChange(
    `customer's ${change.changeKey}`,
    async (withinTimeout) => {
      await renewToken(withinTimeout);
      return sendAndVerify(verifiedChange, withinTimeout, mayBeMade);
    },
    change.pressedAt,
  );
}
