import type { PaymentSettingsQuery } from '../operations/responses.generated';

/** A payment method that the shop accepts. All card brands together are one entry. */
export type LegacyPaymentMethod = {
  id: string;
  name: string;
  cards?: { cardType: string; name: string }[];
};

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
