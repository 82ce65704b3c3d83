import { View } from 'react-native';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { getAvailableVariants } from '@/commerce/products/priceRange';
import { Text } from '@/components/ui/Text/Text';
import { isLegible } from '@/core/utilities/colors';
import { parseNumber } from '@/core/utilities/numbers';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';
import type { CorlaProduct, Variant } from '@/records/shop/CorlaProduct';
import { usePalette } from '@/theme/styles';

const getVariantPoints = (variant?: Pick<Variant, 'metafields'>): number | undefined =>
  parseNumber(variant?.metafields?.product_variant_loyalty_point);

/** Returns the points for the whole bag. Undefined if those of any line are unknown. */
export function getBagPoints(items: readonly CorlaCartItem[] = []): number | undefined {
  const points = items.map(({ quantity, variant }) => {
    const pointsPerItem = getVariantPoints(variant);
    return pointsPerItem === undefined ? undefined : pointsPerItem * quantity;
  });
  if (points.length === 0 || points.includes(undefined)) return undefined;
  return points.reduce<number>((sum, linePoints = 0) => sum + linePoints, 0);
}

/**
 * Returns the color of points: the secondary color of the member's tier or card, or `tierColor` if only that is legible
 * on the background.
 */
export function usePointsColor(): string {
  const { secondaryHexColor, tierColor } = useTierInfo();
  const { pointsText, systemBackgroundPrimary } = usePalette();
  const tierOrCardColor = [secondaryHexColor, tierColor].find(
    (color) => color && isLegible(color, systemBackgroundPrimary),
  );
  return tierOrCardColor ?? pointsText;
}

type Props = { product: Pick<CorlaProduct, 'variants'>; variantId?: string; quantity?: number };

const LINE_HEIGHT = 13;

/**
 * The points that a purchase earns, as a range if the sizes differ. Without points an empty line, which keeps adjacent
 * rows at the same height.
 */
export function LoyaltyPoints({ product: { variants = [] }, variantId, quantity = 1 }: Props) {
  const sizes = variantId ? variants.filter(({ id }) => id === variantId) : getAvailableVariants(variants);
  const points = sizes.flatMap((variant) => getVariantPoints(variant) ?? []);
  return (
    <View style={{ minHeight: LINE_HEIGHT }}>
      {points.length > 0 && (
        <Points points={[Math.min(...points), Math.max(...points)].map((amount) => amount * quantity)} />
      )}
    </View>
  );
}

function Points({ points }: { points: readonly number[] }) {
  const color = usePointsColor();
  const amounts = new Set(points.map((value) => i18n.number(Math.abs(value))));
  const amount = i18n.string(keys.pdp.loyaltyPointsBonus, { points: [...amounts].join('–') });
  return (
    <Text color={color} lineHeight={LINE_HEIGHT} type="proxima-regular-xs">
      {`${points.some((value) => value < 0) ? '-' : '+'} ${amount}`}
    </Text>
  );
}
