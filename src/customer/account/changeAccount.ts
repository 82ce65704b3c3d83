import { UnclearAnswer } from '@/commerce/customer-account/CustomerAccountError';
import { openCustomerAccount } from '@/commerce/customer-account/openCustomerAccount';
import { confirmChange } from '@/core/changes/confirmChange';
import { isOutcomeUnknown } from '@/core/changes/isOutcomeUnknown';
import { Refusal } from '@/core/changes/Refusal';
import { takeTurn } from '@/core/changes/takeTurn';

type Account = Awaited<ReturnType<typeof openCustomerAccount>>;

type Change<T> = {
  /** One change of it is made at a time, in the order of the presses. */
  thing: string;
  send: (account: Account) => Promise<T>;
  /** Gives the outcome from what the shop holds. What can't be read there is sent once more. */
  read?: (account: Account) => Promise<T | undefined>;
  /** Takes back what was made too often. */
  correct?: (account: Account, outcome: T) => Promise<T>;
  addition?: string;
  /** For what is refused the second time: it may have been done before. */
  isDoneOnce?: boolean;
};

/** Changes something that the shop keeps of the signed-in customer. */
export const changeAccount = <T>({
  addition,
  correct,
  isDoneOnce,
  read,
  send,
  thing,
}: Change<T>): Promise<T> =>
  takeTurn(`account's ${thing}`, async (inTime) => {
    const account = await inTime(openCustomerAccount());
    return confirmChange({
      addition,
      change: () => send(account),
      correct: correct && ((outcome) => correct(account, outcome)),
      inTime,
      isUnknown: (error) =>
        error instanceof UnclearAnswer ||
        isOutcomeUnknown(error) ||
        (isDoneOnce === true && error instanceof Refusal),
      read: read && (() => read(account)),
      setting: thing,
    });
  });
