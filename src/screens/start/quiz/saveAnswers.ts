import { fetchVoskCustomer } from '@/backend/loyalty/customer/customer';
import { updateVoskCustomerPreferences } from '@/backend/loyalty/customer/preferences';
import { voskCustomerToAttributes } from '@/backend/loyalty/customer/voskCustomerToAttributes';
import { customerTagsQuery } from '@/commerce/customer-account/fetchCustomerTags';
import { logError } from '@/core/logging/console';
import { duringSession } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { getStyleQuizAnswersFromVoskCustomer, quizAnswersToAttributes } from '@/reports/attributes/styleQuiz';
import { updateTarvikUserAttributes } from '@/reports/attributes/userAttributes';
import { type QuizChoices, toAnswers, toAnswersChange } from './answers';

/** The time until the feed's service has received the change from the back-end. */
const FEED_DELAY_MS = 4000;

/** Saves the quiz's answers in the back-end, and then updates the member's attributes in the feed's service. */
export async function saveAnswers(choices: QuizChoices, cached?: VoskCustomer | null): Promise<void> {
  const answers = toAnswers(choices);
  // The back-end may not have created the record yet when a new member opened the quiz.
  const membership = cached ?? (await fetchVoskCustomer({ refetch: 'always' }));
  if (!membership) throw new Error('The back-end has no record of the member.');
  const saved = await updateVoskCustomerPreferences(answers, toAnswersChange(choices));
  await duringSession(delay(FEED_DELAY_MS));
  // The customer's tags also contain the answers.
  void customerTagsQuery().invalidate();
  // The answers are already saved, so a failure to load the attributes must not keep the quiz open.
  const attributes = await duringSession(voskCustomerToAttributes(membership).catch(logError));
  // Answers that weren't edited here may have changed on another device.
  const storedAnswers = getStyleQuizAnswersFromVoskCustomer(saved) ?? answers;
  updateTarvikUserAttributes({ ...attributes, ...quizAnswersToAttributes(storedAnswers) });
}
