import { getRequestContext } from '@/commerce/storefront/requestContext';
import { menuShopifyDataSourcePromise } from '@/commerce/storefront/statelessDataSources';
import { localizationQuery } from './countries.documents';

/** Loads the countries that the shop sells to, with their names in the shopper's language. */
export async function fetchCountries() {
  const { client } = await menuShopifyDataSourcePromise();
  const { language } = await getRequestContext();
  const { localization } = await client.request(localizationQuery, { language });
  return localization.availableCountries;
}
