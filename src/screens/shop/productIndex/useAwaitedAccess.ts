import { useEffect } from 'react';
import { fetchCustomerTags } from '@/commerce/customer-account/fetchCustomerTags';
import { ONE_MINUTE_IN_MS, ONE_SECOND_IN_MS } from '@/core/constants';
import { attempt } from '@/core/utilities/attempt';

const INTERVAL_MS = 5 * ONE_SECOND_IN_MS;
const LONGEST_MS = 2 * ONE_MINUTE_IN_MS;

/** Reads the customer's tags again and again until they open the collection. Lists of products follow the tags. */
export function useAwaitedAccess(isAwaited: boolean): void {
  useEffect(() => {
    if (!isAwaited) return;
    const timer = setInterval(() => attempt(() => fetchCustomerTags({ refetch: 'anew' })), INTERVAL_MS);
    const end = setTimeout(() => clearInterval(timer), LONGEST_MS);
    return () => {
      clearInterval(timer);
      clearTimeout(end);
    };
  }, [isAwaited]);
}
