import { useEffect } from 'react';
import { isShopMenuItem } from '@/commerce/menus/ShopMenuItem';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { validate } from '@/core/guards/validate';
import { openInTab } from '@/navigation/navigator/homeTab';
import { useRouteParams } from '@/navigation/navigator/useRouteParams';
import { MenuPage } from '@/screens/shop/menu/MenuPage';
import { MenuSearchBar } from '@/screens/shop/search/MenuSearchBar';
import { MenuCategoryHeader } from './MenuCategoryHeader';

/** A submenu of the shop. */
export default function ShopCategory() {
  const category = validate(useRouteParams().category, isShopMenuItem);
  // The menu passes the entry as a parameter, which external links lack.
  const isMissing = !category;
  useEffect(() => {
    if (!isMissing) return;
    // After a cold start from a link, the navigator isn't ready until this screen has rendered.
    const timer = setTimeout(() => openInTab({ tabName: 'ShopTab', leafRoute: { name: 'ShopHome' } }));
    return () => clearTimeout(timer);
  }, [isMissing]);
  if (!category) return null;
  return (
    <ScreenWrapper scroll={false} wrapInSafeArea>
      <MenuSearchBar>
        <MenuCategoryHeader category={category} />
        <MenuPage category={category} />
      </MenuSearchBar>
    </ScreenWrapper>
  );
}
