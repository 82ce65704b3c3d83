import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { NoResponseError } from '@/core/changes/NoResponseError';
import { STALE_AFTER_MS } from '@/core/query/resume';
import { useRefetchOnResume } from '@/core/query/useRefetchOnResume';
import { attempt } from '@/core/utilities/attempt';
import { getAge } from '@/core/utilities/timing';
import { accountErrorSelector, accountSelector } from '@/state/selectors/account';
import { retryCustomer } from './customerRetry';

const refetch = async () => (await import('./profile')).refetchAccount();

/**
 * Loads the customer's record if it is missing, since most of the app needs it. Refetches a stale one, since other
 * devices and the web shop change it, too, and after a change without a response.
 */
export function useKeepAccountCurrent(): void {
  const customerId = useSelector(accountSelector)?.id;
  const error = useSelector(accountErrorSelector);
  useRefetchOnResume(true, () => attempt(retryCustomer), error);

  const hadNoResponse = error instanceof NoResponseError;
  const refetchedAt = useRef(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another customer's record has just been loaded.
  useEffect(() => {
    refetchedAt.current = hadNoResponse ? 0 : Date.now();
  }, [customerId, hadNoResponse]);
  useRefetchOnResume(customerId !== undefined, () => {
    if (getAge(refetchedAt.current) <= STALE_AFTER_MS) return;
    refetchedAt.current = Date.now();
    void attempt(refetch);
  });
}
