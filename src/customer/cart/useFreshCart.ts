import { useEffect, useRef } from 'react';
import { useSelector, useStore } from 'react-redux';
import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { watchReturns } from '@/core/query/returns';
import { attempt } from '@/core/utilities/attempt';
import { getCartError, getData, isLoading } from '@/state/selectors/cart';
import type { RootState } from '@/state/store';
import { fetchCart } from './cart';

const FRESH_MS = 5 * ONE_MINUTE_IN_MS;

/**
 * Reads the bag again when the shopper returns and it is old or missing. The bag is in the store and not in the query
 * cache, and the tab bar always shows its count.
 */
export function useFreshCart(): void {
  const { dispatch, getState } = useStore<RootState>();
  const bag = useSelector(getData);
  const error = useSelector(getCartError);
  const readAt = useRef(0);
  /** True after a failed attempt, even while the next one is running and may never end. */
  const isMissing = useRef(false);
  useEffect(() => {
    if (bag) readAt.current = Date.now();
    if (bag || error !== undefined) isMissing.current = !bag;
  }, [bag, error]);
  useEffect(() => {
    const isOld = () => {
      const state = getState();
      return getData(state) && !isLoading(state) && Date.now() - readAt.current > FRESH_MS;
    };
    return watchReturns(() => {
      if (isMissing.current || isOld()) void attempt(() => fetchCart(dispatch));
    });
  }, [dispatch, getState]);
}
