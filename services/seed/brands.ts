import { type BrandRow, brandRows } from '@/core/enums/brands.data';

export type Brand = BrandRow;

/** The house's own label. */
export const HOUSE = 'corla';

/** Every maker of the shop, with the handle of its collection. */
export const brands: readonly Brand[] = brandRows;
