import { decodeId } from '@framework/storefront-api/ids';
import { getReducedProductKey } from '@/commerce/products/queries/productCache';
import type { ListProduct } from '@/records/shop/CorlaProduct';
import { useCustomQuery } from '@/state/query/defineQuery';

/** The facts of a product that are known from lists, by its id or handle. Fetches nothing. */
export const useShopifyProductReducedQuery = ({ productId = '' }: { productId?: string }) =>
  useCustomQuery<ListProduct>(getReducedProductKey(decodeId(productId)), () => undefined, {
    allowUnauthenticated: true,
    enabled: false,
  });
