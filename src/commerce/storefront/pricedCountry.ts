import { defineQuery } from '@/state/query/defineQuery';

/**
 * The country whose prices the shop gives, with its currency. It is the shop's own if the shop doesn't serve the one
 * that the shopper has selected.
 */
export const pricedCountryQuery = defineQuery(() => ({
  key: ['shopify', 'priced-country'],
  // The shop is asked as soon as its module loads.
  fetch: async () => (await import('./shop')).fetchPricedCountry(),
  access: 'everybody',
}));
