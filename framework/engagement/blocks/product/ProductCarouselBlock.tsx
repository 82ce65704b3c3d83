import { CarouselEngine } from '@framework/engagement/blocks/carousel/CarouselEngine';
import { carouselOptions } from '@framework/engagement/blocks/carousel/CarouselRecord';
import { useSlideSize } from '@framework/engagement/blocks/carousel/useAvailableWidth';
import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { getHorizontalInsets, toNumber } from '@framework/engagement/render/insets';
import { readBoxStyle } from '@framework/guards/viewProps';
import { memo } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { ProductsLoading } from './ProductsLoading';
import { ProductTile, tileFields } from './ProductTile';
import { productsFields, useProducts } from './products';

/** Products side by side. Unlike in other carousels, widths and gaps are percentages of the window's width. */
export const ProductCarouselBlock = defineBlock(
  { ...productsFields, ...tileFields, containerStyle: readBoxStyle, options: carouselOptions },
  memo(function ProductCarouselBlock(record) {
    const { containerStyle, options = {} } = record;
    const { isLoading, products } = useProducts(record);
    const { width } = useWindowDimensions();
    const { viewProps, size } = useSlideSize(record);
    const getShare = (percent: unknown) => Math.round((toNumber(percent) * width) / 100);
    const tileWidth = getShare(options.itemWidthPercent) - getHorizontalInsets(containerStyle);
    return (
      <View {...viewProps}>
        <View style={containerStyle}>
          <CarouselEngine
            {...size}
            gap={2 * getShare(options.itemHorizontalPaddingPercent)}
            slideOptions={options}
            renderSlide={(product) => <ProductTile {...record} product={product} />}
            slides={products}
            slideWidth={options.itemWidthPercent ? tileWidth : size.slideWidth}
          />
          {isLoading && <ProductsLoading />}
        </View>
      </View>
    );
  }),
);
