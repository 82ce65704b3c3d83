import { emailChecks } from '@/components/forms/presets';
import { RELATIONSHIP_TYPE } from '@/core/enums/loyalty';
import type { Buddy } from '@/records/loyalty/records.generated';

/** The names of the two form fields of a slot. */
type Slot = { email: `email${number}`; relationship: `relationshipType${number}` };
type Field = Slot[keyof Slot];

/** Creates the form fields for up to `maximum` people. People beyond that aren't in the form, and stay on the list. */
export function createBuddySlots(buddies: readonly Buddy[], maximum: number) {
  const slots = Array.from(
    { length: maximum },
    (_, index): Slot => ({ email: `email${index + 1}`, relationship: `relationshipType${index + 1}` }),
  );
  const initialValues: Record<Field, string> = {};
  for (const [index, { email, relationship }] of slots.entries()) {
    initialValues[email] = buddies[index]?.email ?? '';
    initialValues[relationship] = buddies[index]?.relationshipType ?? RELATIONSHIP_TYPE.Friend;
  }
  return {
    initialValues,
    schema: Object.fromEntries(slots.map(({ email }) => [email, emailChecks()])),
    slots,
  };
}

/** Returns the people entered in the form, in order, without empty slots. */
export const getEnteredBuddies = (slots: readonly Slot[], values: Record<Field, string>) =>
  slots.flatMap((slot) => {
    const email = values[slot.email];
    const relationshipType = Object.values(RELATIONSHIP_TYPE).find(
      (type) => type === values[slot.relationship],
    );
    return email ? [{ email, relationshipType }] : [];
  });
