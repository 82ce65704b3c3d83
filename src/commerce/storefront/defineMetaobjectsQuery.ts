import { definePagedQuery } from '@/state/query/definePagedQuery';
import { getNextCursor } from '@/state/query/getNextCursor';
import {
  metaobjectsShopifyDataSourcePromise,
  wwMetaobjectsShopifyDataSourcePromise,
} from './freshDataSources';

type Definition = {
  /** The last part of the key. */
  name: string;
  type: string;
  pageSize?: number;
  /** The loyalty back-end keeps it at the shop, under a prefix of its own. */
  isOfBackend?: boolean;
  /** One list for all regions. */
  isWorldwide?: boolean;
  access?: 'everybody';
  refetchOnMount?: boolean;
  retry?: number;
  staleTime?: number;
};

/** Content that the shop keeps as entries of a type, page by page. Read its records with `readMetaobjects`. */
export const defineMetaobjectsQuery = ({
  isOfBackend = true,
  isWorldwide = false,
  name,
  pageSize: usualSize = 10,
  type,
  ...options
}: Definition) =>
  definePagedQuery((pageSize: number = usualSize) => ({
    key: ['shopify-metaobjects', name],
    async fetch(cursor?: string) {
      const open = isWorldwide ? wwMetaobjectsShopifyDataSourcePromise : metaobjectsShopifyDataSourcePromise;
      return (await open()).fetchMetaobjects(type, pageSize, isOfBackend, cursor);
    },
    getNext: (last) => getNextCursor(last?.metaobjects),
    pageSize,
    ...options,
  }));
