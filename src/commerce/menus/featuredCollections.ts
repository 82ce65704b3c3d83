import type { CollectionRecord } from '@/commerce/collections/CollectionRecord';
import { fetchCollections, getCollectionsKey } from '@/commerce/collections/collections';
import { collectionTitles, FEATURED_COLLECTION_TOKEN } from '@/commerce/collections/menuTitles';
import { retryOptions } from '@/commerce/products/queries/retryOptions';
import { createChangeDetector } from '@/core/changes/createChangeDetector';
import { g } from '@/core/guards/g';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { attempt } from '@/core/utilities/attempt';
import { defineQuery } from '@/state/query/defineQuery';
import { createMarketStorage } from './createMarketStorage';
import type { ShopMenuItem } from './ShopMenuItem';

const { carousel, grid } = collectionTitles;

/** Returns the ids of all collections that a menu shows with an image, on every level. */
const collectFeaturedCollectionIds = (items: readonly ShopMenuItem[], parentTitle?: string): string[] =>
  items.flatMap(({ items: children = [], resourceId, title }) => {
    const isFeatured =
      title.includes(FEATURED_COLLECTION_TOKEN) || parentTitle === carousel || parentTitle === grid;
    return [
      ...(isFeatured && resourceId ? [resourceId] : []),
      ...collectFeaturedCollectionIds(children, title),
    ];
  });

const isText = g.string();
const hasCollectionFields = g.object({
  handle: isText,
  id: isText,
  metafields: g.array(g.object({ key: isText }).nullable()),
  title: isText,
});
const isCollection = (value: unknown): value is CollectionRecord => hasCollectionFields(value);

const storedCollections = createMarketStorage(AsyncStorageKeys.ShopCollections, isCollection);

export const getFeaturedCollectionIds = (categories: readonly ShopMenuItem[] = []): string[] => [
  ...new Set(collectFeaturedCollectionIds(categories)),
];

async function fetchAndStoreCollections(ids: readonly string[]): Promise<CollectionRecord[]> {
  const collections = await fetchCollections(ids);
  attempt(() => storedCollections.save(collections));
  return collections;
}

/** The collections that the menus show by their images. One request loads those of all tabs. */
export const featuredCollectionsQuery = defineQuery((ids: readonly string[]) => ({
  key: getCollectionsKey(ids),
  fetch: () => fetchAndStoreCollections(ids),
  access: 'everybody',
  ...retryOptions,
}));

export async function prefetchFeaturedCollections(categories: readonly ShopMenuItem[]): Promise<void> {
  const hasChanged = createChangeDetector();
  const ids = getFeaturedCollectionIds(categories);
  featuredCollectionsQuery(ids).fill(await fetchAndStoreCollections(ids), hasChanged);
}

/** Shows the collections of the last visit until the shop has responded. */
export async function showStoredCollections(categories: readonly ShopMenuItem[]): Promise<void> {
  const hasChanged = createChangeDetector();
  const collections = await storedCollections.read();
  const { fill, read } = featuredCollectionsQuery(getFeaturedCollectionIds(categories));
  if (collections && !read()) fill(collections, hasChanged, { updatedAt: 0 });
}
