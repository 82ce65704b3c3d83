import { requestVosk } from '@/backend/client/requestVosk';
import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { defineQuery } from '@/state/query/defineQuery';
import * as documents from '../customer/customer.documents';

/** The part of the quarter's discount that the member has used. */
export const quarterlyDiscountQuery = defineQuery(() => ({
  key: ['vosk', 'quarterly-discount'],
  fetch: () => requestVosk(documents.quarterlyDiscountQuery),
  staleTime: 2 * ONE_MINUTE_IN_MS,
}));
