import { useState } from 'react';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { useShopifyMenuQuery } from '@/commerce/menus/menus';
import { useShopifyMenusQuery } from '@/commerce/menus/shopCategories';
import { useRouteParams } from '@/navigation/navigator';
import { getFirstTab } from './getFirstTab';

/** The shop's tabs, and which of them is on show: the one that was chosen, as long as there is one, or else the shopper's own. */
export function useMenu() {
  const { tab } = useRouteParams();
  // Others ask for it; the shop does not wait.
  const { data: customer } = useVoskCustomerQuery({ enabled: false });
  const { data: secondaryMenu } = useShopifyMenuQuery({ handle: '2024-secondary' });
  const query = useShopifyMenusQuery();

  const categories = query.data ?? [];
  // A link to the shop begins anew.
  const [chosen, setChosen] = useState<{ id?: string; tab: unknown }>({ tab });
  const place = categories.findIndex(({ id }) => chosen.tab === tab && id === chosen.id);

  return {
    query,
    secondaryMenuItems: secondaryMenu?.items,
    setTabIndex: (index: number) => setChosen({ id: categories[index]?.id, tab }),
    tabIndex: place < 0 ? getFirstTab(categories, customer?.clothingLines ?? []) : place,
  };
}
