import { View } from 'react-native';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { getProductPoints } from './getLoyaltyPoints';
import { usePointsColor } from './usePointsColor';

type Props = { product: Pick<CorlaProduct, 'variants'>; variantId?: string; quantity?: number };

const LINE_HEIGHT = 13;

/** The points that a purchase earns, or an empty line, which keeps adjacent rows at the same height. */
export function LoyaltyPoints({ product, variantId, quantity = 1 }: Props) {
  const points = getProductPoints(product, variantId);
  return (
    <View style={{ minHeight: LINE_HEIGHT }}>
      {points && <Points points={points.map((amount) => amount * quantity)} />}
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
