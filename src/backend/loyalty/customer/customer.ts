import { useDispatch } from 'react-redux';
import { logError } from '@/core/logging/console';
import { queryClient } from '@/core/query/queryClient';
import type { Dispatch } from '@/core/store/actionTypes';
import { setStoreFlag } from '@/core/store/flags';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { restoreZone } from '@/reports/geofencing/storedZone';
import { type FetchOptions, fetchQuery } from '@/state/query/fetchQuery';
import { useCustomQuery } from '@/state/query/useCustomQuery';
import { CUSTOMER_KEY, introduce, introduceOnce } from './introduce';
import { readCustomer } from './readCustomer';

/** Reads the signed-in member's record from the loyalty back-end. */

function welcome(customer: VoskCustomer, dispatch: Dispatch): void {
  if (!customer.preferenceQuizzCompletedAt) setStoreFlag(dispatch, 'showOnboardingStyleQuiz', true);
  restoreZone(dispatch).catch(logError);
}

/** The member's record for a screen. A member who is new to the app is also introduced to the outside services. */
export function useVoskCustomerQuery({ enabled }: { enabled?: boolean } = {}) {
  const dispatch = useDispatch();
  const read = async () => {
    const customer = await readCustomer();
    void introduceOnce(customer);
    const known = queryClient.getQueryData<VoskCustomer>(CUSTOMER_KEY);
    if (customer.id !== known?.id) welcome(customer, dispatch);
    return customer;
  };
  return useCustomQuery<VoskCustomer>(CUSTOMER_KEY, read, { enabled, retry: 3 });
}

/** The member's record for code outside of screens. Each fetch introduces the member to the outside services again. */
export const fetchVoskCustomer = (options?: Pick<FetchOptions<VoskCustomer>, 'refetch'>) =>
  fetchQuery<VoskCustomer>(
    CUSTOMER_KEY,
    async () => {
      const customer = await readCustomer();
      void introduce(customer);
      return customer;
    },
    options,
  );
