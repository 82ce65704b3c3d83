import { multiSet } from '@platform/storage';
import type { FeedPost } from '../records';
import { readStored } from './contentCache';
import { listRecords } from './listRecords';

/** What feeds last showed, so that it is there at once the next time, and without a connection. */

type Feed = { messageTypeId: number; tags?: string | readonly string[] };

const toKey = ({ messageTypeId, tags = [] }: Feed): string =>
  `/feeds/${messageTypeId}/${[tags].flat().join('-')}`;

export const keepFeed = (feed: Feed, posts: readonly FeedPost[]): void =>
  // A full device must not cost the feed that has just come.
  void multiSet([[toKey(feed), JSON.stringify(posts)]]).catch(() => undefined);

export async function readKeptFeed(feed: Feed): Promise<readonly FeedPost[]> {
  const posts = await readStored(toKey(feed));
  return listRecords(Array.isArray(posts) ? posts : []);
}
