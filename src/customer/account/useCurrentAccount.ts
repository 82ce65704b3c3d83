import { createRetry } from '@framework/http/createRetry';
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { logError } from '@/core/logging/console';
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
    const read = () => {
      readAt = Date.now();
      refresh(dispatch).then(retry.restart, (error) => {
        readAt = 0;
        retry.plan(error);
        logError(error);
      });
    };
    const retry = createRetry(read);
    const endWatch = watchReturns(() => {
      if (getAge(readAt) > FRESH_MS && !retry.isSparing()) read();
    });
    return () => {
      retry.stop();
      endWatch();
    };
  }, [customerId, dispatch]);
}
