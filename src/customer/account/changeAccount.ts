import { UnknownOutcomeError } from '@/commerce/customer-account/CustomerAccountError';
import { getOAuthAccessToken } from '@/commerce/customer-account/customerAccount';
import { retryWhileThrottled } from '@/commerce/customer-account/throttling';
import { createRefusalTracker } from '@/core/changes/createRefusalTracker';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { isOutcomeUnknown } from '@/core/changes/isOutcomeUnknown';
import type { WithinTimeout } from '@/core/changes/pressTimeout';
import { queueChange } from '@/core/changes/queueChange';
import { sendAndVerify } from '@/core/changes/sendAndVerify';
import { logError } from '@/core/logging/console';

type Change<T> = {
  /** Names what is changed. Changes with the same name run one at a time, in the order of the presses. */
  changeKey: string;
  /** The new values. */
  values: object;
  /** Sends the change, and shows its response, which may arrive after the caller has stopped waiting. */
  send: () => Promise<T>;
  /** Reads the outcome from the shop; returns undefined if the change was not made. */
  readOutcome: () => Promise<T | undefined>;
  /** For a change that would be duplicated by a retry. */
  isAddition?: boolean;
  pressedAt?: number;
};

/** A refusal without field errors may mean that the change was already made, or that the record was deleted. */
const hasNoFieldErrors = (error: unknown): boolean =>
  error instanceof ExplainedError && Object.keys(error.fields).length === 0;

/** Sends a change of the signed-in customer's account to the shop. */
export function changeAccount<T>({
  isAddition,
  pressedAt,
  readOutcome,
  send,
  changeKey,
  values,
}: Change<T>): Promise<T> {
  const refusalTracker = createRefusalTracker(hasNoFieldErrors);
  const change = async (withinTimeout: WithinTimeout) => {
    // Renews a token that is about to expire. If that fails, the mutation's own request repeats it.
    await withinTimeout(getOAuthAccessToken().catch(logError));
    return sendAndVerify({
      dedupeKey: isAddition ? `${changeKey} ${JSON.stringify(values)}` : undefined,
      change: () => retryWhileThrottled(send, withinTimeout),
      withinTimeout,
      isUnknown: (error) => error instanceof UnknownOutcomeError || isOutcomeUnknown(error),
      mayHaveSucceeded: refusalTracker.mayHaveSucceeded,
      readOutcome,
      settingKey: changeKey,
      values,
    });
  };
  return refusalTracker.preferRefusal(queueChange(`account's ${changeKey}`, change, undefined, pressedAt));
}
