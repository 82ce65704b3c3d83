import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { fetchCart } from '@/customer/cart/cart';
import { getCartError } from '@/state/selectors/cart';
import type { RootState } from '@/state/store';

/** Reads the bag anew. When the shopper comes back to a bag that may be wrong, that happens by itself. */
export function useCartRecovery(): () => Promise<unknown> {
  const { dispatch, getState } = useStore<RootState>();
  const recover = useCallback(() => fetchCart(dispatch), [dispatch]);
  useFocusEffect(
    useCallback(() => {
      if (getCartError(getState()) !== undefined) void recover();
    }, [getState, recover]),
  );
  return recover;
}
