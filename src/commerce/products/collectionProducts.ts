import type { CommerceProduct } from '@framework/commerce-integration';
import type { ProductIndexFragment } from '@framework/commerce-integration/operations/responses.generated';
import { PRODUCT_TYPE } from '@/core/enums/products';
import type { ListProduct, Variant } from '@/records/shop/CorlaProduct';
import { normalizeBasicVariant } from './normalizers';
import { getVariantTitle, isSizeOption } from './options';
import {
  metafieldFragmentsToMetafieldNode,
  parseProductMetafieldNode,
  parseSwatches,
} from './parseMetafields';
import { removeHiddenPrices } from './priceRange';
import { getSharedFields } from './productMiddleware';

type CollectionPage = Pick<ProductIndexFragment, 'products'>;

/** Returns a collection's products by id, each with a list of tags. */
export const getProductMap = ({ products }: CollectionPage) =>
  new Map(products.edges.map(({ node }) => [node.id, { ...node, tags: [...(node.tags ?? [])] }]));

/** Returns a product's variants from its collection's response. */
export const variantsFromProducts = (
  { products }: CollectionPage,
  { id }: { id: string },
): Variant[] | undefined =>
  products.edges
    .find(({ node }) => node.id === id)
    ?.node.variants?.edges.map(({ node }) => ({
      ...normalizeBasicVariant(node, []),
      optionValues: Object.fromEntries(
        node.selectedOptions.map(({ name, value }) => [name, { label: value, value }]),
      ),
    }));

/** Converts the products of a collection's page, each with the sizes that are available. */
export function toCollectionProducts(
  collection: CollectionPage,
  products: readonly CommerceProduct[],
): ListProduct[] {
  const nodes = getProductMap(collection);
  return products.flatMap((product) => {
    const node = nodes.get(product.id);
    if (!node) return [];
    const variants = variantsFromProducts(collection, product)?.map((variant) => ({
      ...variant,
      title: getVariantTitle(variant.title, variant.optionValues),
    }));
    const shared = getSharedFields(node, { ...product, variants });
    const metafields = metafieldFragmentsToMetafieldNode(node.metafields);
    return removeHiddenPrices({
      ...shared,
      ...parseProductMetafieldNode(metafields),
      availableSizes: shared.options.find(isSizeOption)?.values.filter(({ isSelectable }) => isSelectable),
      swatches: parseSwatches(metafields),
      tags: node.tags,
      type: PRODUCT_TYPE.REDUCED,
    });
  });
}
