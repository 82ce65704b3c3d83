import { parseNumber } from '@/core/utilities/numbers';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';
import type { CorlaProduct, Variant } from '@/records/shop/CorlaProduct';

const getVariantPoints = (variant?: Pick<Variant, 'metafields'>): number | undefined =>
  parseNumber(variant?.metafields?.product_variant_loyalty_point);

/** What one unit earns; without a variant, of the first. */
export const getProductPoints = (
  { variants = [] }: Pick<CorlaProduct, 'variants'>,
  variantId?: string,
): number | undefined =>
  getVariantPoints(variantId ? variants.find(({ id }) => id === variantId) : variants[0]);

/** What the whole bag earns; nothing when that of any line is not known. */
export function getBagPoints(items: readonly CorlaCartItem[] = []): number | undefined {
  const points = items.map(({ quantity, variant }) => {
    const each = getVariantPoints(variant);
    return each === undefined ? undefined : each * quantity;
  });
  if (points.length === 0 || points.includes(undefined)) return undefined;
  return points.reduce<number>((sum, each = 0) => sum + each, 0);
}
