import { Text } from '@platform/media/text';
import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

export type ProductItemVariantProps = {
  variantText?: string;
  variantTextStyle?: StyleProp<TextStyle>;
  renderVariantText?: () => ReactNode;
};

export function ProductItemVariant({
  renderVariantText,
  variantText,
  variantTextStyle,
}: ProductItemVariantProps) {
  if (renderVariantText) return renderVariantText();
  return variantText ? <Text style={[{ fontSize: 12 }, variantTextStyle]}>{variantText}</Text> : null;
}
