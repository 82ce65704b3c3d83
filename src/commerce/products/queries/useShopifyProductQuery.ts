import { decodeId } from '@framework/storefront-api/ids';
import { keepPreviousData } from '@tanstack/react-query';
import { useState } from 'react';
import { ProductMissingError } from '@/commerce/products/ProductMissingError';
import { shopifyDataSourcePromise } from '@/commerce/storefront/dataSources';
import { extendState } from '@/state/query/extendState';
import { useCustomQuery } from '@/state/query/useCustomQuery';
import { getProductKey } from './productCache';
import { retryOptions } from './retryOptions';

type Options = {
  enabled?: boolean;
  productId: string | undefined;
  /** Keeps the last product visible until the next one is there. */
  keepsLast?: boolean;
};

/** Reads the product for its page, by id, encoded or not, or by handle. */
export function useShopifyProductQuery({ enabled = true, keepsLast, productId }: Options) {
  const id = decodeId(productId ?? '');
  const query = useCustomQuery(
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
  const { failureReason, isError } = query;
  const [lastReason, setLastReason] = useState(failureReason);
  if (failureReason && failureReason !== lastReason) setLastReason(failureReason);
  // A query that is fetched again forgets its last failure, so the reason is kept until there is an answer.
  return extendState(query, { failureReason: failureReason ?? (isError ? lastReason : null) });
}
