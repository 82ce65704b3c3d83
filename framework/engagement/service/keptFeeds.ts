import { getAllKeys } from '@platform/storage/storage';
import type { FeedPost } from '../records';
import { readStored, type startKeeping } from './contentCache';
import { listRecords } from './listRecords';
import type { Attributes } from './TarvikService';

/** Keeps the posts that feeds showed last, so that they are there at once the next time, and without a connection. */

type Feed = { messageTypeId: number; tags?: string | readonly string[]; attributes: Attributes };

/** The attributes that decide on prices and language. Posts are kept apart by them. */
const PLACE = ['customerRegion', 'Country', 'language'] as const;

const toPlace = (attributes: Attributes): string => PLACE.map((name) => attributes[name] ?? '').join('-');

const FEEDS = '/feeds/';

const toKey = ({ attributes, messageTypeId, tags = [] }: Feed): string =>
  `${FEEDS}${messageTypeId}/${[tags].flat().join('-')}/${toPlace(attributes)}`;

export const keepFeed = (
  keep: ReturnType<typeof startKeeping>,
  feed: Feed,
  posts: readonly FeedPost[],
): void => keep([[toKey(feed), JSON.stringify(posts)]]);

async function readPosts(key: string): Promise<readonly FeedPost[]> {
  const posts = await readStored(key);
  return listRecords(Array.isArray(posts) ? posts : []);
}

export const readKeptFeed = (feed: Feed): Promise<readonly FeedPost[]> => readPosts(toKey(feed));

/** The kept posts of all feeds for the same region, country and language. */
export async function readKeptPosts(attributes: Attributes): Promise<readonly FeedPost[]> {
  const place = `/${toPlace(attributes)}`;
  const keys = (await getAllKeys()).filter((key) => key.startsWith(FEEDS) && key.endsWith(place));
  return (await Promise.all(keys.map(readPosts))).flat();
}
