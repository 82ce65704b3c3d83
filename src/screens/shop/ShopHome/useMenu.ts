import { useState } from 'react';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { useShopifyMenuQuery } from '@/commerce/menus/menus';
import { useShopifyMenusQuery } from '@/commerce/menus/shopCategories';
import { useRouteParams } from '@/navigation/navigator';
import { getFirstTab } from './getFirstTab';

/** The shop's tabs, and which of them is on show: the shopper's own at first, and again whenever they are known anew. */
export function useMenu() {
  const { tab } = useRouteParams();
  // Others ask for it; the shop does not wait.
  const { data: customer, isLoading: customerIsLoading } = useVoskCustomerQuery({ enabled: false });
  const { data: secondaryMenu } = useShopifyMenuQuery({ handle: '2024-secondary' });
  const { data: shopCategories, isError, isLoading, refetch } = useShopifyMenusQuery();

  const reasons = [shopCategories, customer, customerIsLoading, tab];
  const choose = () => ({
    reasons,
    tabIndex: getFirstTab(shopCategories ?? [], customer?.clothingLines ?? []),
  });
  const [choice, setChoice] = useState(choose);
  if (reasons.some((reason, index) => reason !== choice.reasons[index])) setChoice(choose);

  return {
    categories: { data: shopCategories, isError, isLoading, refetch },
    secondaryMenuItems: secondaryMenu?.items,
    setTabIndex: (tabIndex: number) => setChoice({ reasons, tabIndex }),
    tabIndex: choice.tabIndex,
  };
}
