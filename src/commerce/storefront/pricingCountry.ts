import { defineQuery } from '@/state/query/defineQuery';

/**
 * The country of the shop's prices, with its currency. It is the shop's own if the shop doesn't serve the one that the
 * shopper has selected.
 */
export const pricingCountryQuery = defineQuery(() => ({
  key: ['shopify', 'priced-country'],
  // The module sends a request on load.
  fetch: async () => (await import('./shop')).fetchPricingCountry(),
  access: 'everybody',
}));
