import { forgetAnswers } from '@framework/engagement/blocks/interactive/keptAnswers';
import { forgetContent } from '@framework/engagement/service/contentCache';
import { guestAttributes } from '@/reports/attributes/guestAttributes';
import { updateTarvikUserAttributes } from '@/reports/attributes/userAttributes';

/** Removes the style quiz's answers, since the next shopper has not taken the quiz. */
async function clearAnswers(): Promise<void> {
  const answered = await forgetAnswers();
  updateTarvikUserAttributes(Object.fromEntries(answered.map((key) => [key, null])));
}

/** Makes the feed forget the customer: their answers, their attributes, and the content that was chosen for them. */
export const forgetReader = () =>
  Promise.all([forgetContent(), clearAnswers(), updateTarvikUserAttributes(guestAttributes)]);
