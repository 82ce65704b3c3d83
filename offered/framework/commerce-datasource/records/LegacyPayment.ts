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
