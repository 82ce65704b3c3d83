import { voskCustomerToAttributes } from '@/backend/loyalty/customer/voskCustomerToAttributes';
import type { VoskCustomer } from '@/backend/records/records.generated';
import type { CustomerAccount } from '@/commerce/records/CustomerAccount';
import type { Dispatch } from '@/core/store/actionTypes';
import { setStoreFlag } from '@/core/store/flags';
import { attempt } from '@/core/utilities/attempt';
import { delay } from '@/core/utilities/timing';
import { customerToAttributes } from '@/state/session/attributes/attributes';
import { quizAnswersToAttributes } from '@/state/session/attributes/styleQuiz';
import { updateTarvikUserAttributes } from '@/state/session/attributes/userAttributes';
import { updateVoskCustomerPreferences } from '@/state/session/loyalty/loyalty';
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
