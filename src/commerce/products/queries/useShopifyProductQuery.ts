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
  /** Gives the last product until the next one is there. */
  keepsLast?: boolean;
};

/** The product of a page, by its id in either form or by its handle. */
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
  // Asked anew, it has none: why there is no product stays known until there is an answer.
  return extendState(query, { failureReason: failureReason ?? (isError ? lastReason : null) });
}
