import { types } from '@framework/ui-kit/style/palette';
import type { ReactNode } from 'react';
import { type StyleProp, Text, type TextStyle } from 'react-native';

export type ProductItemBrandProps = {
  brand?: string;
  brandStyle?: StyleProp<TextStyle>;
  renderBrand?: () => ReactNode;
};

export function ProductItemBrand({ brand, brandStyle, renderBrand }: ProductItemBrandProps) {
  if (renderBrand) return renderBrand();
  return brand ? (
    <Text style={[types.caption, { marginBottom: 4 }, brandStyle]}>{brand.toUpperCase()}</Text>
  ) : null;
}
