import { decodeId } from '@framework/storefront-api/ids';
import { keepPreviousData } from '@tanstack/react-query';
import { ProductMissingError } from '@/commerce/products/ProductMissingError';
import { shopifyDataSourcePromise } from '@/commerce/storefront/dataSources';
import { useCustomQuery } from '@/state/query/useCustomQuery';
import { getProductKey } from './productCache';
import { retryOptions } from './retryOptions';

type Options = {
  enabled?: boolean;
  productId: string | undefined;
  /** Gives the last product until the next one is there. */
  keepsLast?: boolean;
};

/** The product of a page, by its id in either form or by its handle. */
export function useShopifyProductQuery({ enabled = true, keepsLast, productId }: Options) {
  const id = decodeId(productId ?? '');
  return useCustomQuery(
    getProductKey(id),
    async () => (await shopifyDataSourcePromise).fetchProduct({ id }),
    {
      allowUnauthenticated: true,
      enabled: enabled && Boolean(id),
      ...retryOptions,
      ...(keepsLast && { placeholderData: keepPreviousData }),
      retry: (failures, error) => failures < retryOptions.retry && !(error instanceof ProductMissingError),
    },
  );
}
