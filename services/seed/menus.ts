import { brandRows } from '@/core/enums/brands.data';
import { catalog, type Product } from './catalog';
import { type MenuRow, menus as staticMenus } from './data/menus.data';

/** Creates a department's menu of brands, grouped by their first letter for the app's list of brands. */
function brandMenu(audiences: readonly Product['audience'][]): readonly MenuRow[] {
  const stocked = new Set(
    catalog.filter(({ audience }) => audiences.includes(audience)).map(({ brand }) => brand.key),
  );
  const letters = new Map<string, MenuRow[]>();
  for (const { key, name, handle } of brandRows) {
    if (!stocked.has(key)) continue;
    const letter = /^\d/.test(name) ? '#' : name.charAt(0);
    letters.set(letter, [
      ...(letters.get(letter) ?? []),
      { title: [name, name], to: `collections/${handle}` },
    ]);
  }
  return [...letters].map(([letter, items]) => ({ title: [letter, letter], items }));
}

/** All menus of the shop, by handle. */
export const menus: Readonly<Record<string, readonly MenuRow[] | undefined>> = {
  ...staticMenus,
  'brands-men': brandMenu(['mens', 'unisex']),
  'brands-women': brandMenu(['wmns', 'unisex']),
  'brands-kids': brandMenu(['kids', 'baby']),
};
