import { normalizePrice } from '@framework/storefront-api/prices';
import type { PaymentFragment } from '../operations/responses.generated';
import { fullName } from './fullName';
import type { LegacyPayment, LegacyPaymentCard } from './LegacyPayment';

export function paymentCard(card: PaymentFragment['creditCard']): LegacyPaymentCard | undefined {
  if (card?.expiryMonth == null || card.expiryYear == null) return undefined;
  return {
    cardType: card.brand || undefined,
    expirationMonth: card.expiryMonth,
    expirationYear: card.expiryYear,
    holder: fullName(card.firstName, card.lastName),
    numberLastDigits: card.lastDigits || undefined,
    maskedNumber: card.maskedNumber || undefined,
  };
}

export const payment = ({ amountV2, id, creditCard }: PaymentFragment): LegacyPayment => ({
  amount: normalizePrice(amountV2),
  id,
  paymentCard: paymentCard(creditCard),
});
