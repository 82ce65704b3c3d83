import { defineMetaobjectsQuery } from '@/commerce/storefront/defineMetaobjectsQuery';
import { ONE_HOUR_IN_MS } from '@/core/constants';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';

const giftBagProductsQuery = defineMetaobjectsQuery({
  name: 'gift-bag-products',
  type: 'gift_bag_product',
  hasVoskPrefix: false,
  access: 'everybody',
  retry: 2,
  staleTime: 6 * ONE_HOUR_IN_MS,
});

/** Loads the gift bags that the shop offers, as listed by its editors. */
export const useShopifyGiftBagProductsQuery = ({
  enabled,
  pageSize,
}: {
  enabled?: boolean;
  pageSize?: number;
} = {}) => useDefinedPagedQuery(giftBagProductsQuery(pageSize), { enabled });
