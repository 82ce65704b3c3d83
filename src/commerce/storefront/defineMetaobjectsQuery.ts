import { decodeId } from '@framework/storefront-api/ids';
import { definePagedQuery } from '@/state/query/definePagedQuery';
import { defineQuery } from '@/state/query/defineQuery';
import { getNextCursor } from '@/state/query/getNextCursor';
import { getShopifyAPIConfig } from './config';
import * as documents from './metaobjects.documents';
import { getRequestContext } from './requestContext';
import { createStoreClient, requestShop } from './storeClients';

type Selection = {
  type: string;
  first: number;
  after?: string;
  /** Whether the type belongs to the loyalty back-end. Its prefix differs between shops. */
  hasVoskPrefix?: boolean;
  /** Set for content that all regions share. It is in the shop of the United States. */
  isFromWWShop?: boolean;
};

/** Loads a page of the shop's metaobjects. */
export async function fetchMetaobjects({ after, first, hasVoskPrefix, isFromWWShop, type }: Selection) {
  const store = await getShopifyAPIConfig(undefined, isFromWWShop ? 'US' : undefined);
  const { language } = await getRequestContext();
  return createStoreClient(store).request(documents.metaobjectsQuery, {
    type: (hasVoskPrefix ? (store.metaobjectsVoskKey ?? '') : '') + type,
    first,
    ...(after && { after }),
    language,
  });
}

type Definition = Pick<Selection, 'hasVoskPrefix' | 'isFromWWShop' | 'type'> & {
  /** The last part of the query's key. */
  name: string;
  pageSize?: number;
  access?: 'everybody';
  refetchOnMount?: boolean;
  retry?: number;
  staleTime?: number;
};

/**
 * Defines a query for the shop's metaobjects of one type, page by page. By default, they belong to the loyalty
 * back-end. Read the records with `readMetaobjects`.
 */
export const defineMetaobjectsQuery = ({
  hasVoskPrefix = true,
  isFromWWShop,
  name,
  pageSize: defaultPageSize = 10,
  type,
  ...options
}: Definition) =>
  definePagedQuery((pageSize: number = defaultPageSize) => ({
    key: ['shopify-metaobjects', name],
    fetch: (after?: string) =>
      fetchMetaobjects({ after, first: pageSize, hasVoskPrefix, isFromWWShop, type }),
    getNext: (last) => getNextCursor(last?.metaobjects),
    pageSize,
    ...options,
  }));

export const metaobjectQuery = defineQuery((id: string) => ({
  key: ['shopify', 'metaobject', id],
  async fetch() {
    const { language } = await getRequestContext();
    return requestShop(documents.metaobjectQuery, { id: decodeId(id), language });
  },
  access: 'everybody',
}));
