import { useEffect } from 'react';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { getTabScreen } from '@/navigation/tabScreens';

/** The time in which the first screen gets all that it needs. */
const REST_MS = 2 * ONE_SECOND_IN_MS;

async function prepareShop(): Promise<void> {
  await getTabScreen('ShopHome').component.prefetch();
  const { prepareMenus } = await import('@/commerce/menus/shopCategories');
  await prepareMenus();
}

/** Has the shop's first screen ready before its tab is pressed, which most shoppers do next. */
export function useShopAhead(): void {
  useEffect(() => {
    const timer = setTimeout(() => prepareShop().catch(logError), REST_MS);
    return () => clearTimeout(timer);
  }, []);
}
