import type { GraphQLClient } from '@framework/storefront-api/graphQLClient';
import { metafieldToRefinements } from '@/commerce/products/metafieldToRefinements';
import { logRejection } from './logRejection';
import { SHOP_FILTERS_METAFIELD } from './metafields';
import type { RequestContext } from './requestContext';
import { shopQuery } from './shop.documents';

/**
 * Loads the shop's groups of filters, and the country of its prices: its own if it doesn't serve the shopper's. Returns
 * a function that reads them, and loads them again if that has failed.
 */
export function createShopDetails(client: GraphQLClient, context?: RequestContext) {
  async function load() {
    const { localization, shop } = await client.request(shopQuery, {
      country: context?.country,
      metafieldIdentifiers: [SHOP_FILTERS_METAFIELD],
    });
    const refinements = shop.metafields
      .filter((metafield) => metafield?.namespace === SHOP_FILTERS_METAFIELD.namespace)
      .flatMap(metafieldToRefinements);
    return { country: localization.country, refinements };
  }
  let details = logRejection(load());
  return () => {
    details = details.catch(load);
    return details;
  };
}
