import type { ShopMenuItem } from '@/commerce/menus/ShopMenuItem';
import { extractHandle } from '@/core/utilities/urls';

/* A brand can be identified by its title in the menus, its collection's handle, or a member's stored favorite. */

export type Brand = Pick<ShopMenuItem, 'id' | 'resourceId' | 'title' | 'url'>;

const HOUSE_BRAND = 'corla';

/** Everything except Latin letters, Japanese letters and digits. */
const IGNORED_CHARACTERS = /[^a-z\dぁ-ヺー々一-鿿]/g;

/** Normalizes a name for comparison: removes case, accents and punctuation. Names in other scripts stay unchanged. */
export const normalizeBrandName = (name: string): string =>
  name.toLowerCase().normalize('NFD').replace(IGNORED_CHARACTERS, '').normalize() || name;

/** Maps "haldenwomens" to the brand "halden". The house brand's lines, such as "corlawomens", stay separate brands. */
const removeSuffixFromBrandName = (name: string): string =>
  name.startsWith(HOUSE_BRAND) ? name : name.replace(/(wo)?mens?$/, '');

/** Returns whether a stored favorite, in any of its formats, refers to this brand. */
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
