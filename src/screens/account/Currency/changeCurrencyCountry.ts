import { tellTabs } from '@platform/device/tabs';
import { updateCommerceDataSource, updateShopifyDataSource } from '@/commerce/storefront/dataSources';
import { fetchAndSyncLocale } from '@/core/locale/access';
import { logError } from '@/core/logging/console';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { setStorageValue } from '@/core/storage/storage';
import { fetchCart } from '@/customer/cart/cart';
import { setAnalyticsUserProperties } from '@/reports/analytics/userProperties';
import { updateTarvikUserAttributes } from '@/reports/attributes/userAttributes';
import { removeQueries } from '@/state/query/removeQueries';
import { store } from '@/state/store';

/** Makes the shop show its prices for another country. */
export async function changeCurrencyCountry(country: string): Promise<void> {
  await setStorageValue(AsyncStorageKeys.CurrencyCountry, country);
  const isInForce = async () => (await fetchAndSyncLocale()).currencyCountry === country;
  // A read that was under way already may have missed the change.
  if (!((await isInForce()) || (await isInForce()))) throw new Error('The device has not kept the country.');
  // A tab with the old country would ask for the old prices in the bag that they share.
  tellTabs('customer');
  setAnalyticsUserProperties().catch(logError);
  await updateCommerceDataSource();
  await updateShopifyDataSource();
  // These cached answers hold the old country's prices.
  await removeQueries(['shopify'], ['local'], ['vosk', 'drawings'], ['vosk', 'wishlist']);
  fetchCart(store.dispatch).catch(logError);
  updateTarvikUserAttributes({ Country: country, currencyCountry: country });
}
