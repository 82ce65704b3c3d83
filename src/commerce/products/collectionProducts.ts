import type { CommerceProduct } from '@framework/commerce-integration';
import type {
  BasicProductFragment,
  ProductIndexFragment,
} from '@framework/commerce-integration/operations/responses.generated';
import { PRODUCT_TYPE } from '@/core/enums/products';
import type { ListProduct, Variant } from '@/records/shop/CorlaProduct';
import { normalizeVariantPrices } from './normalizers';
import { getVariantTitle, isSizeOption, markSelectable } from './options';
import {
  metafieldFragmentsToMetafieldNode,
  parseProductMetafieldNode,
  parseSwatches,
} from './parseMetafields';
import { readPrices, removeHiddenPrices } from './priceRange';
import { readProductType } from './productMiddleware';
import { splitTitle } from './titles';

type CollectionPage = Pick<ProductIndexFragment, 'products'>;

const findNode = ({ products }: CollectionPage, id: string): BasicProductFragment | undefined =>
  products.edges.find(({ node }) => node.id === id)?.node;

/** Returns the type, tags and brand of a collection's products, by id. */
export const getProductMap = ({ products }: CollectionPage) =>
  new Map(
    products.edges.map(({ node: { id, productType, tags, vendor } }) => [
      id,
      { productType, tags: [...(tags ?? [])], vendor },
    ]),
  );

/** Returns a product's variants from its collection's response. */
export const variantsFromProducts = (
  collection: CollectionPage,
  { id }: { id: string },
): Variant[] | undefined =>
  findNode(collection, id)?.variants?.edges.map(({ node }) => ({
    available: node.availableForSale,
    id: node.id,
    optionValues: Object.fromEntries(
      node.selectedOptions.map(({ name, value }) => [name, { label: value, value }]),
    ),
    ...normalizeVariantPrices(node),
    title: node.title,
  }));

/** Converts the products of a collection's page, each with the sizes that are available. */
export function toCollectionProducts(
  collection: CollectionPage,
  products: readonly CommerceProduct[],
): ListProduct[] {
  const details = getProductMap(collection);
  return products.map((product) => {
    const node = findNode(collection, product.id);
    const variants: Variant[] | undefined = product.variants?.length
      ? product.variants
      : variantsFromProducts(collection, product);
    const options = markSelectable(product.options, variants);
    const metafields = metafieldFragmentsToMetafieldNode(node?.metafields);
    const { productType, tags, vendor } = details.get(product.id) ?? {};
    return removeHiddenPrices({
      ...product,
      ...parseProductMetafieldNode(metafields),
      ...splitTitle(product.title),
      ...(node && readPrices(node, variants)),
      available: node?.availableForSale ?? false,
      availableSizes: options.find(isSizeOption)?.values.filter(({ isSelectable }) => isSelectable),
      options,
      productType: readProductType(productType),
      swatches: parseSwatches(metafields),
      tags,
      type: PRODUCT_TYPE.REDUCED,
      variants: variants?.map((variant) => ({
        ...variant,
        title: getVariantTitle(variant.title, variant.optionValues),
      })),
      vendor,
    });
  });
}
