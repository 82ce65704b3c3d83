import { requestVosk } from '@/backend/client/requestVosk';
import { sendVoskMutation } from '@/backend/sendVoskMutation';
import { createChangeDetector, type HasChanged } from '@/core/changes/createChangeDetector';
import type { Change } from '@/core/changes/sendAndVerify';
import { logError } from '@/core/logging/console';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import type { CustomerUpdateInput } from '@/records/loyalty/schema.generated';
import { delayedInvalidateQueries } from '@/state/query/invalidateQueries';
import { requestCustomer, voskCustomerQuery } from './customer';
import { customerUpdateMutation } from './customer.documents';

/** Sends a change of the member's record. `updateCustomer` also checks its outcome. */
export const requestCustomerUpdate = (input: CustomerUpdateInput) =>
  requestVosk(customerUpdateMutation, { input });

/**
 * Writes the member's changed record to the cache. If the response lacks it, or another change was made since this one
 * was sent, the record is refetched.
 */
async function updateCachedCustomer(
  customer: VoskCustomer | null | undefined,
  hasChanged: HasChanged,
): Promise<void> {
  const { queryKey, write } = voskCustomerQuery();
  if (customer?.id && !hasChanged(queryKey)) write(customer);
  else await delayedInvalidateQueries(queryKey);
}

type Update = Omit<Change<VoskCustomer>, 'readOutcome' | 'send'> & {
  send: () => Promise<{ customerUpdate?: { customer: VoskCustomer | null } | null } | null | undefined>;
  /** Returns whether the member's record shows the change. Omitted if it never does. */
  isSavedIn?: (customer: VoskCustomer) => boolean;
};

/** Changes the member's record and writes it to the cache. The response may lack the record. */
export function updateCustomer({ isSavedIn, send, ...change }: Update): Promise<VoskCustomer | null> {
  return sendVoskMutation<VoskCustomer | null>({
    ...change,
    async send() {
      const hasChanged = createChangeDetector();
      const response = await send();
      const updated = response?.customerUpdate?.customer;
      // Cached here, since the caller may have timed out.
      updateCachedCustomer(updated, hasChanged).catch(logError);
      // If the response lacks the record, `undefined` makes `sendVoskMutation` call `readOutcome`.
      return isSavedIn ? (updated ?? undefined) : updated;
    },
    async readOutcome() {
      const hasChanged = createChangeDetector();
      const current = await requestCustomer();
      updateCachedCustomer(current, hasChanged).catch(logError);
      return isSavedIn?.(current) ? current : undefined;
    },
  });
}
