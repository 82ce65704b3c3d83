import type { ProductIndexGridProps } from '@offered/framework/app-builder/listing/ProductIndexGridProps';
import { ProductItem } from '@offered/framework/ui-kit/ProductItem/ProductItem';
import pluralize from 'pluralize';
import type { ListedProduct } from './ProductIndexRecord';
import { ProductIndexStyles } from './ProductIndexStyles';

/**
 * Describes how many values each option of a product has, such as "3 Colors". Options with a single value are omitted.
 */
const getVariantText = ({ options = [] }: Pick<ListedProduct, 'options'>): string =>
  options
    .filter(({ values }) => values.length > 1)
    .map(({ name, values }) => `${values.length} ${pluralize(name)}`)
    .join(' ');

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
