import { retryOptions } from '@/commerce/products/queries/retryOptions';
import { menuShopifyDataSourcePromise } from '@/commerce/storefront/statelessDataSources';
import { defineQuery, useDefinedQuery } from '@/state/query/defineQuery';
import type { CollectionRecord } from './CollectionRecord';

export const getCollectionsKey = (idsOrHandles: readonly string[]) => [
  'shopify',
  'collections',
  idsOrHandles,
];

/** The ids may also belong to other records, whose nodes are empty. */
const isCollection = (node: object): node is CollectionRecord => 'metafields' in node;

/** Loads collections by id. Omits those that the shop doesn't have. */
export async function fetchCollections(ids: readonly string[]): Promise<CollectionRecord[]> {
  const nodes: object[] = await (await menuShopifyDataSourcePromise()).fetchCollections(ids);
  return nodes.filter(isCollection);
}

export const collectionsQuery = defineQuery((ids: readonly string[]) => ({
  key: getCollectionsKey(ids),
  fetch: () => fetchCollections(ids),
  access: 'everybody',
  ...retryOptions,
}));

const collectionsByHandleQuery = defineQuery((handles: readonly string[]) => ({
  key: getCollectionsKey(handles),
  fetch: async (): Promise<CollectionRecord[]> => {
    const source = await menuShopifyDataSourcePromise();
    const collections = await Promise.all(handles.map((handle) => source.fetchCollectionByHandle(handle)));
    return collections.filter((collection) => collection !== undefined);
  },
  access: 'everybody',
}));

type Options = { enabled?: boolean };

export const useShopifyCollectionsQuery = ({
  collectionIds,
  enabled,
}: Options & { collectionIds: readonly string[] }) =>
  useDefinedQuery(collectionsQuery(collectionIds), { enabled });

export const useShopifyCollectionsByHandleQuery = ({
  collectionHandles,
  enabled,
}: Options & { collectionHandles: readonly string[] }) =>
  useDefinedQuery(collectionsByHandleQuery(collectionHandles), { enabled });
