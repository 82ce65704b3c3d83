import { ProductItem } from '@framework/ui-kit/ProductItem/ProductItem';
import { getVariantText } from './getVariantText';
import type { ProductIndexGridProps } from './ProductIndexGridProps';
import type { ListedProduct } from './ProductIndexRecord';
import { ProductIndexStyles } from './ProductIndexStyles';

type Props = { product: ListedProduct; props: ProductIndexGridProps };

export function ProductTile({ product, props: { onPress, productItemProps, renderProductItem } }: Props) {
  if (renderProductItem) return renderProductItem(product);
  const { brand, images, originalPrice, price, promotions, review, title } = product;
  return (
    <ProductItem
      brand={brand}
      images={images}
      imageStyle={ProductIndexStyles.productImage}
      onPress={onPress(product)}
      originalPrice={originalPrice}
      price={price}
      promos={promotions}
      review={review}
      style={ProductIndexStyles.productItem}
      title={title}
      variantText={getVariantText(product)}
      {...productItemProps}
    />
  );
}
