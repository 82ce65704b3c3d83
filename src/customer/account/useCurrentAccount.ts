import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { logError } from '@/core/logging/console';
import { isBusy } from '@/core/query/busyServices';
import { FRESH_MS, watchReturns } from '@/core/query/returns';
import type { Dispatch } from '@/core/store/actionTypes';
import { getAge } from '@/core/utilities/timing';
import { getCustomerId } from '@/state/selectors/account';

const refresh = async (dispatch: Dispatch) => (await import('./profile')).refreshAccount(dispatch);

/**
 * Reads the customer's record anew when it is old and the shopper returns, since other devices and the web shop change it,
 * too.
 */
export function useCurrentAccount(): void {
  const dispatch = useDispatch();
  const customerId = useSelector(getCustomerId);
  useEffect(() => {
    if (!customerId) return;
    let readAt = Date.now();
    return watchReturns(() => {
      if (getAge(readAt) <= FRESH_MS) return;
      readAt = Date.now();
      refresh(dispatch).catch((error) => {
        // A busy shop is left alone as long as after an answer: the old record is still there.
        if (!isBusy(error)) readAt = 0;
        logError(error);
      });
    });
  }, [customerId, dispatch]);
}
