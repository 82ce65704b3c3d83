import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useSelector, useStore } from 'react-redux';
import type { Dispatch } from '@/core/store/actionTypes';
import { attempt } from '@/core/utilities/attempt';
import { destroyCart, fetchCart } from '@/customer/cart/cart';
import { isOutage } from '@/customer/cart/isOutage';
import { getCartError } from '@/state/selectors/cart';
import type { RootState } from '@/state/store';

/** A bag that the shop can't make sense of any more gives way to a new one; an outage costs nobody their bag. */
async function readAnew(dispatch: Dispatch, getState: () => RootState): Promise<void> {
  const bag = await fetchCart(dispatch);
  if (bag || isOutage(getCartError(getState()))) return;
  await destroyCart(dispatch);
  await fetchCart(dispatch);
}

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
    await attempt(() => readAnew(dispatch, getState));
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
