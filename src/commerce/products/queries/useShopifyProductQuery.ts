import { keepPreviousData } from '@tanstack/react-query';
import { useState } from 'react';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { extendState } from '@/state/query/screenQuery';
import { productQuery } from './fetchShopifyProduct';

type Options = {
  enabled?: boolean;
  productId: string | undefined;
  /** Keeps the last product visible until the next one is there. */
  keepsLast?: boolean;
};

/** Reads the product for its page. */
export function useShopifyProductQuery({ enabled = true, keepsLast, productId = '' }: Options) {
  const query = useDefinedQuery(productQuery(productId), {
    enabled: enabled && productId !== '',
    ...(keepsLast && { placeholderData: keepPreviousData }),
  });
  const { failureReason, isError } = query;
  const [lastReason, setLastReason] = useState(failureReason);
  if (failureReason && failureReason !== lastReason) setLastReason(failureReason);
  // A query that is refetched forgets its last failure, so the reason is kept until there is a response.
  return extendState(query, { failureReason: failureReason ?? (isError ? lastReason : null) });
}
