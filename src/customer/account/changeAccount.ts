import { getOAuthAccessToken } from '@/commerce/customer-account/customerAccount';
import { retryWhileThrottled } from '@/commerce/customer-account/throttling';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { queueChange } from '@/core/changes/queueChange';
import { type Change, sendAndVerify } from '@/core/changes/sendAndVerify';
import { logError } from '@/core/logging/console';

/** A refusal without field errors may mean that the change was already made, or that the record was deleted. */
const hasNoFieldErrors = (error: unknown): boolean =>
  error instanceof ExplainedError && Object.keys(error.fields).length === 0;

/**
 * Sends a change of the signed-in customer's account to the shop. Changes with the same key run one at a time, in the
 * order of the presses. `send` also shows the response, which may arrive after the caller has stopped waiting.
 */
export const changeAccount = <T>(change: Change<T>): Promise<T> =>
  queueChange(
    `account's ${change.changeKey}`,
    async (withinTimeout) => {
      // Renews a token that is about to expire. If that fails, the mutation's own request repeats it.
      await withinTimeout(getOAuthAccessToken().catch(logError));
      const send = () => retryWhileThrottled(change.send, withinTimeout);
      return sendAndVerify({ ...change, send }, withinTimeout, hasNoFieldErrors);
    },
    change.pressedAt,
  );
