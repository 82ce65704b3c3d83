import { logError } from '@/core/logging/console';
import { setStoreFlag } from '@/core/store/flags';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { restoreZone } from '@/reports/geofencing/storedZone';
import { defineQuery, type RefetchMode, useDefinedQuery } from '@/state/query/defineQuery';
import { identifyCustomer } from './identifyCustomer';
import { requestCustomer } from './requestCustomer';

export function promptMissingQuiz({ preferenceQuizzCompletedAt }: VoskCustomer): void {
  if (!preferenceQuizzCompletedAt) setStoreFlag('showOnboardingStyleQuiz', true);
}

function handleNewCustomer(customer: VoskCustomer): void {
  promptMissingQuiz(customer);
  restoreZone().catch(logError);
}

/**
 * The signed-in member's record at the loyalty back-end. A new or changed record is also sent to the outside services.
 * `request` replaces the function that loads it.
 */
export const voskCustomerQuery = defineQuery((request: typeof requestCustomer = requestCustomer) => ({
  key: ['vosk', 'customer'],
  async fetch(): Promise<VoskCustomer> {
    const customer = await request();
    void identifyCustomer(customer);
    if (customer.id !== voskCustomerQuery().read()?.id) handleNewCustomer(customer);
    return customer;
  },
  // The member's QR code is created from it, also while the phone is offline.
  gcTime: Number.POSITIVE_INFINITY,
  retry: 3,
}));

export const useVoskCustomerQuery = (options?: { enabled?: boolean }) =>
  useDefinedQuery(voskCustomerQuery(), options);

export const fetchVoskCustomer = (options?: { refetch?: RefetchMode }) => voskCustomerQuery().fetch(options);
