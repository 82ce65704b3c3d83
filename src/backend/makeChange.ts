import { isRefusal } from '@framework/storefront-api/GraphQLClientError';
import { confirmChange } from '@/core/changes/confirmChange';
import { isOutcomeUnknown } from '@/core/changes/isOutcomeUnknown';
import { keepRefusal } from '@/core/changes/keepRefusal';
import type { InTime } from '@/core/changes/pressTimeout';
import { queueLatestChange } from '@/core/changes/queueLatestChange';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { duringSession } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { findPlace } from './client/getCoordinates';
import { renewToken } from './client/renewToken';

/** How long the back-end may take to show a change in its responses. */
export const SHOWN_AFTER_MS = ONE_SECOND_IN_MS;

type Change<T> = {
  /** The name of the changed thing. Its changes are made one at a time, and the latest one wins. */
  thing: string;
  /** Sends the change, and returns its outcome if the response has it. */
  send: () => Promise<T | undefined>;
  /** Reads the outcome from the back-end; returns nothing if it doesn't show the change. */
  read: () => Promise<T | undefined>;
  /**
   * For changes that the back-end refuses the second time: such a refusal may mean that the first one was made. After a
   * lost response, the next press first checks the outcome of the last one.
   */
  isDoneOnce?: boolean;
  /** For changes that depend on the customer's current location. */
  updateLocation?: boolean;
  /** The thing's new values. */
  values?: object;
  pressedAt?: number;
};

/** Thrown for a response that doesn't contain the change's outcome. It counts like a lost response. */
class NoOutcome extends Error {
  constructor() {
    super('The back-end has not said what became of the change.');
  }
}

/** Makes a change at the loyalty back-end. Rejects only if the change was refused or could not be made. */
export function makeChange<T>({
  isDoneOnce = false,
  pressedAt,
  read,
  send,
  thing,
  updateLocation = false,
  values,
}: Change<T>): Promise<T> {
  const refusal = keepRefusal((error) => isDoneOnce && isRefusal(error));
  const change = async (inTime: InTime) => {
    await renewToken(inTime);
    let isShown: Promise<void> | undefined;
    return confirmChange({
      addition: isDoneOnce ? thing : undefined,
      inTime,
      async change() {
        const outcome = await send();
        if (outcome === undefined) throw new NoOutcome();
        return outcome;
      },
      async read() {
        isShown ??= duringSession(delay(SHOWN_AFTER_MS));
        await isShown;
        return read();
      },
      isUnknown: (error) => error instanceof NoOutcome || isOutcomeUnknown(error),
      mayBeMade: refusal.mayBeMade,
      setting: isDoneOnce ? undefined : thing,
      values,
    });
  };
  const options = { pressedAt, ready: findPlace(updateLocation) };
  return refusal.explain(queueLatestChange(`customer's ${thing}`, change, options));
}
