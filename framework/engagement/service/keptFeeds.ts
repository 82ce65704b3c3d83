import type { FeedPost } from '../records';
import { readStored, type startKeeping } from './contentCache';
import { listRecords } from './listRecords';

/** What feeds last showed, so that it is there at once the next time, and without a connection. */

type Feed = { messageTypeId: number; tags?: string | readonly string[] };

const toKey = ({ messageTypeId, tags = [] }: Feed): string =>
  `/feeds/${messageTypeId}/${[tags].flat().join('-')}`;

export const keepFeed = (
  keep: ReturnType<typeof startKeeping>,
  feed: Feed,
  posts: readonly FeedPost[],
): void => keep([[toKey(feed), JSON.stringify(posts)]]);

export async function readKeptFeed(feed: Feed): Promise<readonly FeedPost[]> {
  const posts = await readStored(toKey(feed));
  return listRecords(Array.isArray(posts) ? posts : []);
}
