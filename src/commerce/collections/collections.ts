import { fetchNodes } from '@framework/storefront-api/fetchNodes';
import { decodeId } from '@framework/storefront-api/ids';
import { retryOptions } from '@/commerce/products/queries/retryOptions';
import * as documents from '@/commerce/storefront/menus.documents';
import { metafieldsIdentifiers } from '@/commerce/storefront/metafields';
import { getRequestContext } from '@/commerce/storefront/requestContext';
import { requestShop } from '@/commerce/storefront/storeClients';
import { defineQuery } from '@/state/query/defineQuery';
import type { CollectionRecord } from './CollectionRecord';

export const getCollectionsKey = (idsOrHandles: readonly string[]) => [
  'shopify',
  'collections',
  idsOrHandles,
];

/** The ids may also belong to other records, whose nodes are empty. */
const isCollection = (node: object | null): node is CollectionRecord => node !== null && 'metafields' in node;

/** Loads collections by id. Omits those that the shop doesn't have. */
export async function fetchCollections(ids: readonly string[]): Promise<CollectionRecord[]> {
  const variables = { metafieldsIdentifiers, ...(await getRequestContext()) };
  const nodes = await fetchNodes<object | null>(ids.map(decodeId), (batch) =>
    requestShop(documents.collectionsQuery, { collectionIds: batch, ...variables }),
  );
  return nodes.filter(isCollection);
}

export const collectionsQuery = defineQuery((ids: readonly string[]) => ({
  key: getCollectionsKey(ids),
  fetch: () => fetchCollections(ids),
  access: 'everybody',
  ...retryOptions,
}));

export const collectionsByHandleQuery = defineQuery((handles: readonly string[]) => ({
  key: getCollectionsKey(handles),
  fetch: async (): Promise<CollectionRecord[]> => {
    const variables = { metafieldsIdentifiers, ...(await getRequestContext()) };
    const responses = await Promise.all(
      handles.map((handle) => requestShop(documents.collectionByHandleQuery, { handle, ...variables })),
    );
    return responses.flatMap(({ collectionByHandle }) => collectionByHandle ?? []);
  },
  access: 'everybody',
}));
