import { makeChange } from '@/backend/makeChange';
import type { RELATIONSHIP_TYPE } from '@/core/enums/loyalty';
import type { Buddy, BuddyConnection } from '@/records/loyalty/records.generated';
import { useCustomMutation } from '@/state/query';
import { defineQuery } from '@/state/query/defineQuery';
import { loyaltyDataSourcePromise } from '../loyaltyDataSource';

/** The friends and family who share the member's benefits. */

export const buddiesQuery = defineQuery(() => ({
  key: ['vosk', 'buddies'],
  fetch: async () => (await loyaltyDataSourcePromise).getBuddies(),
}));

type WantedBuddy = { email: string; relationshipType: RELATIONSHIP_TYPE };

type Answer = { customer: { buddies: BuddyConnection | null } | null } | null | undefined;

/** Gives the whole list after the change. */
async function change(
  email: string,
  isWanted: boolean,
  send: (source: Awaited<typeof loyaltyDataSourcePromise>) => Promise<Answer>,
): Promise<BuddyConnection> {
  const buddies = await makeChange({
    thing: `buddy ${email}`,
    send: async () => (await send(await loyaltyDataSourcePromise))?.customer?.buddies ?? undefined,
    async read() {
      const { data } = await (await loyaltyDataSourcePromise).getBuddies();
      const list = data.customerBuddies?.buddies;
      const isThere = list?.nodes?.some((buddy) => buddy.email === email);
      return list && isThere === isWanted ? list : undefined;
    },
  });
  if (!buddies) throw new Error('The back-end has not changed the friends and family.');
  return buddies;
}

const remove = (email: string) =>
  change(email, false, async (source) => (await source.buddyDestroy(email))?.buddyDestroy);

const add = ({ email, relationshipType }: WantedBuddy) =>
  change(email, true, async (source) => (await source.buddyCreate(email, relationshipType))?.buddyCreate);

const isSameAs = (buddy: Buddy) => (other: Buddy) =>
  other.email === buddy.email && other.relationshipType === buddy.relationshipType;

async function setBuddies(wanted: readonly WantedBuddy[]): Promise<void> {
  const query = buddiesQuery();
  const known = (await query.fetch({ refetch: 'always' }))?.customerBuddies?.buddies?.nodes ?? [];
  const unwanted = known.filter((buddy) => !wanted.some(isSameAs(buddy)));
  const missing = wanted.filter((buddy) => !known.some(isSameAs(buddy)));
  // Whoever is related in another way now goes, and comes back.
  const steps = [
    ...unwanted.flatMap(({ email }) => (email ? () => remove(email) : [])),
    ...missing.map((buddy) => () => add(buddy)),
  ];
  let buddies: BuddyConnection | undefined;
  try {
    for (const step of steps) buddies = await step();
  } catch (error) {
    // The next try starts from what has been done by now.
    if (buddies) await query.invalidate();
    throw error;
  }
  if (buddies) query.write({ customerBuddies: { buddies } });
}

/** Makes the list what it is given. */
export const useBuddiesSetMutation = () =>
  useCustomMutation<void, readonly WantedBuddy[]>(['vosk', 'buddies-set'], setBuddies);
