import { UnknownOutcomeError } from '@/commerce/customer-account/CustomerAccountError';
import {
  getAccountDataSourceForMutation,
  type getCustomerAccountDataSource,
} from '@/commerce/customer-account/getCustomerAccountDataSource';
import { retryWhileThrottled } from '@/commerce/customer-account/throttling';
import { createRefusalTracker } from '@/core/changes/createRefusalTracker';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { isOutcomeUnknown } from '@/core/changes/isOutcomeUnknown';
import type { WithinTimeout } from '@/core/changes/pressTimeout';
import { queueChange } from '@/core/changes/queueChange';
import { sendAndVerify } from '@/core/changes/sendAndVerify';

/** The client of the customer's account at the shop. */
export type AccountDataSource = Awaited<ReturnType<typeof getCustomerAccountDataSource>>;

type Change<T> = {
  /** Names what is changed. Changes with the same name run one at a time, in the order of the presses. */
  changeKey: string;
  /** The new values. */
  values: object;
  /** Sends the change, and shows its response, which may arrive after the caller has stopped waiting. */
  send: (source: AccountDataSource) => Promise<T>;
  /** Reads the outcome from the shop; returns undefined if the change was not made. */
  readOutcome: (source: AccountDataSource) => Promise<T | undefined>;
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
    const source = await getAccountDataSourceForMutation(withinTimeout);
    return sendAndVerify({
      dedupeKey: isAddition ? `${changeKey} ${JSON.stringify(values)}` : undefined,
      change: () => retryWhileThrottled(() => send(source), withinTimeout),
      withinTimeout,
      isUnknown: (error) => error instanceof UnknownOutcomeError || isOutcomeUnknown(error),
      mayHaveSucceeded: refusalTracker.mayHaveSucceeded,
      readOutcome: () => readOutcome(source),
      settingKey: changeKey,
      values,
    });
  };
  return refusalTracker.preferRefusal(queueChange(`account's ${changeKey}`, change, undefined, pressedAt));
}
