import { normalizers } from '@framework/offered/commerce-datasource';
import type { ProductFragment } from '@framework/offered/commerce-datasource/operations/responses.generated';
import type { LegacyImage } from '@framework/shop-records/legacy/LegacyProduct';
import { type CurrencyValue, validateOriginalPrice } from '@framework/storefront-api/prices';
import { readPriceRange } from '@/commerce/products/priceRange';
import { isStringArray } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';

type Node = Pick<
  ProductFragment,
  'availableForSale' | 'handle' | 'id' | 'images' | 'priceRange' | 'tags' | 'title'
>;

export type RecommendedProduct = {
  id: string;
  available: boolean;
  title: string;
  handle: string;
  images: LegacyImage[];
  /** The lowest price of the product's variants; `originalPrice` is the highest, if that differs. */
  price?: CurrencyValue;
  originalPrice?: CurrencyValue;
  tags?: string[];
};

/** Converts a recommended product. The highest price becomes the original price. */
export async function recommendedProduct(node: Node): Promise<RecommendedProduct> {
  const { maxPrice, minPrice } = readPriceRange(node);
  return {
    id: node.id,
    available: node.availableForSale,
    title: node.title,
    handle: node.handle,
    images: node.images.edges.map((edge) => normalizers.imageFromNode(edge.node)),
    price: minPrice,
    originalPrice: validateOriginalPrice(maxPrice, minPrice),
    tags: validate(node.tags, isStringArray),
  };
}

export const toRecommendedProductsList = ({
  products,
}: {
  products: { edges: readonly { node: Node }[] };
}): Promise<RecommendedProduct[]> => Promise.all(products.edges.map(({ node }) => recommendedProduct(node)));
