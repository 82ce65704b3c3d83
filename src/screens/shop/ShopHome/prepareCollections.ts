import { shopifyDataSourcePromise } from '@/commerce/storefront/dataSources';
import { getLocale } from '@/core/locale/access';
import { getShopCurrency } from '@/core/locale/shopMarket';
import { i18n } from '@/i18n/i18n';
import collectionScreen from '@/screens/shop/PIP/route';

/** Prepares the first collection before it is pressed: its code, the shop's client and the format of prices. */
export async function prepareCollections(): Promise<void> {
  await collectionScreen.component.prefetch();
  // A module runs when it is first used, and this one is by far the largest.
  await import('@/components/ui/RecyclingList/RecyclingList');
  await shopifyDataSourcePromise;
  const currency = getShopCurrency(await getLocale());
  if (currency) i18n.currency(0, currency);
}
