import type { PaymentSettingsQuery } from '@framework/commerce-datasource/operations/responses.generated';
import type { LegacyPaymentMethod } from '@framework/commerce-datasource/records/LegacyPayment';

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
