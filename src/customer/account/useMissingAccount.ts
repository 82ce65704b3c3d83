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

const load = () => void retryCustomer().catch(logError);

/**
 * Retries to load the record of a signed-in customer if it could not be read, since most of the app needs it: with backoff,
 * and when the shopper returns to the app, unless the shop is busy.
 */
export function useMissingAccount(): void {
  const isMissing = useSelector(isAccountMissing);
  const isRead = useSelector(isAccountRead);
  const failure = useSelector(accountErrorSelector);
  const [retry] = useState(() => createRetry(load));
  useEffect(() => {
    if (isRead) retry.reset();
  }, [isRead, retry]);
  useEffect(() => {
    if (!isMissing) return;
    retry.schedule(failure);
    const endWatch = watchResume(() => {
      if (!retry.isServiceBusy()) load();
    });
    return () => {
      retry.stop();
      endWatch();
    };
  }, [failure, isMissing, retry]);
}
