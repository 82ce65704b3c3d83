import { defineQuery } from '@/state/query/defineQuery';
import { getRequestContext } from './requestContext';
import { shopQuery } from './shop.documents';
import { requestShop } from './storeClients';

/**
 * The country of the shop's prices, with its currency. It is the shop's own if the shop doesn't serve the one that the
 * shopper has selected.
 */
export const pricingCountryQuery = defineQuery(() => ({
  key: ['shopify', 'priced-country'],
  fetch: async () => {
    const { country } = await getRequestContext();
    return (await requestShop(shopQuery, { country })).localization.country;
  },
  access: 'everybody',
}));
