import type { ShopMenuItem } from '@/commerce/menus/ShopMenuItem';
import { extractHandle } from '@/core/utilities/urls';

/** Brands go by several names: the menus' title, their collection's handle, and what is kept as a member's favorite. */

export type Brand = Pick<ShopMenuItem, 'id' | 'resourceId' | 'title' | 'url'>;

const HOUSE = 'corla';

/** All but Latin and Japanese letters, and digits. */
const REST = /[^a-z\dぁ-ヺー々一-鿿]/g;

/** A name for comparisons: without case, accents and punctuation. A name in another script stays as it is. */
export const normalizeBrandName = (name: string): string =>
  name.toLowerCase().normalize('NFD').replace(REST, '').normalize() || name;

/** "haldenwomens" is the brand "halden"; the house's own lines are brands of their own. */
export const removeSuffixFromBrandName = (name: string): string =>
  name.startsWith(HOUSE) ? name : name.replace(/(wo)?mens?$/, '');

/** Whether one of a member's favorites, in whichever form it was saved, means this brand. */
export function isBrandEntry({ title, url }: Brand, entry: string): boolean {
  const name = normalizeBrandName(entry);
  return name === normalizeBrandName(title) || name === normalizeBrandName(extractHandle(url) ?? title);
}

export const addBrand = (entries: readonly string[], brand: Brand): readonly string[] =>
  entries.some((entry) => isBrandEntry(brand, entry))
    ? entries
    : [...entries, normalizeBrandName(brand.title)];

export function removeBrand(entries: readonly string[], brand: Brand): string[] {
  const title = normalizeBrandName(brand.title);
  return entries.filter(
    (entry) => !isBrandEntry(brand, entry) && removeSuffixFromBrandName(normalizeBrandName(entry)) !== title,
  );
}
