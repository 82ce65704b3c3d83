import { isRefusal } from '@framework/storefront-api/GraphQLClientError';
import { createRefusalTracker } from '@/core/changes/createRefusalTracker';
import { isOutcomeUnknown } from '@/core/changes/isOutcomeUnknown';
import type { WithinTimeout } from '@/core/changes/pressTimeout';
import { queueLatestChange } from '@/core/changes/queueLatestChange';
import { sendAndVerify } from '@/core/changes/sendAndVerify';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { duringSession } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { renewToken } from './client/accessToken';
import { prefetchLocation } from './client/getCoordinates';

/** How long the back-end may take until its responses contain a change. */
export const PROPAGATION_DELAY_MS = ONE_SECOND_IN_MS;

type Change<T> = {
  /** Names what is changed. Changes with the same name are sent one at a time, and the latest one wins. */
  changeKey: string;
  /** Sends the change, and returns its outcome if the response has it. */
  send: () => Promise<T | undefined>;
  /** Reads the outcome from the back-end; returns undefined if the change isn't there. */
  readOutcome: () => Promise<T | undefined>;
  /**
   * Set for changes that the back-end accepts only once. A refusal may then mean that an earlier attempt succeeded, so
   * its outcome is checked first.
   */
  isOneTime?: boolean;
  /** For changes that depend on the customer's current location. */
  updateLocation?: boolean;
  /** The new values. */
  values?: object;
  pressedAt?: number;
};

/** Thrown for a response that doesn't contain the change's outcome. It counts like a lost response. */
class MissingOutcomeError extends Error {
  constructor() {
    super('The response does not contain the outcome of the change.');
  }
}

/** Sends a change to the loyalty back-end. Rejects only if the change was refused or could not be made. */
export function sendVoskMutation<T>({
  isOneTime = false,
  pressedAt,
  readOutcome,
  send,
  changeKey,
  updateLocation = false,
  values,
}: Change<T>): Promise<T> {
  const refusalTracker = createRefusalTracker((error) => isOneTime && isRefusal(error));
  const change = async (withinTimeout: WithinTimeout) => {
    await renewToken(withinTimeout);
    let propagation: Promise<void> | undefined;
    return sendAndVerify({
      dedupeKey: isOneTime ? changeKey : undefined,
      withinTimeout,
      async change() {
        const outcome = await send();
        if (outcome === undefined) throw new MissingOutcomeError();
        return outcome;
      },
      async readOutcome() {
        propagation ??= duringSession(delay(PROPAGATION_DELAY_MS));
        await propagation;
        return readOutcome();
      },
      isUnknown: (error) => error instanceof MissingOutcomeError || isOutcomeUnknown(error),
      mayHaveSucceeded: refusalTracker.mayHaveSucceeded,
      settingKey: isOneTime ? undefined : changeKey,
      values,
    });
  };
  const options = { pressedAt, ready: prefetchLocation(updateLocation) };
  return refusalTracker.preferRefusal(queueLatestChange(`customer's ${changeKey}`, change, options));
}
