import { ONE_SECOND_IN_MS } from '@/core/constants';
import { useAhead } from '@/core/utilities/useAhead';
import { getTabScreen } from '@/navigation/tabScreens';

async function prepareShop(): Promise<void> {
  await getTabScreen('ShopHome').component.prefetch();
  const { prepareMenus } = await import('@/commerce/menus/shopCategories');
  await prepareMenus();
}

/** Has the shop's first screen ready before its tab is pressed, which most shoppers do next. */
export const useShopAhead = (): void => useAhead(prepareShop, 2 * ONE_SECOND_IN_MS);
