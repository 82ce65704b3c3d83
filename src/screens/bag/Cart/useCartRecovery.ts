import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useSelector, useStore } from 'react-redux';
import { attempt } from '@/core/utilities/attempt';
import { fetchCart } from '@/customer/cart/cart';
import { getCartError } from '@/state/selectors/cart';
import type { RootState } from '@/state/store';

/** After any failure the bag on show may be wrong: it is read anew at once, or when the shopper comes back to it. */
export function useCartRecovery(): () => Promise<void> {
  const { dispatch, getState } = useStore<RootState>();
  const error = useSelector(getCartError);
  const isFocused = useIsFocused();
  /** The failure that the last attempt ended with: it is no reason for another one. */
  const leftOver = useRef<unknown>(undefined);
  const isRunning = useRef(false);

  const recover = async () => {
    isRunning.current = true;
    await attempt(() => fetchCart(dispatch));
    leftOver.current = getCartError(getState());
    isRunning.current = false;
  };
  const recoverFrom = useEffectEvent((failure: unknown) => {
    if (failure !== undefined && failure !== leftOver.current && !isRunning.current) void recover();
  });
  useEffect(() => {
    if (!isFocused) leftOver.current = undefined;
    else recoverFrom(error);
  }, [error, isFocused]);
  return recover;
}
