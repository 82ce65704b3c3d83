import type { CommerceProduct } from '@framework/commerce-integration';
import type {
  BasicProductFragment,
  ProductIndexFragment,
} from '@framework/commerce-integration/operations/responses.generated';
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

/** Returns the variants of a collection's product, whose option values are plain texts. */
const toVariants = ({ variants }: BasicProductFragment): Variant[] | undefined =>
  variants?.edges.map(({ node }) => {
    const optionValues = Object.fromEntries(
      node.selectedOptions.map(({ name, value }) => [name, { label: value, value }]),
    );
    return {
      ...normalizeBasicVariant(node, []),
      optionValues,
      title: getVariantTitle(node.title, optionValues),
    };
  });

/** Converts the products of a collection's page, each with the sizes that are available. */
export function toCollectionProducts(
  collection: CollectionPage,
  products: readonly CommerceProduct[],
): ListProduct[] {
  const nodes = new Map(collection.products.edges.map(({ node }) => [node.id, node]));
  return products.flatMap((product) => {
    const node = nodes.get(product.id);
    if (!node) return [];
    const shared = getSharedFields(node, { ...product, variants: toVariants(node) });
    const metafields = metafieldFragmentsToMetafieldNode(node.metafields);
    return removeHiddenPrices({
      ...shared,
      ...parseProductMetafieldNode(metafields),
      availableSizes: shared.options.find(isSizeOption)?.values.filter(({ isSelectable }) => isSelectable),
      swatches: parseSwatches(metafields),
      tags: [...(node.tags ?? [])],
      type: PRODUCT_TYPE.REDUCED,
    });
  });
}
