import { requestVosk } from '@/backend/client/requestVosk';
import { sendVoskMutation } from '@/backend/sendVoskMutation';
import { RELATIONSHIP_TYPE } from '@/core/enums/loyalty';
import type { Buddy } from '@/records/loyalty/records.generated';
import { defineQuery } from '@/state/query/defineQuery';
import { useCustomMutation } from '@/state/query/useCustomMutation';
import * as documents from './buddies.documents';

/* The friends and family who share the member's benefits. */

async function fetchBuddies(): Promise<readonly Buddy[]> {
  const { customerBuddies } = await requestVosk(documents.buddiesQuery);
  const buddies = customerBuddies?.buddies?.nodes;
  if (!buddies) throw new Error('The response lacks the friends and family.');
  return buddies;
}

export const buddiesQuery = defineQuery(() => ({ key: ['vosk', 'buddies'], fetch: fetchBuddies }));

/** The type is undefined for a relationship that this version of the app doesn't know. */
export type EditedBuddy = { email: string; relationshipType?: RELATIONSHIP_TYPE };

const findByEmail = <T extends { email: string | null }>(buddies: readonly T[], email: string) =>
  buddies.find((buddy) => buddy.email === email);

/** Adds a person, or removes them without a `relationshipType`. Returns the whole list after that. */
const change = (email: string, relationshipType?: RELATIONSHIP_TYPE) =>
  sendVoskMutation<readonly Buddy[]>({
    changeKey: `buddy ${email}`,
    values: { relationshipType },
    async send() {
      const response = relationshipType
        ? (await requestVosk(documents.buddyCreateMutation, { input: { email, relationshipType } }))
            ?.buddyCreate
        : (await requestVosk(documents.buddyDestroyMutation, { email }))?.buddyDestroy;
      return response?.customer?.buddies?.nodes ?? undefined;
    },
    async readOutcome() {
      const list = await fetchBuddies();
      return Boolean(findByEmail(list, email)) === Boolean(relationshipType) ? list : undefined;
    },
  });

/** Returns undefined for a person who isn't on the list. */
const getRelationship = (buddy?: EditedBuddy | Buddy): string | undefined =>
  buddy && (buddy.relationshipType ?? 'unknown');

type Edit = { before: readonly EditedBuddy[]; after: readonly EditedBuddy[] };

/**
 * Returns the mutations that turn the current list into the edited one. Doesn't affect people who were added or removed
 * on another device.
 */
function getMutations({ after, before }: Edit, current: readonly Buddy[]) {
  const removals: (() => Promise<readonly Buddy[]>)[] = [];
  const additions: typeof removals = [];
  for (const email of new Set([...before, ...after].map((buddy) => buddy.email))) {
    const newBuddy = findByEmail(after, email);
    const buddy = findByEmail(current, email);
    const relationship = getRelationship(newBuddy);
    const previous = getRelationship(findByEmail(before, email));
    if (relationship === previous || relationship === getRelationship(buddy)) continue;
    // A changed relationship requires a removal and an addition.
    if (buddy) removals.push(() => change(email));
    if (newBuddy && (buddy || !previous))
      additions.push(() => change(email, newBuddy.relationshipType ?? RELATIONSHIP_TYPE.Friend));
  }
  // Removals come first, since the list may be full.
  return [...removals, ...additions];
}

async function editBuddies(edit: Edit): Promise<void> {
  const query = buddiesQuery();
  const current = (await query.fetch({ refetch: 'force' })) ?? [];
  // Each result is written to the cache, even if a later one fails.
  for (const mutation of getMutations(edit, current)) query.write(await mutation());
}

/** Saves an edit of the list, given as the list before and after it. */
export const useBuddiesSetMutation = () =>
  useCustomMutation<void, Edit>(['vosk', 'buddies-set'], editBuddies, {
    // The outcome of the last mutation may be unknown.
    onError: () => void buddiesQuery().invalidate(),
  });
