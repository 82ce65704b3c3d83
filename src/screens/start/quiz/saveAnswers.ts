import { fetchVoskCustomer } from '@/backend/loyalty/customer/customer';
import { voskCustomerToAttributes } from '@/backend/loyalty/customer/voskCustomerToAttributes';
import { customerTagsQuery } from '@/commerce/customer-account/fetchCustomerTags';
import { logError } from '@/core/logging/console';
import { duringSession } from '@/core/session/session';
import type { Dispatch } from '@/core/store/actionTypes';
import { setStoreFlag } from '@/core/store/flags';
import { delay } from '@/core/utilities/timing';
import { updateVoskCustomerPreferences } from '@/customer/loyalty/loyalty';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';
import { customerToAttributes } from '@/reports/attributes/attributes';
import { getStyleQuizAnswersFromVoskCustomer, quizAnswersToAttributes } from '@/reports/attributes/styleQuiz';
import { updateTarvikUserAttributes } from '@/reports/attributes/userAttributes';
import { type QuizChoices, toAnswers, toChange } from './answers';

/** The feed's service needs a while to hear of the change from the back-end. */
const SETTLING_MS = 4000;

type Member = { account?: CustomerAccount; customer?: VoskCustomer | null };

/** Reads a missing record again: the back-end may not have known a new member when the quiz was opened. */
async function requireCustomer(known: Member['customer']): Promise<VoskCustomer> {
  const customer = known ?? (await fetchVoskCustomer({ refetch: 'always' }));
  if (!customer) throw new Error('The back-end does not know whose answers these are.');
  return customer;
}

const describe = async (account: Member['account'], customer: VoskCustomer) => ({
  ...(await customerToAttributes(account)),
  ...(await voskCustomerToAttributes(customer)),
});

/** Saves the answers of the quiz at the back-end, and then tells the feed's service. */
export async function saveAnswers(dispatch: Dispatch, choices: QuizChoices, member: Member): Promise<void> {
  const answers = toAnswers(choices);
  const customer = await requireCustomer(member.customer);
  const saved = await updateVoskCustomerPreferences(dispatch, answers, true, toChange(choices));
  await duringSession(delay(SETTLING_MS));
  // The customer's tags name the answers, too.
  void customerTagsQuery().invalidate();
  // The answers are saved by now: a failure to describe the member must not keep the quiz open.
  const attributes = await duringSession(describe(member.account, customer).catch(logError));
  // Those that were not changed here may have changed on another device.
  const held = getStyleQuizAnswersFromVoskCustomer(saved?.customerUpdate.customer) ?? answers;
  updateTarvikUserAttributes({ ...attributes, ...quizAnswersToAttributes(held) });
  setStoreFlag(dispatch, 'showOnboardingStyleQuiz', false);
}
