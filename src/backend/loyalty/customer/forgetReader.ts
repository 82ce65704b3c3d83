import { forgetAnswers } from '@framework/engagement/blocks/interactive/keptAnswers';
import { forgetContent } from '@framework/engagement/service/contentCache';
import { guestAttributes } from '@/reports/attributes/guestAttributes';
import { updateTarvikUserAttributes } from '@/reports/attributes/userAttributes';

/** The next shopper has answered nothing yet. */
async function clearAnswers(): Promise<void> {
  const answered = await forgetAnswers();
  updateTarvikUserAttributes(Object.fromEntries(answered.map((key) => [key, null])));
}

/** Nothing that the customer told, or that was chosen for them, is kept from here on, and feeds load anew. */
export const forgetReader = () =>
  Promise.all([forgetContent(), clearAnswers(), updateTarvikUserAttributes(guestAttributes)]);
