import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { menuQuery } from '@/commerce/menus/menus';
import { compareStrings } from '@/core/utilities/lists';
import { getFavoriteBrands } from '@/reports/attributes/styleQuiz';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import { type Brand, isBrandEntry, normalizeBrandName } from './brandNames';

type Menu = { items: readonly { items: readonly Brand[] }[] } | null | undefined;

/** Returns the brands of a menu, which groups them by first letter. */
const getMenuBrands = (menu: Menu): readonly Brand[] => menu?.items.flatMap(({ items }) => items) ?? [];

let cache: { menus: readonly Menu[]; brands: Brand[] } | undefined;

/**
 * Merges the brands of all menus, sorted and without duplicates that differ only in spelling. Memoized across screens,
 * since there are hundreds.
 */
function mergeBrands(menus: readonly Menu[]): Brand[] {
  if (cache && menus.every((menu, index) => menu === cache?.menus[index])) return cache.brands;
  const byName = new Map<string, Brand>();
  for (const brand of menus.flatMap(getMenuBrands)) {
    const name = normalizeBrandName(brand.title);
    if (!byName.has(name)) byName.set(name, brand);
  }
  const brands = [...byName.values()].sort((first, second) => compareStrings(first.title, second.title));
  cache = { menus, brands };
  return brands;
}

/**
 * Returns the brands of the shop's menus, and the member's favorites. Both are undefined until all menus have loaded.
 */
export function useMenuBrands() {
  const men = useDefinedQuery(menuQuery('brands-men'));
  const women = useDefinedQuery(menuQuery('brands-women'));
  const kids = useDefinedQuery(menuQuery('brands-kids'));
  const { data: membership } = useVoskCustomerQuery();
  const menus = [men, women, kids];
  const isLoading = menus.some((menu) => menu.isLoading);
  const mergedBrands = mergeBrands(menus.map(({ data }) => data));
  // If only some menus failed to load, the brands of the others are shown.
  const isError = !isLoading && !mergedBrands.length && menus.some((menu) => menu.isError);
  const brands = isLoading || isError ? undefined : mergedBrands;
  const entries = membership ? getFavoriteBrands(membership) : [];
  return {
    brands,
    /** The brands as a query result, for the page that lists them. */
    query: { data: brands, isError, refetch: () => invalidateQueries(['shopify', 'menu']) },
    favoriteBrands: brands?.filter((brand) => entries.some((entry) => isBrandEntry(brand, entry))),
  };
}
