import type { CommerceImage } from '@framework/shop-records/CommerceProduct';
import { type CurrencyValue, normalizePrice, validateOriginalPrice } from '@framework/storefront-api/prices';
import { normalizers } from '@offered/framework/commerce-datasource';
import type { ProductFragment } from '@offered/framework/commerce-datasource/operations/responses.generated';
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
  images: CommerceImage[];
  /** The lowest price of the product's variants; `originalPrice` is the highest, if that differs. */
  price?: CurrencyValue;
  originalPrice?: CurrencyValue;
  tags?: string[];
};

/** Converts a recommended product. The highest price becomes the original price. */
export async function recommendedProduct(node: Node): Promise<RecommendedProduct> {
  const price = normalizePrice(node.priceRange.minVariantPrice);
  return {
    id: node.id,
    available: node.availableForSale,
    title: node.title,
    handle: node.handle,
    images: node.images.edges.map((edge) => normalizers.imageFromNode(edge.node)),
    price,
    originalPrice: validateOriginalPrice(normalizePrice(node.priceRange.maxVariantPrice), price),
    tags: validate(node.tags, isStringArray),
  };
}

export const toRecommendedProductsList = ({
  products,
}: {
  products: { edges: readonly { node: Node }[] };
}): Promise<RecommendedProduct[]> => Promise.all(products.edges.map(({ node }) => recommendedProduct(node)));
