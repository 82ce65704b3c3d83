import { during } from '@/core/session/session';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { getStyleQuizAnswersFromVoskCustomer, quizAnswersToAttributes } from '@/reports/attributes/styleQuiz';
import { updateTarvikUserAttributes } from '@/reports/attributes/userAttributes';
import { voskCustomerToAttributes } from './voskCustomerToAttributes';

/** Sends the feed the member's attributes, by which it chooses content. */
export async function updateCustomerAttributes(customer: VoskCustomer): Promise<void> {
  const attributes = await during(voskCustomerToAttributes(customer));
  const answers = getStyleQuizAnswersFromVoskCustomer(customer);
  updateTarvikUserAttributes({ ...attributes, ...(answers && quizAnswersToAttributes(answers)) });
}
