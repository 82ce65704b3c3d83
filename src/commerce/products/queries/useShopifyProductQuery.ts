import { keepPreviousData } from '@tanstack/react-query';
import { useState } from 'react';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { extendState } from '@/state/query/screenQuery';
import { productQuery } from './fetchShopifyProduct';

type Options = {
  enabled?: boolean;
  productId: string | undefined;
  /** Shows the previous product until the next one is loaded. */
  keepPrevious?: boolean;
};

export function useShopifyProductQuery({ enabled = true, keepPrevious, productId = '' }: Options) {
  const query = useDefinedQuery(productQuery(productId), {
    enabled: enabled && productId !== '',
    ...(keepPrevious && { placeholderData: keepPreviousData }),
  });
  const { failureReason, isError } = query;
  const [lastReason, setLastReason] = useState(failureReason);
  if (failureReason && failureReason !== lastReason) setLastReason(failureReason);
  // A refetch clears the query's last failure, so the reason is stored until there is a response.
  return extendState(query, { failureReason: failureReason ?? (isError ? lastReason : null) });
}
