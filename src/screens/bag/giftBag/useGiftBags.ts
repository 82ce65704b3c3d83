import { transformMetaobjectsData } from '@/commerce/storefront/transformMetaobjectsData';
import { useShopifyGiftBagProductsQuery } from '@/screens/product/queries/giftBagProducts';
import { useShopifyProductsQuery } from '@/screens/product/queries/useShopifyProductsQuery';
import { getNodes, infiniteDataToData } from '@/state/query/infiniteDataToData';

/** The gift bags that the shop offers, whatever is in the bag already. */
export function useGiftBags() {
  const list = useShopifyGiftBagProductsQuery();
  const entries = infiniteDataToData(list.data, (page) => getNodes(page?.metaobjects)) ?? [];
  const productIds = transformMetaobjectsData<'product'>(entries).flatMap(({ product }) => product || []);
  const products = useShopifyProductsQuery({ productIds, enabled: productIds.length > 0 });
  return { giftBags: products.data ?? [], isLoading: list.isLoading || products.isLoading };
}
