import type { RequestContext } from '../context';
import { createMetafieldsField } from './metafield';

/** The shop's own groups of filters. Their values are tags of products. */
const filterGroups = {
  department: ['Mens', 'Wmns', 'Kids'],
  category: ['Footwear', 'Tees', 'Tops', 'Outerwear', 'Bottoms', 'Bags', 'Headwear'],
};

export function shopNode(context: RequestContext) {
  const { country, currency, kind } = context.store;
  return {
    name: kind === 'shop' ? 'Corla' : 'Corla Drawings',
    paymentSettings: {
      acceptedCardBrands: ['VISA', 'MASTERCARD', 'AMERICAN_EXPRESS'],
      cardVaultUrl: `${context.storeUrl}/sessions`,
      countryCode: country,
      currencyCode: currency,
      enabledPresentmentCurrencies: [currency],
      shopifyPaymentsAccountId: null,
      supportedDigitalWallets: [],
    },
    metafields: createMetafieldsField(context, 'shop', () => ({
      'filters.groups': { type: 'json', value: JSON.stringify(filterGroups) },
    })),
  };
}
