import type { ProductFragment } from '../operations/responses.generated';
import { toLegacyImage } from './toLegacyImage';
import { toLegacyOptions } from './toLegacyOptions';
import { toLegacyVariant, type VariantNode } from './toLegacyVariant';

type LineProduct = Pick<ProductFragment, 'handle' | 'vendor' | 'description' | 'images' | 'options'> &
  Partial<Pick<ProductFragment, 'totalInventory'>>;

/** The variant in a line of a cart or an order. Null once it is no longer sold. */
type LineVariant = VariantNode & { product: LineProduct };

function lineImages({ image, product }: LineVariant) {
  const nodes = image?.originalSrc ? [image] : product.images.edges.map(({ node }) => node);
  return nodes.map(toLegacyImage);
}

/** Returns the fields of a line that describe its product. */
export function getLineProductFields(lineVariant: LineVariant | null) {
  const product = lineVariant?.product;
  return {
    handle: product?.handle ?? '',
    brand: product?.vendor,
    description: product?.description,
    images: lineVariant ? lineImages(lineVariant) : [],
    available: lineVariant?.availableForSale,
    options:
      lineVariant && product?.options.length ? toLegacyOptions(product.options, [lineVariant]) : undefined,
    variants: lineVariant ? [toLegacyVariant(lineVariant)] : undefined,
    inventory: {
      orderable: lineVariant?.availableForSale ?? false,
      stock: product?.totalInventory ?? undefined,
    },
  };
}
