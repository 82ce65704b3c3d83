import { type ScrollView as ScrollViewType, StyleSheet, View } from 'react-native';
import type { ShopMenuItem } from '@/commerce/menus/ShopMenuItem';
import { currentShop } from '@/commerce/storefront/currentShop';
import { pricingCountryQuery } from '@/commerce/storefront/pricingCountry';
import { Divider } from '@/components/ui/Divider';
import { LoadingScreen } from '@/components/ui/LoadingScreen';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { SwipedPages } from '@/components/ui/SwipedPages/SwipedPages';
import { usePagePosition } from '@/components/ui/SwipedPages/usePagePosition';
import { ACCESS_GROUP } from '@/core/enums/loyalty';
import { usePrefetch } from '@/core/utilities/usePrefetch';
import { i18n } from '@/i18n/i18n';
import { QueryContent } from '@/navigation/page/QueryContent';
import { useTabScrollToTop } from '@/navigation/tabBar/useTabScrollToTop';
import { useHasBeenFocused } from '@/navigation/useHasBeenFocused';
import { MenuPage } from '@/screens/shop/menu/MenuPage';
import { LazyPIP } from '@/screens/shop/PIP/LazyPIP';
import { MenuSearchBar } from '@/screens/shop/search/MenuSearchBar';
import { MenuTabBar } from './MenuTabBar';
import { useMenu } from './useMenu';

/** Prefetches what the first collection needs: code, the shop's client, prices and rules. */
async function prefetchCollections(): Promise<void> {
  await LazyPIP.prefetch();
  // Modules run on first use, and this is by far the largest one.
  await import('@/components/ui/RecyclingList');
  await currentShop;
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
  const { query, ...menu } = useMenu();
  return (
    <MenuSearchBar>
      <QueryContent query={query}>{(categories) => <Tabs {...menu} categories={categories} />}</QueryContent>
    </MenuSearchBar>
  );
}

type TabsProps = Omit<ReturnType<typeof useMenu>, 'query'> & { categories: readonly ShopMenuItem[] };

function Tabs({ categories, secondaryMenuItems, setTabIndex, tabIndex }: TabsProps) {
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
