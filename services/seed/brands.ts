import { BRANDS, BRANDS_LINK_MAP } from '@/core/enums/brands';

export type Brand = { key: string; name: string; handle: string };

/** The house's own label. */
export const HOUSE = 'corla';

const SUFFIXES = /-(\d+|men|mens|women|womens)$/;

const nameOf = (handle: string) =>
  handle
    .replace(SUFFIXES, '')
    .split('-')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ');

const handles: Readonly<Record<string, string | undefined>> = BRANDS_LINK_MAP;

/** Every maker of the shop, with the handle of its collection. */
export const brands: readonly Brand[] = Object.values(BRANDS).map((key) => {
  const handle = handles[key] ?? key;
  return { key, name: nameOf(handle), handle };
});
