import { decodeId } from '@framework/storefront-api/ids';
import { getReducedProductKey } from '@/commerce/products/queries/productCache';
import type { ListProduct } from '@/records/shop/CorlaProduct';
import { useCustomQuery } from '@/state/query/useCustomQuery';

/** What lists have told of a product, by its id or handle. Fetches nothing. */
export const useShopifyProductReducedQuery = ({ productId = '' }: { productId?: string }) =>
  useCustomQuery<ListProduct>(getReducedProductKey(decodeId(productId)), () => undefined, {
    allowUnauthenticated: true,
    enabled: false,
  });
