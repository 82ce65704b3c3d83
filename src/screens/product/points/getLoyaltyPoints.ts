import { getAvailableVariants } from '@/commerce/products/priceRange';
import { parseNumber } from '@/core/utilities/numbers';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';
import type { CorlaProduct, Variant } from '@/records/shop/CorlaProduct';

const getVariantPoints = (variant?: Pick<Variant, 'metafields'>): number | undefined =>
  parseNumber(variant?.metafields?.product_variant_loyalty_point);

/** Returns the minimum and maximum points for one unit of a variant, or of any variant that can be bought. */
export function getProductPoints(
  { variants = [] }: Pick<CorlaProduct, 'variants'>,
  variantId?: string,
): [min: number, max: number] | undefined {
  const relevantVariants = variantId
    ? variants.filter(({ id }) => id === variantId)
    : getAvailableVariants(variants);
  const points = relevantVariants.flatMap((variant) => getVariantPoints(variant) ?? []);
  return points.length ? [Math.min(...points), Math.max(...points)] : undefined;
}

/** Returns the points for the whole bag. Undefined if those of any line are unknown. */
export function getBagPoints(items: readonly CorlaCartItem[] = []): number | undefined {
  const points = items.map(({ quantity, variant }) => {
    const pointsPerItem = getVariantPoints(variant);
    return pointsPerItem === undefined ? undefined : pointsPerItem * quantity;
  });
  if (points.length === 0 || points.includes(undefined)) return undefined;
  return points.reduce<number>((sum, linePoints = 0) => sum + linePoints, 0);
}
