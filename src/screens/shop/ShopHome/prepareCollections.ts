import { shopifyDataSourcePromise } from '@/commerce/storefront/dataSources';
import { ACCESS_GROUP } from '@/core/enums/loyalty';
import { getLocale } from '@/core/locale/access';
import { getShopCurrency } from '@/core/locale/shopMarket';
import { i18n } from '@/i18n/i18n';
import collectionScreen from '@/screens/shop/PIP/route';

/** Prepares the first collection before it is pressed: its code, the shop's client, prices and rules. */
export async function prepareCollections(): Promise<void> {
  await collectionScreen.component.prefetch();
  // A module runs when it is first used, and this one is by far the largest.
  await import('@/components/ui/RecyclingList/RecyclingList');
  await shopifyDataSourcePromise;
  const currency = getShopCurrency(await getLocale());
  if (currency) i18n.currency(0, currency);
  // The rules of a member's early access stand above the products, and would push them down if they came later.
  const { earlyAccessQuery } = await import('@/backend/loyalty/queries/accessOffers');
  await earlyAccessQuery({ group: ACCESS_GROUP.Live }).fetch();
}
