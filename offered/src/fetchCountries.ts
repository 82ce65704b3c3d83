import { getRequestContext } from '@/commerce/storefront/requestContext';
import { openShopClient } from '@/commerce/storefront/storeClients';
import { localizationQuery } from './countries.documents';

/** Loads the countries that the shop sells to, with their names in the shopper's language. */
export async function fetchCountries() {
  const client = await openShopClient();
  const { language } = await getRequestContext();
  const { localization } = await client.request(localizationQuery, { language });
  return localization.availableCountries;
}
