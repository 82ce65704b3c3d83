import { voskCustomerToAttributes } from '@/backend/loyalty/customer/voskCustomerToAttributes';
import type { Dispatch } from '@/core/store/actionTypes';
import { setStoreFlag } from '@/core/store/flags';
import { attempt } from '@/core/utilities/attempt';
import { delay } from '@/core/utilities/timing';
import { updateVoskCustomerPreferences } from '@/customer/loyalty/loyalty';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';
import { customerToAttributes } from '@/reports/attributes/attributes';
import { quizAnswersToAttributes } from '@/reports/attributes/styleQuiz';
import { updateTarvikUserAttributes } from '@/reports/attributes/userAttributes';
import { type QuizChoices, toAnswers } from './answers';

/** The feed's service needs a while to hear of the change from the back-end. */
const SETTLING_MS = 4000;

type Member = { account?: CustomerAccount; customer?: VoskCustomer | null };

/** Keeps the answers and has the feed follow them. Gives whether they were saved. */
export async function saveAnswers(
  dispatch: Dispatch,
  choices: QuizChoices,
  { account, customer }: Member,
): Promise<boolean> {
  const answers = toAnswers(choices);
  if (!customer) {
    updateTarvikUserAttributes(quizAnswersToAttributes(answers));
    return true;
  }
  if (!(await updateVoskCustomerPreferences(dispatch, answers, true))) return false;
  await delay(SETTLING_MS);
  // The answers are safe: whatever fails from here on must not keep the shopper.
  await attempt(async () =>
    updateTarvikUserAttributes({
      ...(await customerToAttributes(account)),
      ...(await voskCustomerToAttributes(customer)),
      ...quizAnswersToAttributes(answers),
    }),
  );
  setStoreFlag(dispatch, 'showOnboardingStyleQuiz', false);
  return true;
}
