import { countriesOf } from '../localization';
import type { Scope } from '../scope';
import { idOf } from '../store';

export const paymentSettings = ({ store: { country, currency }, address }: Scope) => ({
  acceptedCardBrands: ['VISA', 'MASTERCARD', 'AMERICAN_EXPRESS'],
  cardVaultUrl: `${address}/sessions`,
  countryCode: country,
  currencyCode: currency,
  enabledPresentmentCurrencies: [currency],
  shopifyPaymentsAccountId: null,
  supportedDigitalWallets: [],
});

export const shopNode = (scope: Scope) => ({
  __typename: 'Shop',
  id: idOf(scope.store, 'Shop', 1),
  name: scope.store.kind === 'shop' ? 'Corla' : 'Corla Drawings',
  description: null,
  moneyFormat: '{{amount}}',
  primaryDomain: { host: new URL(scope.address).host, sslEnabled: false, url: scope.address },
  shipsToCountries: countriesOf(scope.store),
  metafield: null,
  metafields: ({ identifiers }: { identifiers: readonly unknown[] }) => identifiers.map(() => null),
  paymentSettings: paymentSettings(scope),
});
