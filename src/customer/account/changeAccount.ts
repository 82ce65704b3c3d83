import { UnclearAnswer } from '@/commerce/customer-account/CustomerAccountError';
import { openCustomerAccount } from '@/commerce/customer-account/openCustomerAccount';
import { waitWhileThrottled } from '@/commerce/customer-account/throttling';
import { confirmChange } from '@/core/changes/confirmChange';
import { isOutcomeUnknown } from '@/core/changes/isOutcomeUnknown';
import { keepRefusal } from '@/core/changes/keepRefusal';
import { Refusal } from '@/core/changes/Refusal';
import { takeTurn } from '@/core/changes/takeTurn';

export type Account = Awaited<ReturnType<typeof openCustomerAccount>>;

type Change<T> = {
  /** The name of the changed thing. Its changes are made one at a time, in the order of the presses. */
  thing: string;
  send: (account: Account) => Promise<T>;
  /** Reads the outcome from the shop. Without `read`, a change whose answer is lost is sent again. */
  read?: (account: Account) => Promise<T | undefined>;
  /** Corrects the data if a repeated request was carried out twice. */
  correct?: (account: Account, outcome: T) => Promise<T>;
  addition?: string;
  /** For changes that are refused the second time: such a refusal may mean that the first one was made. */
  isDoneOnce?: boolean;
  /** Gets the outcome of a change that was made when its caller had stopped waiting. */
  onLate: (outcome: T) => unknown;
};

/** Makes a change of the signed-in customer's account at the shop. */
export const changeAccount = <T>({
  addition,
  correct,
  isDoneOnce,
  onLate,
  read,
  send,
  thing,
}: Change<T>): Promise<T> => {
  let isAwaited = true;
  const refusal = keepRefusal((error) => isDoneOnce === true && error instanceof Refusal);
  const made = takeTurn(`account's ${thing}`, async (inTime) => {
    const account = await inTime(openCustomerAccount());
    return confirmChange({
      addition,
      async change() {
        const outcome = await waitWhileThrottled(() => send(account), inTime);
        if (!isAwaited) onLate(outcome);
        return outcome;
      },
      correct: correct && ((outcome) => correct(account, outcome)),
      inTime,
      isUnknown: (error) =>
        error instanceof UnclearAnswer || isOutcomeUnknown(error) || refusal.mayBeMade(error),
      read: read && (() => read(account)),
      setting: thing,
    });
  });
  return refusal.tell(made).finally(() => {
    isAwaited = false;
  });
};
