import { GraphQLClientError, isSuccess } from '@framework/storefront-api/GraphQLClientError';
import { useIsFocused } from '@react-navigation/native';
import { isAxiosError } from 'axios';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useSelector, useStore } from 'react-redux';
import { SessionOver } from '@/core/session/session';
import type { Dispatch } from '@/core/store/actionTypes';
import { attempt } from '@/core/utilities/attempt';
import { TimeoutError } from '@/core/utilities/timing';
import { getCartError } from '@/state/selectors/cart';
import { destroyCart, fetchCart } from '@/state/session/cart/cart';
import type { RootState } from '@/state/store';

/** Whether a failure says nothing of the bag itself: the shop, or a part of the app, could not be reached. */
function isOutage(error: unknown): boolean {
  if (error instanceof SessionOver || error instanceof TimeoutError || isAxiosError(error)) return true;
  if (error instanceof Error && error.name === 'AsyncRequireError') return true;
  if (!(error instanceof GraphQLClientError)) return false;
  const { error: page, errors = [], status } = error.response;
  const isBusy = errors.some(({ message }) => /^(internal|throttled)/i.test(message));
  return !isSuccess(status) || page !== undefined || isBusy;
}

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
