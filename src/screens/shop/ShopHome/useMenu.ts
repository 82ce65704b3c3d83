import { useState } from 'react';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { useShopifyMenuQuery } from '@/commerce/menus/menus';
import { useShopifyMenusQuery } from '@/commerce/menus/shopCategories';
import { useRouteParams } from '@/navigation/navigator/useRouteParams';
import { getInitialTabIndex } from './getInitialTabIndex';

/** Returns the shop's tabs and the current one, by default the one for the shopper's clothing lines. */
export function useMenu() {
  const { tab } = useRouteParams();
  // Read from the cache only. Other code loads the record, and the shop doesn't wait for it.
  const { data: customer } = useVoskCustomerQuery({ enabled: false });
  const { data: secondaryMenu } = useShopifyMenuQuery({ handle: '2024-secondary' });
  const query = useShopifyMenusQuery();

  const categories = query.data ?? [];
  // A link with another `tab` resets the shopper's selection.
  const [selected, setSelected] = useState<{ id?: string; index?: number; tab: unknown }>({ tab });
  const matchingIndexes = categories.flatMap(({ id }, index) =>
    selected.tab === tab && id === selected.id ? index : [],
  );
  // Several tabs may have the same menu, and tabs can move when the menus change.
  const currentIndex = matchingIndexes.find((index) => index === selected.index) ?? matchingIndexes[0];

  return {
    query,
    secondaryMenuItems: secondaryMenu?.items,
    setTabIndex: (index: number) => setSelected({ id: categories[index]?.id, index, tab }),
    tabIndex: currentIndex ?? getInitialTabIndex(categories, customer?.clothingLines ?? []),
  };
}
