import type { FeedPost } from '../records';
import { readStored, type startKeeping } from './contentCache';
import { listRecords } from './listRecords';
import type { Attributes } from './TarvikService';

/** What feeds last showed, so that it is there at once the next time, and without a connection. */

type Feed = { messageTypeId: number; tags?: string | readonly string[]; attributes: Attributes };

/** Where the shopper is decides on prices, and on the language. */
const PLACE = ['customerRegion', 'Country', 'language'] as const;

const toKey = ({ attributes, messageTypeId, tags = [] }: Feed): string => {
  const place = PLACE.map((name) => attributes[name] ?? '').join('-');
  return `/feeds/${messageTypeId}/${[tags].flat().join('-')}/${place}`;
};

export const keepFeed = (
  keep: ReturnType<typeof startKeeping>,
  feed: Feed,
  posts: readonly FeedPost[],
): void => keep([[toKey(feed), JSON.stringify(posts)]]);

export async function readKeptFeed(feed: Feed): Promise<readonly FeedPost[]> {
  const posts = await readStored(toKey(feed));
  return listRecords(Array.isArray(posts) ? posts : []);
}
