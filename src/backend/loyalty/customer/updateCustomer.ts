import { sendVoskMutation } from '@/backend/sendVoskMutation';
import { createChangeDetector } from '@/core/changes/createChangeDetector';
import { logError } from '@/core/logging/console';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { requestCustomer, type requestCustomerUpdate } from './requestCustomer';
import { updateCachedCustomer } from './updateCachedCustomer';

type Update = {
  changeKey: string;
  send: () => ReturnType<typeof requestCustomerUpdate>;
  /** Returns whether the member's record shows the change. Omitted if it never does. */
  isSavedIn?: (customer: VoskCustomer) => boolean;
  values?: object;
  pressedAt?: number;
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
