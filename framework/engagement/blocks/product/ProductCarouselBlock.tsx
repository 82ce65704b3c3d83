import { CarouselEngine } from '@framework/engagement/blocks/carousel/CarouselEngine';
import type { CarouselOptions } from '@framework/engagement/blocks/carousel/CarouselRecord';
import { getSideInsets, toNumber } from '@framework/engagement/render/insets';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { ProductsLoading } from './ProductsLoading';
import { ProductTile, type TileRecord } from './ProductTile';
import { type ProductsRecord, useProducts } from './products';

type Props = ProductsRecord &
  TileRecord & { containerStyle?: StyleProp<ViewStyle>; options?: CarouselOptions };

/** Products side by side. Unlike in other carousels, the gap between them is a share of the window as well. */
export function ProductCarouselBlock({ containerStyle, options = {}, ...record }: Props) {
  const { isLoading, products } = useProducts(record);
  const { width } = useWindowDimensions();
  const overhang = getSideInsets(StyleSheet.flatten(containerStyle));
  const insets = overhang.left + overhang.right;
  const getShare = (percent: unknown) => Math.round((toNumber(percent) * width) / 100);
  const tileWidth = getShare(options.itemWidthPercent) - insets;
  return (
    <View style={containerStyle}>
      <CarouselEngine
        gap={2 * getShare(options.itemHorizontalPaddingPercent)}
        look={options}
        overhang={overhang}
        renderSlide={(product) => <ProductTile {...record} product={product} />}
        slides={products}
        slideWidth={tileWidth}
        sliderWidth={width - insets}
      />
      {isLoading && <ProductsLoading />}
    </View>
  );
}
