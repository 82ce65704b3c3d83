import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import { isSuccess } from '@framework/storefront-api/isSuccess';
import { confirmChange } from '@/core/changes/confirmChange';
import { inTurn } from '@/core/changes/inTurn';
import { isOutcomeUnknown } from '@/core/changes/isOutcomeUnknown';
import type { InTime } from '@/core/changes/takeTurn';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { delay } from '@/core/utilities/timing';
import { findPlace } from './client/getCoordinates';

/** The back-end takes a moment to show a change. */
export const SHOWN_AFTER_MS = ONE_SECOND_IN_MS;

type Change<T> = {
  /** What is changed: one change of it is made at a time, and the last wish wins. */
  thing: string;
  /** Sends the change, and gives its outcome as far as the answer tells it. */
  send: () => Promise<T | undefined>;
  /**
   * Gives the outcome from what the back-end holds, and nothing when the change was not made. What can't be read there is
   * sent once more.
   */
  read?: () => Promise<T | undefined>;
  /** For what is refused the second time: it may have been done before. */
  isDoneOnce?: boolean;
  /** For what counts only where the customer is now. */
  updateLocation?: boolean;
};

/** An answer with gaps may say nothing of a change: then it is as good as lost. */
class NothingTold extends Error {
  constructor() {
    super('The back-end has not said what became of the change.');
  }
}

const isRefusal = (error: unknown) => error instanceof GraphQLClientError && isSuccess(error.response.status);

/** Changes something of the customer's at the back-end. It fails only when that was refused or could not be done. */
export function makeChange<T>({
  isDoneOnce = false,
  read,
  send,
  thing,
  updateLocation = false,
}: Change<T>): Promise<T> {
  const change = (inTime: InTime) => {
    let isShown: Promise<void> | undefined;
    return confirmChange({
      inTime,
      async change() {
        const outcome = await send();
        if (outcome === undefined) throw new NothingTold();
        return outcome;
      },
      read:
        read &&
        (async () => {
          isShown ??= delay(SHOWN_AFTER_MS);
          await inTime(isShown);
          return read();
        }),
      isUnknown: (error) =>
        error instanceof NothingTold || isOutcomeUnknown(error) || (isDoneOnce && isRefusal(error)),
      setting: isDoneOnce ? undefined : thing,
    });
  };
  return inTurn(`customer's ${thing}`, change, { ready: findPlace(updateLocation) });
}
