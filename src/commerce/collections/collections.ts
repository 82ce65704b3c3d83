import { menuShopifyDataSourcePromise } from '@/commerce/storefront/freshDataSources';
import { logError } from '@/core/logging/console';
import { defineQuery } from '@/state/query/defineQuery';
import { useDefinedQuery } from '@/state/query/useDefinedQuery';
import type { CollectionRecord } from './CollectionRecord';
import { IMAGE_SCALE_FACTOR, prefetchNavImages } from './navImages';

/** Collections asked for by name; those that the shop doesn't have are left out. */

const getKey = (names: readonly string[]) => ['shopify', 'collections', names];

const HANDLE_IMAGE_SCALE = 2;

/** Ids may name other things, too. */
const isCollection = (node: object): node is CollectionRecord => 'metafields' in node;

const collectionsQuery = defineQuery((ids: readonly string[], prefetchesImages: boolean) => ({
  key: getKey(ids),
  fetch: async (): Promise<CollectionRecord[]> => {
    const nodes: object[] = await (await menuShopifyDataSourcePromise()).fetchCollections(ids);
    const collections = nodes.filter(isCollection);
    if (prefetchesImages) prefetchNavImages(collections, IMAGE_SCALE_FACTOR).catch(logError);
    return collections;
  },
  access: 'everybody',
}));

const collectionsByHandleQuery = defineQuery((handles: readonly string[], prefetchesImages: boolean) => ({
  key: getKey(handles),
  fetch: async (): Promise<CollectionRecord[]> => {
    const source = await menuShopifyDataSourcePromise();
    const found = await Promise.all(handles.map((handle) => source.fetchCollectionByHandle(handle)));
    const collections = found.filter((collection) => collection !== undefined);
    if (prefetchesImages) prefetchNavImages(collections, HANDLE_IMAGE_SCALE).catch(logError);
    return collections;
  },
  access: 'everybody',
}));

type Options = {
  enabled?: boolean;
  /** Has the device fetch the pictures that a menu would show of them. */
  shouldPrefetchImages?: boolean;
};

export const useShopifyCollectionsQuery = ({
  collectionIds,
  enabled,
  shouldPrefetchImages = true,
}: Options & { collectionIds: readonly string[] }) =>
  useDefinedQuery(collectionsQuery(collectionIds, shouldPrefetchImages), { enabled });

export const useShopifyCollectionsByHandleQuery = ({
  collectionHandles,
  enabled,
  shouldPrefetchImages = true,
}: Options & { collectionHandles: readonly string[] }) =>
  useDefinedQuery(collectionsByHandleQuery(collectionHandles, shouldPrefetchImages), { enabled });
