import type { ProductFragment } from '@framework/storefront-api/fragments.generated';
import { getOptions } from './getOptions';
import { imageFromNode } from './imageFromNode';
import { type VariantNode, variant } from './variant';

type LineProduct = Pick<ProductFragment, 'handle' | 'vendor' | 'description' | 'images' | 'options'> &
  Partial<Pick<ProductFragment, 'totalInventory'>>;

/** The product in a line of a cart or an order. It is null once the variant is no longer sold. */
type LineVariant = VariantNode & { product: LineProduct };

function lineImages({ image, product }: LineVariant) {
  const nodes = image?.originalSrc ? [image] : product.images.edges.map(({ node }) => node);
  return nodes.map(imageFromNode);
}

/** The fields of a line that describe its product. */
export function lineGoods(held: LineVariant | null) {
  const product = held?.product;
  return {
    handle: product?.handle ?? '',
    brand: product?.vendor,
    description: product?.description,
    images: held ? lineImages(held) : [],
    available: held?.availableForSale,
    options: held && product?.options.length ? getOptions(product.options, [held]) : undefined,
    variants: held ? [variant(held)] : undefined,
    inventory: { orderable: held?.availableForSale ?? false, stock: product?.totalInventory ?? undefined },
  };
}
