import type { ShopMenuItem } from '@/commerce/menus/ShopMenuItem';
import { removeNonAlphaNumeric } from '@/core/utilities/text';

/** Brands go by several names: the menus' title, their collection's handle, and what is kept as a member's favourite. */

export type Brand = Pick<ShopMenuItem, 'id' | 'resourceId' | 'title' | 'url'>;

const HOUSE = 'corla';

/** A name for comparisons: without case, accents and punctuation. A name in another script stays as it is. */
export const normalizeBrandName = (name: string): string =>
  removeNonAlphaNumeric(name.toLowerCase().normalize('NFD')) || name;

export const extractHandle = (url: string | null | undefined): string | undefined =>
  /\/([^/]+)$/.exec(url ?? '')?.[1];

/** "haldenwomens" is the brand "halden"; the house's own lines are brands of their own. */
export const removeSuffixFromBrandName = (name: string): string =>
  name.startsWith(HOUSE) ? name : name.replace(/(wo)?mens?$/, '');

/** Whether one of a member's favourites, in whichever form it was saved, means this brand. */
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
