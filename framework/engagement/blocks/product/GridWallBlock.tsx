import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { Columns } from '@framework/engagement/blocks/layout/Columns';
import { getHorizontalInsets, toNumber } from '@framework/engagement/render/insets';
import { fieldsOf, readNumber, readText } from '@framework/guards/readers';
import { readBoxStyle } from '@framework/guards/viewProps';
import { memo } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { ProductsLoading } from './ProductsLoading';
import { ProductTile } from './ProductTile';
import { productsFields, useProducts } from './products';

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
