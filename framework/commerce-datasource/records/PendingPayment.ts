import type { MailingAddressInput, Money } from '@framework/storefront-api/schema.generated';

/** The card payment of a checkout, with the fields that have been given so far. */
export type PendingPayment = {
  billingAddress?: MailingAddressInput;
  idempotencyKey?: string;
  paymentAmount?: Money;
  /** The id by which the card vault knows the card. */
  vaultId?: string;
  test?: boolean;
};
