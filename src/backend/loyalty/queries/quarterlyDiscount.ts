import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { defineQuery } from '@/state/query/defineQuery';
import { getLoyaltyDataSource } from '../getLoyaltyDataSource';

/** The part of the quarter's discount that the member has used. */
export const quarterlyDiscountQuery = defineQuery(() => ({
  key: ['vosk', 'quarterly-discount'],
  fetch: async () => (await getLoyaltyDataSource()).getQuarterlyDiscount(),
  staleTime: 2 * ONE_MINUTE_IN_MS,
}));
