import { getNextCursor } from '@/backend/client/getNextCursor';
import { metaobjectsShopifyDataSourcePromise } from '@/commerce/storefront/freshDataSources';
import { ONE_HOUR_IN_MS } from '@/core/constants';
import { definePagedQuery } from '@/state/query/definePagedQuery';
import { useDefinedPages } from '@/state/query/useDefinedPages';

const giftBagProductsQuery = definePagedQuery((pageSize: number) => ({
  key: ['shopify-metaobjects', 'gift-bag-products'],
  fetch: async (cursor?: string) =>
    (await metaobjectsShopifyDataSourcePromise()).fetchMetaobjects(
      'gift_bag_product',
      pageSize,
      false,
      cursor,
    ),
  getNext: (last) => getNextCursor(last?.metaobjects),
  pageSize,
  access: 'everybody',
  retry: 2,
  staleTime: 6 * ONE_HOUR_IN_MS,
}));

/** The gift bags that the shop offers, as its editors list them. */
export const useShopifyGiftBagProductsQuery = ({
  enabled,
  pageSize = 10,
}: {
  enabled?: boolean;
  pageSize?: number;
} = {}) => useDefinedPages(giftBagProductsQuery(pageSize), { enabled });
