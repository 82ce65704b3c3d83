import { deleteOldAnswers, readAnswers } from '@framework/engagement/blocks/interactive/storedAnswers';
import type { Feed, FeedPost } from '../records';
import { serializeAttributesForFeeds } from '../service/feedAttributes';
import { type ListedPost, toFeedPost } from '../service/posts';
import { TarvikService } from '../service/TarvikService';
import { engagementService } from '../services';

let restoredAnswers: Promise<void> | undefined;

/**
 * Adds the answers stored on the device to the shopper's attributes, once, and deletes those of previous shoppers from
 * the service.
 */
async function syncAnswers(): Promise<void> {
  restoredAnswers ??= readAnswers().then((answers) => TarvikService.restoreAttributes(answers), console.warn);
  await restoredAnswers;
  await deleteOldAnswers(engagementService);
}

/** Removes posts that the service lists twice. Duplicate keys confuse the list, which then renders blank. */
function removeDuplicates(posts: readonly FeedPost[]): readonly FeedPost[] {
  const listed = new Set<string>();
  return posts.filter(({ id }) => {
    if (!id) return true;
    const isNew = !listed.has(id);
    listed.add(id);
    return isNew;
  });
}

/** Loaded posts whose sort order failed to load, by request. The next load fetches only the order. */
const unsortedPosts = new Map<string, Promise<ListedPost[]>>();

/** Fetches a feed's posts, selected for this shopper and in the editors' order. Throws if the service fails. */
export async function fetchFeed(
  { messageTypeId, tags }: Feed,
  isForced: boolean,
): Promise<readonly FeedPost[]> {
  await engagementService.getProfile();
  await syncAnswers().catch(console.warn);
  const attributes = JSON.stringify(serializeAttributesForFeeds(TarvikService.userAttributes));
  const request = { attributes, ...(tags && { tags }) };
  const key = JSON.stringify([messageTypeId, request]);
  const unsorted = isForced ? undefined : unsortedPosts.get(key);
  unsortedPosts.delete(key);
  const listed = unsorted ?? engagementService.fetchPosts(request, messageTypeId);
  const sorted = await engagementService.sortInbox(listed, messageTypeId).catch((failure) => {
    listed.then(() => unsortedPosts.set(key, listed)).catch(() => undefined);
    throw failure;
  });
  const posts = removeDuplicates(sorted.map(({ message }) => toFeedPost(message)));
  TarvikService.setKeyedStories(posts);
  return posts;
}
