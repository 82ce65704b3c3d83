import { createRetry } from '@framework/http/createRetry';
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { logError } from '@/core/logging/console';
import { watchResume } from '@/core/query/resume';
import { accountErrorSelector, accountLoadingSelector, accountSelector } from '@/state/selectors/account';
import { isAuthenticatedSelector } from '@/state/selectors/auth';
import type { RootState } from '@/state/store';
import { retryCustomer } from './customerRetry';

/** Whether the record was read since the start: until then, that of the last start stands in for it. */
const isAccountRead = (state: RootState): boolean =>
  accountSelector(state) !== undefined && accountErrorSelector(state) === undefined;

const isAccountMissing = (state: RootState): boolean =>
  isAuthenticatedSelector(state) && !isAccountRead(state) && !accountLoadingSelector(state);

const ask = () => void retryCustomer().catch(logError);

/**
 * Loads the record of a signed-in customer again if it could not be read, since most of the app needs it. It tries when
 * the shopper returns to the app, unless the shop was busy, and with growing waits.
 */
export function useMissingAccount(): void {
  const isMissing = useSelector(isAccountMissing);
  const isRead = useSelector(isAccountRead);
  const failure = useSelector(accountErrorSelector);
  const [retry] = useState(() => createRetry(ask));
  useEffect(() => {
    if (isRead) retry.reset();
  }, [isRead, retry]);
  useEffect(() => {
    if (!isMissing) return;
    retry.schedule(failure);
    const endWatch = watchResume(() => {
      if (!retry.isServiceBusy()) ask();
    });
    return () => {
      retry.stop();
      endWatch();
    };
  }, [failure, isMissing, retry]);
}
