import { RESPONSE_TIMEOUT_MS } from '@platform/network/responseTimeout';
import { useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';
import { useIsTrueFor } from '@/core/utilities/useIsTrueFor';
import { fetchCart } from '@/customer/cart/cart';
import { getCart, getCartError } from '@/state/selectors/cart';

/** Returns whether the bag can't be loaded. Loads it again when the shopper first opens the screen after a failure. */
export function useCartRetry(hasBeenSeen: boolean): boolean {
  const error = useSelector(getCartError);
  const hasBag = useSelector(getCart) !== undefined;
  /** Set after the first failure, while retries continue. */
  const [hasFailed, setHasFailed] = useState(false);
  if (hasBag && hasFailed) setHasFailed(false);
  if (!hasBag && !hasFailed && error !== undefined) setHasFailed(true);
  // The first attempt may have failed before the screen was opened, while the second one hangs.
  const isOverdue = useIsTrueFor(!hasBag, RESPONSE_TIMEOUT_MS);
  // Opening the bag requests it even if the shop's "Retry-After" has not passed.
  const retryOnOpen = useEffectEvent(() => {
    if (error !== undefined) void fetchCart();
  });
  useEffect(() => {
    if (hasBeenSeen) retryOnOpen();
  }, [hasBeenSeen]);
  return hasFailed || isOverdue;
}
