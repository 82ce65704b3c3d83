import { useLocale } from '@/core/locale/useLocale';
import type { BadgedProduct } from './findBadgeKind';
import { getProductBadge } from './getProductBadge';

/** What a product's badge means for those who want to buy it; its pill adds the colours of the member's tier. */
export const useProductBadge = (product: BadgedProduct) => getProductBadge({ locale: useLocale(), product });
