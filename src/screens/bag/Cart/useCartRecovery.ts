import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { attempt } from '@/core/utilities/attempt';
import { fetchCart } from '@/customer/cart/cart';
import { getCartError, getData } from '@/state/selectors/cart';
import type { RootState } from '@/state/store';

/** After any failure the bag on show may be wrong: it is read anew at once, or when the shopper comes back to it. */
export function useCartRecovery(): { hasFailed: boolean; recover: () => Promise<void> } {
  const { dispatch, getState } = useStore<RootState>();
  const error = useSelector(getCartError);
  const hasBag = useSelector(getData) !== undefined;
  /** The first failure is told while further attempts go on. One from before the screen opened is no news. */
  const [earlier] = useState(error);
  const [hasFailed, setHasFailed] = useState(false);
  if (hasBag && hasFailed) setHasFailed(false);
  if (!hasBag && !hasFailed && error !== undefined && error !== earlier) setHasFailed(true);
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
  return { hasFailed, recover };
}
