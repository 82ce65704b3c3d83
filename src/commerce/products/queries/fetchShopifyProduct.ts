import { decodeId } from '@framework/storefront-api/ids';
import { ProductMissingError } from '@/commerce/products/ProductMissingError';
import { watchChanges } from '@/core/changes/watchChanges';
import { during } from '@/core/session/session';
import { defineQuery, type RefetchMode } from '@/state/query/defineQuery';
import { cacheProduct, getProductKey } from './productCache';
import { readProduct } from './renamedProducts';
import { retryOptions } from './retryOptions';

/** One product with all details, by its id, encoded or not, or by its handle. */
export const productQuery = defineQuery((productId: string) => {
  const id = decodeId(productId);
  return {
    key: getProductKey(id),
    async fetch() {
      // `during` drops the answer if the customer has changed, since prices may differ.
      const hasChanged = watchChanges();
      const product = await during(readProduct(id));
      cacheProduct(product, hasChanged);
      return product;
    },
    access: 'everybody',
    ...retryOptions,
    retry: (failures, error) => failures < retryOptions.retry && !(error instanceof ProductMissingError),
  };
});

type Options = { productId: string; refetch?: RefetchMode };

export const fetchShopifyProduct = ({ productId, refetch }: Options) =>
  productQuery(productId).fetch({ refetch });
