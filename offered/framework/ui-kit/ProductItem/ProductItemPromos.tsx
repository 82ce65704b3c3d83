import { types } from '@framework/ui-kit/style/palette';
import { Text } from '@platform/media/text';
import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { weights } from '../style';

export type ProductItemPromosProps = {
  promotions?: readonly string[];
  /** Shown if `promotions` is not set. */
  promos?: readonly string[];
  promoStyle?: StyleProp<TextStyle>;
  promoContainerStyle?: StyleProp<ViewStyle>;
  renderPromos?: () => ReactNode;
};

export function ProductItemPromos({
  promoContainerStyle,
  promos,
  promoStyle,
  promotions = promos,
  renderPromos,
}: ProductItemPromosProps) {
  if (renderPromos) return renderPromos();
  if (!promotions?.length) return null;
  return (
    <View style={[{ marginBottom: 10 }, promoContainerStyle]}>
      {promotions.map((promotion, index) => (
        <Text
          // biome-ignore lint/suspicious/noArrayIndexKey: two promotions may have the same text.
          key={index}
          style={[types.caption, weights.light, { fontStyle: 'italic' }, promoStyle]}
        >
          {promotion}
        </Text>
      ))}
    </View>
  );
}
