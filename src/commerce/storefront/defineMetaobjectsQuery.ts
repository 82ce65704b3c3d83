import { definePagedQuery } from '@/state/query/definePagedQuery';
import { getNextCursor } from '@/state/query/getNextCursor';
import {
  metaobjectsShopifyDataSourcePromise,
  wwMetaobjectsShopifyDataSourcePromise,
} from './statelessDataSources';

type Definition = {
  /** The last part of the query's key. */
  name: string;
  type: string;
  pageSize?: number;
  /** Whether the type belongs to the loyalty back-end, and therefore has a prefix at the shop. True by default. */
  hasVoskPrefix?: boolean;
  /** Set for content that all regions share. */
  isFromWWShop?: boolean;
  access?: 'everybody';
  refetchOnMount?: boolean;
  retry?: number;
  staleTime?: number;
};

/** Defines a query for the shop's metaobjects of one type, page by page. Read its records with `readMetaobjects`. */
export const defineMetaobjectsQuery = ({
  hasVoskPrefix = true,
  isFromWWShop = false,
  name,
  pageSize: defaultPageSize = 10,
  type,
  ...options
}: Definition) =>
  definePagedQuery((pageSize: number = defaultPageSize) => ({
    key: ['shopify-metaobjects', name],
    async fetch(cursor?: string) {
      const getDataSource = isFromWWShop
        ? wwMetaobjectsShopifyDataSourcePromise
        : metaobjectsShopifyDataSourcePromise;
      return (await getDataSource()).fetchMetaobjects(type, pageSize, hasVoskPrefix, cursor);
    },
    getNext: (last) => getNextCursor(last?.metaobjects),
    pageSize,
    ...options,
  }));
