import { UnclearResponse } from '@/commerce/customer-account/CustomerAccountError';
import { type openCustomerAccount, openToChange } from '@/commerce/customer-account/openCustomerAccount';
import { retryWhileThrottled } from '@/commerce/customer-account/throttling';
import { confirmChange } from '@/core/changes/confirmChange';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { isOutcomeUnknown } from '@/core/changes/isOutcomeUnknown';
import { keepRefusal } from '@/core/changes/keepRefusal';
import type { InTime } from '@/core/changes/pressTimeout';
import { queueChange } from '@/core/changes/queueChange';

export type Account = Awaited<ReturnType<typeof openCustomerAccount>>;

type Change<T> = {
  /** The name of the changed thing. Its changes are queued, in the order of the presses. */
  thing: string;
  /** The thing's new values. */
  values: object;
  /** Sends the change, and shows its response, which may arrive after the caller has stopped waiting. */
  send: (account: Account) => Promise<T>;
  /** Reads the outcome from the shop; returns nothing if the change was not made. */
  read: (account: Account) => Promise<T | undefined>;
  /** For a change that would be duplicated by a retry. */
  isAddition?: boolean;
  /** Returns whether a late addition still counts when the same is added again. */
  isCurrent?: (outcome: T) => Promise<boolean>;
  pressedAt?: number;
};

/** A refusal without a field may mean that the change was made before, or that its thing is gone. */
const isVague = (error: unknown): boolean =>
  error instanceof ExplainedError && Object.keys(error.fields).length === 0;

/** Makes a change of the signed-in customer's account at the shop. */
export function changeAccount<T>({
  isAddition,
  isCurrent,
  pressedAt,
  read,
  send,
  thing,
  values,
}: Change<T>): Promise<T> {
  const refusal = keepRefusal(isVague);
  const change = async (inTime: InTime) => {
    const account = await openToChange(inTime);
    return confirmChange({
      addition: isAddition ? `${thing} ${JSON.stringify(values)}` : undefined,
      change: () => retryWhileThrottled(() => send(account), inTime),
      inTime,
      isCurrent,
      isUnknown: (error) => error instanceof UnclearResponse || isOutcomeUnknown(error),
      mayBeMade: refusal.mayBeMade,
      read: () => read(account),
      setting: thing,
      values,
    });
  };
  return refusal.explain(queueChange(`account's ${thing}`, change, undefined, pressedAt));
}
