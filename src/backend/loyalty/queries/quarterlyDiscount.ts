import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { defineQuery } from '@/state/query/defineQuery';
import { loyaltyDataSourcePromise } from '../loyaltyDataSource';

/** How much of the quarter's discount has been used. */
export const quarterlyDiscountQuery = defineQuery(() => ({
  key: ['vosk', 'quarterly-discount'],
  fetch: async () => (await loyaltyDataSourcePromise).getQuarterlyDiscount(),
  staleTime: 2 * ONE_MINUTE_IN_MS,
}));
