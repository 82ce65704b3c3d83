import { useLocale } from '@/core/locale/useLocale';
import type { BadgedProduct } from './findBadgeKind';
import { getProductBadge } from './getProductBadge';

/** Returns a product's badge, without the tier colors that `ProductBadge` adds. */
export const useProductBadge = (product: BadgedProduct) => getProductBadge({ locale: useLocale(), product });
