import { createRetry } from '@framework/http/createRetry';
import { useEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { NoAnswer } from '@/core/changes/NoAnswer';
import { logError } from '@/core/logging/console';
import { STALE_AFTER_MS, watchResume } from '@/core/query/resume';
import type { Dispatch } from '@/core/store/actionTypes';
import { getAge } from '@/core/utilities/timing';
import { accountErrorSelector, getCustomerId } from '@/state/selectors/account';

const refetch = async (dispatch: Dispatch) => (await import('./profile')).refetchAccount(dispatch);

/**
 * Refetches the customer's record when the shopper returns, if it is stale, since other devices and the web shop change it,
 * too, or if the last change had no answer.
 */
export function useCurrentAccount(): void {
  const dispatch = useDispatch();
  const customerId = useSelector(getCustomerId);
  const hadNoAnswer = useSelector(accountErrorSelector) instanceof NoAnswer;
  const readAt = useRef(0);
  useEffect(() => {
    if (hadNoAnswer) readAt.current = 0;
  }, [hadNoAnswer]);
  useEffect(() => {
    if (!customerId) return;
    readAt.current = Date.now();
    const read = () => {
      readAt.current = Date.now();
      refetch(dispatch).then(retry.reset, (error) => {
        readAt.current = 0;
        retry.schedule(error);
        logError(error);
      });
    };
    const retry = createRetry(read);
    const endWatch = watchResume(() => {
      if (getAge(readAt.current) > STALE_AFTER_MS && !retry.isServiceBusy()) read();
    });
    return () => {
      retry.stop();
      endWatch();
    };
  }, [customerId, dispatch]);
}
