import { readRetryAfter } from '@framework/http/readRetryAfter';
import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { NoResponseError } from '@/core/changes/NoResponseError';
import { logError } from '@/core/logging/console';
import { STALE_AFTER_MS } from '@/core/query/resume';
import { useRefetchOnResume } from '@/core/query/useRefetchOnResume';
import { attempt } from '@/core/utilities/attempt';
import { getAge } from '@/core/utilities/timing';
import { accountErrorSelector, accountSelector } from '@/state/selectors/account';
import { retryCustomer } from './fetchAccount';

const refetch = async () => (await import('./profile')).refetchAccount();

/**
 * Loads the customer's record if it is missing, since most of the app needs it. Refetches a stale one, since other
 * devices and the web shop change it, too.
 */
export function useKeepAccountCurrent(): void {
  const customerId = useSelector(accountSelector)?.id;
  const error = useSelector(accountErrorSelector);
  useRefetchOnResume(true, () => attempt(retryCustomer), error);

  const refetchedAt = useRef(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another customer's record has just been loaded.
  useEffect(() => {
    refetchedAt.current = Date.now();
  }, [customerId]);
  useRefetchOnResume(customerId !== undefined, () => {
    // After a change without a response, the error stays until a refetch has succeeded.
    const isStale = error instanceof NoResponseError || getAge(refetchedAt.current) > STALE_AFTER_MS;
    if (!isStale) return;
    refetchedAt.current = Date.now();
    refetch().catch((failure) => {
      // The phone may still have been connecting, so the next resume tries again, unless the service is busy.
      if (!readRetryAfter(failure)) refetchedAt.current = 0;
      logError(failure);
    });
  });
}
