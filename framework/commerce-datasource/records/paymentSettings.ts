import type { PaymentSettingsQuery } from '../operations/responses.generated';
import type { LegacyPaymentMethod } from './LegacyPayment';

export function paymentSettings({ shop }: PaymentSettingsQuery): LegacyPaymentMethod[] {
  const { acceptedCardBrands, supportedDigitalWallets } = shop.paymentSettings;
  return [
    {
      id: 'VAULT',
      name: 'Credit Card',
      cards: acceptedCardBrands.map((brand) => ({ cardType: brand, name: brand })),
    },
    ...supportedDigitalWallets.map((wallet) => ({ id: wallet, name: wallet })),
  ];
}
