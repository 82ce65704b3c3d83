import { type BrandRow, brandRows } from '@/core/enums/brands.data';

export type Brand = BrandRow;

/** The key of the retailer's own brand. */
export const HOUSE = 'corla';

/** All brands of the shop, each with the handle of its collection. */
export const brands: readonly Brand[] = brandRows;
