import type { MailingAddressInput, Money } from '@framework/storefront-api/schema.generated';

/** The card payment of a checkout, as far as the shopper has come with it. */
export type PendingPayment = {
  billingAddress?: MailingAddressInput;
  idempotencyKey?: string;
  paymentAmount?: Money;
  /** What the card vault knows the card by. */
  vaultId?: string;
  test?: boolean;
};
