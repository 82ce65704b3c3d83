import { types } from '@framework/ui-kit/style/palette';
import { Text } from '@platform/media/text';
import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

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
