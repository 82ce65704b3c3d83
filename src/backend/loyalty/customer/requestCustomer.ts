import { requestVosk } from '@/backend/client/requestVosk';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import type { CustomerUpdateInput } from '@/records/loyalty/schema.generated';
import { MissingDataError } from '@/state/query/queryResponse';
import { currentCustomerQuery, customerUpdateMutation } from './customer.documents';

export async function requestCustomer(): Promise<VoskCustomer> {
  const response = await requestVosk(currentCustomerQuery);
  if (!response?.currentCustomer) throw new MissingDataError();
  return response.currentCustomer;
}

/** Sends a change of the member's record. `updateCustomer` also checks its outcome. */
export const requestCustomerUpdate = (input: CustomerUpdateInput) =>
  requestVosk(customerUpdateMutation, { input });
