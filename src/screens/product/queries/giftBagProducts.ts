import { defineMetaobjectsQuery } from '@/commerce/storefront/defineMetaobjectsQuery';
import { ONE_HOUR_IN_MS } from '@/core/constants';
import { useDefinedPages } from '@/state/query/definePagedQuery';

const giftBagProductsQuery = defineMetaobjectsQuery({
  name: 'gift-bag-products',
  type: 'gift_bag_product',
  isOfBackend: false,
  access: 'everybody',
  retry: 2,
  staleTime: 6 * ONE_HOUR_IN_MS,
});

/** The gift bags that the shop offers, as its editors list them. */
export const useShopifyGiftBagProductsQuery = ({
  enabled,
  pageSize,
}: {
  enabled?: boolean;
  pageSize?: number;
} = {}) => useDefinedPages(giftBagProductsQuery(pageSize), { enabled });
