import type { Money } from '@framework/storefront-api/schema.generated';
import type { MailingAddressInput } from '../operations/responses.generated';

/** The card payment of a checkout, with the fields set so far. */
export type PendingPayment = {
  billingAddress?: MailingAddressInput;
  idempotencyKey?: string;
  paymentAmount?: Money;
  /** The card's id in the vault. */
  vaultId?: string;
  test?: boolean;
};
