import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { useShopifyMenuQuery } from '@/commerce/menus/menus';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import { type Brand, isBrandEntry, normalizeBrandName } from './brandNames';

type Menu = { items: readonly { items: readonly Brand[] }[] } | null | undefined;

/** A menu holds its brands by their first letters. */
const listBrands = (menu: Menu): readonly Brand[] => menu?.items.flatMap(({ items }) => items) ?? [];

/** Each brand once, by title: the first of those that differ only in how they are written. */
function mergeBrands(menus: readonly Menu[]): Brand[] {
  const byName = new Map<string, Brand>();
  for (const brand of menus.flatMap(listBrands)) {
    const name = normalizeBrandName(brand.title);
    if (!byName.has(name)) byName.set(name, brand);
  }
  return [...byName.values()].sort((first, second) => first.title.localeCompare(second.title));
}

/** The brands that the shop has, and those that the member has marked; neither until all of them are known. */
export function useMenuBrands() {
  const men = useShopifyMenuQuery({ handle: 'brands-men' });
  const women = useShopifyMenuQuery({ handle: 'brands-women' });
  const kids = useShopifyMenuQuery({ handle: 'brands-kids' });
  const { data: customer } = useVoskCustomerQuery();
  const menus = [men, women, kids];
  const isLoading = menus.some((menu) => menu.isLoading);
  const found = mergeBrands(menus.map(({ data }) => data));
  // Some of them are better than none.
  const isError = !isLoading && !found.length && menus.some((menu) => menu.isError);
  const brands = isLoading || isError ? undefined : found;
  const entries = customer?.preferredBrands ?? [];
  return {
    brands,
    /** For the page that lists them. */
    query: { data: brands, isError, refetch: () => invalidateQueries(['shopify', 'menu']) },
    favoriteBrands: brands?.filter((brand) => entries.some((entry) => isBrandEntry(brand, entry))),
  };
}
