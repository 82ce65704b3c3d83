import { useLocale } from '@/core/locale/useLocale';
import type { BadgedProduct } from './findBadgeKind';
import { getProductBadge } from './getProductBadge';

/** A product's badge, without the colors of the member's tier, which `ProductBadge` adds. */
export const useProductBadge = (product: BadgedProduct) => getProductBadge({ locale: useLocale(), product });
