import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { fetchCart } from '@/customer/cart/cart';
import { getCartError, getData } from '@/state/selectors/cart';
import type { RootState } from '@/state/store';

/** Reads the bag again after a failure, also by itself when the shopper comes back to the screen. */
export function useCartRecovery(): { hasFailed: boolean; recover: () => Promise<unknown> } {
  const { dispatch, getState } = useStore<RootState>();
  const error = useSelector(getCartError);
  const hasBag = useSelector(getData) !== undefined;
  /** A failure from before the screen opened is not told. A new one is told while further attempts go on. */
  const [earlier] = useState(error);
  const [hasFailed, setHasFailed] = useState(false);
  if (hasBag && hasFailed) setHasFailed(false);
  if (!hasBag && !hasFailed && error !== undefined && error !== earlier) setHasFailed(true);
  const recover = useCallback(() => fetchCart(dispatch), [dispatch]);
  useFocusEffect(
    useCallback(() => {
      if (getCartError(getState()) !== undefined) void recover();
    }, [getState, recover]),
  );
  return { hasFailed, recover };
}
