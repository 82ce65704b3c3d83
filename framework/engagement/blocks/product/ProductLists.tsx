import { CarouselEngine } from '@framework/engagement/blocks/carousel/CarouselEngine';
import { carouselOptions } from '@framework/engagement/blocks/carousel/CarouselRecord';
import { useSlideSize } from '@framework/engagement/blocks/carousel/slides';
import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { Columns } from '@framework/engagement/blocks/layout/Columns';
import { getHorizontalInsets, toNumber } from '@framework/engagement/render/insets';
import { fieldsOf, readNumber, readText } from '@framework/guards/readers';
import { readBoxStyle } from '@framework/guards/viewProps';
import { memo } from 'react';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';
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

/** Products in two columns. */
export const GridWallBlock = defineBlock(
  {
    ...productsFields,
    deepLinkUrl: readText,
    containerStyle: readBoxStyle,
    options: fieldsOf({ spaceBetweenHorizontal: readNumber, spaceBetweenVertical: readNumber }),
  },
  memo(function GridWallBlock({ containerStyle, deepLinkUrl, options, ...record }) {
    const { isLoading, products } = useProducts(record);
    const { width } = useWindowDimensions();
    return (
      <View style={containerStyle}>
        <Columns
          items={products}
          renderCell={(product) => (
            <ProductTile deepLinkUrl={deepLinkUrl} key={product.productId} product={product} />
          )}
          columnGap={toNumber(options?.spaceBetweenHorizontal)}
          columns={2}
          rowGap={toNumber(options?.spaceBetweenVertical)}
          width={width - getHorizontalInsets(containerStyle)}
        />
        {isLoading && <ProductsLoading />}
      </View>
    );
  }),
);

/** The spinner in place of products that are still loading. */
const ProductsLoading = () => (
  <View pointerEvents="none" style={styles.container}>
    <ActivityIndicator color="rgba(0, 0, 0, 0.5)" />
  </View>
);

const styles = StyleSheet.create({ container: { ...StyleSheet.absoluteFill, justifyContent: 'center' } });
