import { requestVosk } from '@/backend/client/requestVosk';
import { logError } from '@/core/logging/console';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { restoreZone } from '@/reports/geofencing/storedZone';
import { defineQuery, type RefetchMode, useDefinedQuery } from '@/state/query/defineQuery';
import { MissingDataError } from '@/state/query/queryResponse';
import { currentCustomerQuery } from './customer.documents';
import { identifyCustomer } from './identifyCustomer';

export async function requestCustomer(): Promise<VoskCustomer> {
  const response = await requestVosk(currentCustomerQuery);
  if (!response?.currentCustomer) throw new MissingDataError();
  return response.currentCustomer;
}

/**
 * The signed-in member's record at the loyalty back-end. Each fetch also sends a new or changed record to the outside
 * services; `updateCustomer` only writes it to the cache. `request` replaces the function that loads it.
 */
export const voskCustomerQuery = defineQuery((request: typeof requestCustomer = requestCustomer) => ({
  key: ['vosk', 'customer'],
  async fetch(): Promise<VoskCustomer> {
    const customer = await request();
    void identifyCustomer(customer);
    if (customer.id !== voskCustomerQuery().read()?.id) restoreZone().catch(logError);
    return customer;
  },
  // The member's QR code is created from it, also while the phone is offline.
  gcTime: Number.POSITIVE_INFINITY,
  retry: 3,
}));

export const useVoskCustomerQuery = (options?: { enabled?: boolean }) =>
  useDefinedQuery(voskCustomerQuery(), options);

export const fetchVoskCustomer = (options?: { refetch?: RefetchMode }) => voskCustomerQuery().fetch(options);
