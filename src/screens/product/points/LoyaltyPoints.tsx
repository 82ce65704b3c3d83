import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { Text, type TextProps } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { getCartItems } from '@/state/selectors/cart';
import { getBagPoints, getProductPoints } from './getLoyaltyPoints';
import { usePointsColor } from './usePointsColor';

type Props = {
  product?: Pick<CorlaProduct, 'variants'>;
  variantId?: string;
  quantity?: number;
  /** Renders nothing unless the points of all items in the bag are known. */
  requireCartLoyaltyPoints?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  textProps?: Partial<TextProps>;
};

const LINE_HEIGHT = 13;

/** The points that a purchase earns, or an empty line, which keeps adjacent rows at the same height. */
export function LoyaltyPoints({
  product,
  variantId,
  quantity = 1,
  requireCartLoyaltyPoints = false,
  containerStyle,
  textProps,
}: Props) {
  const areBagPointsKnown = getBagPoints(useSelector(getCartItems)) !== undefined;
  if (requireCartLoyaltyPoints && !areBagPointsKnown) return null;
  const points = product && getProductPoints(product, variantId);
  return (
    <View style={[{ minHeight: LINE_HEIGHT }, containerStyle]}>
      {points && <Points points={points.map((amount) => amount * quantity)} {...textProps} />}
    </View>
  );
}

function Points({ points, ...textProps }: { points: readonly number[] } & Partial<TextProps>) {
  const color = usePointsColor();
  const amounts = new Set(points.map((value) => i18n.number(Math.abs(value))));
  const amount = i18n.string(keys.pdp.loyaltyPointsBonus, { points: [...amounts].join('–') });
  return (
    <Text color={color} lineHeight={LINE_HEIGHT} type="proxima-regular-xs" {...textProps}>
      {`${points.some((value) => value < 0) ? '-' : '+'} ${amount}`}
    </Text>
  );
}
