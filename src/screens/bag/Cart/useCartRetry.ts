import { RESPONSE_TIMEOUT_MS } from '@platform/network/responseTimeout';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useIsTrueFor } from '@/core/utilities/useIsTrueFor';
import { fetchCart } from '@/customer/cart/cart';
import { getCartError, getData } from '@/state/selectors/cart';

/** Loads the bag again after a failure, also automatically when the shopper first opens the screen. */
export function useCartRetry(hasBeenSeen: boolean): {
  hasFailed: boolean;
  recover: () => Promise<unknown>;
} {
  const dispatch = useDispatch();
  const error = useSelector(getCartError);
  const hasBag = useSelector(getData) !== undefined;
  /** Set after the first failure, while retries continue. */
  const [hasFailed, setHasFailed] = useState(false);
  if (hasBag && hasFailed) setHasFailed(false);
  if (!hasBag && !hasFailed && error !== undefined) setHasFailed(true);
  // The first attempt may have failed before the screen was opened, while the second one hangs.
  const isOverdue = useIsTrueFor(!hasBag, RESPONSE_TIMEOUT_MS);
  const recover = useCallback(() => fetchCart(dispatch), [dispatch]);
  // Opening the bag requests it even if the shop's "Retry-After" has not passed.
  const retryOnOpen = useEffectEvent(() => {
    if (error !== undefined) void recover();
  });
  useEffect(() => {
    if (hasBeenSeen) retryOnOpen();
  }, [hasBeenSeen]);
  return { hasFailed: hasFailed || isOverdue, recover };
}
