import { useState } from 'react';
import { type ScrollView as ScrollViewType, StyleSheet, View } from 'react-native';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { menuQuery } from '@/commerce/menus/menus';
import type { ShopMenuItem } from '@/commerce/menus/ShopMenuItem';
import { shopCategoriesQuery } from '@/commerce/menus/shopCategories';
import { pricingCountryQuery } from '@/commerce/storefront/pricingCountry';
import { Divider } from '@/components/ui/Divider';
import { LoadingScreen } from '@/components/ui/LoadingScreen';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { SwipedPages } from '@/components/ui/SwipedPages/SwipedPages';
import { usePagePosition } from '@/components/ui/SwipedPages/usePagePosition';
import { ACCESS_GROUP } from '@/core/enums/loyalty';
import { usePrefetch } from '@/core/utilities/usePrefetch';
import { i18n } from '@/i18n/i18n';
import { useRouteParams } from '@/navigation/navigator/useRouteParams';
import { QueryContent } from '@/navigation/page/QueryContent';
import { useTabScrollToTop } from '@/navigation/tabBar/useTabScrollToTop';
import { useHasBeenFocused } from '@/navigation/useHasBeenFocused';
import { MenuPage } from '@/screens/shop/menu/MenuPage';
import { LazyPIP } from '@/screens/shop/PIP/LazyPIP';
import { MenuSearchBar } from '@/screens/shop/search/MenuSearchBar';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { getInitialTabIndex } from './getInitialTabIndex';
import { MenuTabBar } from './MenuTabBar';

/** Prefetches what the first collection needs: its code, the early-access rules and the currency. */
async function prefetchCollections(): Promise<void> {
  await LazyPIP.prefetch();
  // Modules run on first use, and this is by far the largest one.
  await import('@/components/ui/RecyclingList');
  // The rules of early access are above the products, and would push them down if they loaded later.
  const { earlyAccessQuery } = await import('@/backend/loyalty/queries/accessOffers');
  await earlyAccessQuery({ group: ACCESS_GROUP.Live }).fetch();
  const country = await pricingCountryQuery().fetch();
  if (country) i18n.currency(0, country.currency.isoCode);
}

/** The shop's departments, each with its menu. */
export default function ShopHome() {
  const hasBeenSeen = useHasBeenFocused();
  return (
    <ScreenWrapper scroll={false} wrapInSafeArea>
      {hasBeenSeen ? <Menu /> : <LoadingScreen />}
    </ScreenWrapper>
  );
}

function Menu() {
  const { data: secondaryMenu } = useDefinedQuery(menuQuery('2024-secondary'));
  return (
    <MenuSearchBar>
      <QueryContent query={useDefinedQuery(shopCategoriesQuery())}>
        {(categories) => <Tabs categories={categories} secondaryMenuItems={secondaryMenu?.items} />}
      </QueryContent>
    </MenuSearchBar>
  );
}

/** Several tabs may have the same menu, and so the same id. */
const getKey = ({ id, title }: ShopMenuItem) => `${id} ${title}`;

/** Returns the index of the current tab, by default the one for the shopper's clothing lines, and its setter. */
function useTabIndex(categories: readonly ShopMenuItem[]) {
  const { tab } = useRouteParams();
  // Read from the cache only. Other code loads the record, and the shop doesn't wait for it.
  const { data: membership } = useVoskCustomerQuery({ enabled: false });
  // A link with another `tab` resets the shopper's selection.
  const [selected, setSelected] = useState({ key: '', tab });
  const selectedIndex = categories.findIndex(
    (category) => selected.tab === tab && selected.key === getKey(category),
  );
  const setTabIndex = (index: number) => {
    const category = categories[index];
    if (category) setSelected({ key: getKey(category), tab });
  };
  const initialIndex = getInitialTabIndex(categories, membership?.clothingLines ?? []);
  return [selectedIndex < 0 ? initialIndex : selectedIndex, setTabIndex] as const;
}

type TabsProps = { categories: readonly ShopMenuItem[]; secondaryMenuItems?: readonly ShopMenuItem[] };

function Tabs({ categories, secondaryMenuItems }: TabsProps) {
  const [tabIndex, setTabIndex] = useTabIndex(categories);
  const position = usePagePosition(tabIndex);
  const { scrollRef } = useTabScrollToTop<ScrollViewType>();
  // Nearly every entry opens a collection.
  usePrefetch(prefetchCollections);
  return (
    <View style={styles.tabs}>
      <MenuTabBar
        index={tabIndex}
        onPress={setTabIndex}
        position={position}
        titles={categories.map(({ title }) => title)}
      />
      <Divider />
      <SwipedPages
        index={tabIndex}
        onIndexChange={setTabIndex}
        pages={categories}
        position={position}
        renderPage={(category, isCurrent) => (
          <MenuPage
            category={category}
            scrollRef={isCurrent ? scrollRef : undefined}
            secondaryMenuItems={secondaryMenuItems}
          />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({ tabs: { flex: 1, overflow: 'hidden' } });
