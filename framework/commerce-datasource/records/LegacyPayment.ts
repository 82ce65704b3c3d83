import type { CurrencyValue } from '@framework/storefront-api/prices';

export type LegacyPaymentCard = {
  cardType?: string;
  expirationMonth: number;
  expirationYear: number;
  holder: string;
  numberLastDigits?: string;
  maskedNumber?: string;
};

export type LegacyPayment = { amount: CurrencyValue; id: string; paymentCard?: LegacyPaymentCard };

/** A way to pay that the shop takes; cards have one entry for all brands. */
export type LegacyPaymentMethod = {
  id: string;
  name: string;
  cards?: { cardType: string; name: string }[];
};
