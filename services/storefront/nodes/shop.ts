import { getCountries } from '../localization';
import type { RequestContext } from '../scope';
import { getId } from '../store';
import { createMetafieldResolvers } from './metafield';

/** The shop's own groups of filters. Their values are tags of products. */
const filterGroups = {
  department: ['Mens', 'Wmns', 'Kids'],
  category: ['Footwear', 'Tees', 'Tops', 'Outerwear', 'Bottoms', 'Bags', 'Headwear'],
};

export const paymentSettings = ({ store: { country, currency }, storeUrl }: RequestContext) => ({
  acceptedCardBrands: ['VISA', 'MASTERCARD', 'AMERICAN_EXPRESS'],
  cardVaultUrl: `${storeUrl}/sessions`,
  countryCode: country,
  currencyCode: currency,
  enabledPresentmentCurrencies: [currency],
  shopifyPaymentsAccountId: null,
  supportedDigitalWallets: [],
});

export const shopNode = (scope: RequestContext) => ({
  __typename: 'Shop',
  id: getId(scope.store, 'Shop', 1),
  name: scope.store.kind === 'shop' ? 'Corla' : 'Corla Drawings',
  description: null,
  moneyFormat: '{{amount}}',
  primaryDomain: { host: new URL(scope.storeUrl).host, sslEnabled: false, url: scope.storeUrl },
  shipsToCountries: getCountries(scope.store),
  paymentSettings: paymentSettings(scope),
  ...createMetafieldResolvers(scope, 'shop', () => ({
    'filters.groups': { type: 'json', value: JSON.stringify(filterGroups) },
  })),
});
