import { readMetaobjects } from '@/commerce/storefront/readMetaobjects';
import { useShopifyGiftBagProductsQuery } from '@/screens/product/queries/giftBagProducts';
import { useShopifyProductsQuery } from '@/screens/product/queries/useShopifyProductsQuery';

/** Returns the gift bags that the shop offers, regardless of what is in the bag. */
export function useGiftBags() {
  const list = useShopifyGiftBagProductsQuery();
  const productIds = readMetaobjects<'product'>(list.data).flatMap(({ product }) => product || []);
  const products = useShopifyProductsQuery({ productIds, enabled: productIds.length > 0 });
  return { giftBags: products.data ?? [], isLoading: list.isLoading || products.isLoading };
}
