import { makeChange } from '@/backend/makeChange';
import type { RELATIONSHIP_TYPE } from '@/core/enums/loyalty';
import type { Buddy, BuddyConnection } from '@/records/loyalty/records.generated';
import { defineQuery } from '@/state/query/defineQuery';
import { useCustomMutation } from '@/state/query/useCustomMutation';
import { loyaltyDataSourcePromise } from '../loyaltyDataSource';

/** The friends and family who share the member's benefits. */

async function readBuddies(): Promise<readonly Buddy[]> {
  const { data } = await (await loyaltyDataSourcePromise).getBuddies();
  const buddies = data.customerBuddies?.buddies?.nodes;
  if (!buddies) throw new Error('The answer lacks the friends and family.');
  return buddies;
}

export const buddiesQuery = defineQuery(() => ({ key: ['vosk', 'buddies'], fetch: readBuddies }));

export type WantedBuddy = { email: string; relationshipType: RELATIONSHIP_TYPE };

type Answer = { customer: { buddies: BuddyConnection | null } | null } | null | undefined;

const find = <T extends Buddy>(buddies: readonly T[], email: string) =>
  buddies.find((buddy) => buddy.email === email);

/** Gives the whole list after the change. */
const change = (
  email: string,
  isWanted: boolean,
  send: (source: Awaited<typeof loyaltyDataSourcePromise>) => Promise<Answer>,
): Promise<readonly Buddy[]> =>
  makeChange({
    thing: `buddy ${email}`,
    send: async () => (await send(await loyaltyDataSourcePromise))?.customer?.buddies?.nodes ?? undefined,
    async read() {
      const list = await readBuddies();
      return Boolean(find(list, email)) === isWanted ? list : undefined;
    },
  });

const remove = (email: string) =>
  change(email, false, async (source) => (await source.buddyDestroy(email))?.buddyDestroy);

const add = ({ email, relationshipType }: WantedBuddy) =>
  change(email, true, async (source) => (await source.buddyCreate(email, relationshipType))?.buddyCreate);

type Edit = { before: readonly WantedBuddy[]; after: readonly WantedBuddy[] };

/** The changes that a member's edit asks for, as the list is by now: who came or went elsewhere meanwhile stays so. */
function getSteps({ after, before }: Edit, now: readonly Buddy[]) {
  const removals: (() => Promise<readonly Buddy[]>)[] = [];
  const additions: typeof removals = [];
  for (const email of new Set([...before, ...after].map((buddy) => buddy.email))) {
    const was = find(before, email)?.relationshipType;
    const relationshipType = find(after, email)?.relationshipType;
    const buddy = find(now, email);
    if (relationshipType === was || relationshipType === buddy?.relationshipType) continue;
    // Whoever is related in another way now goes, and comes back.
    if (buddy) removals.push(() => remove(email));
    if (relationshipType && (buddy || !was)) additions.push(() => add({ email, relationshipType }));
  }
  // There may be no place for somebody new before.
  return [...removals, ...additions];
}

async function editBuddies(edit: Edit): Promise<void> {
  const query = buddiesQuery();
  const now = (await query.fetch({ refetch: 'always' })) ?? [];
  // What has been done stays done, also when a later step fails.
  for (const step of getSteps(edit, now)) query.write(await step());
}

/** Takes the list before and after the member's edit. */
export const useBuddiesSetMutation = () =>
  useCustomMutation<void, Edit>(['vosk', 'buddies-set'], editBuddies, {
    // Nobody may know what became of the last step.
    onError: () => void buddiesQuery().invalidate(),
  });
