import { regexSchemaPresets } from '@/components/forms/presets';
import { RELATIONSHIP_TYPE } from '@/core/enums/loyalty';
import type { Buddy } from '@/records/loyalty/records.generated';

/** The names of the two form fields for a place on the list of friends and family. */
type Slot = { email: `email${number}`; relationship: `relationshipType${number}` };
type Field = Slot[keyof Slot];

/** The fields of a form with as many places as the member may fill. People beyond them stay on the list. */
export function createBuddySlots(buddies: readonly Buddy[], maximum: number) {
  const { emailNotRequired } = regexSchemaPresets();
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
    schema: Object.fromEntries(slots.map(({ email }) => [email, emailNotRequired])),
    slots,
  };
}

/** The people in the form, in its order. Empty places are left out. */
export const readBuddies = (slots: readonly Slot[], values: Record<Field, string>) =>
  slots.flatMap((slot) => {
    const email = values[slot.email];
    const relationshipType = Object.values(RELATIONSHIP_TYPE).find(
      (type) => type === values[slot.relationship],
    );
    return email ? [{ email, relationshipType }] : [];
  });
