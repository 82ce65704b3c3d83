import { Swatches, type SwatchesProps } from '@offered/framework/ui-kit/Swatches/Swatches';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type ProductItemSwatchesProps = {
  swatchItems?: SwatchesProps['items'];
  swatchStyle?: StyleProp<ViewStyle>;
  swatchesProps?: Partial<SwatchesProps>;
  renderSwatches?: () => ReactNode;
};

export function ProductItemSwatches({
  renderSwatches,
  swatchesProps,
  swatchItems,
  swatchStyle,
}: ProductItemSwatchesProps) {
  if (renderSwatches) return renderSwatches();
  return swatchItems ? (
    <Swatches items={swatchItems} style={[{ marginBottom: 10 }, swatchStyle]} {...swatchesProps} />
  ) : null;
}
