import type { CommerceProduct } from '@framework/shop-records/product/CommerceProduct';
import { normalizeBasicProduct } from '@framework/shop-records/product/normalizeBasicProduct';
import { normalizeProduct } from '@framework/shop-records/product/normalizeProduct';
import { selectOptionValues } from '@framework/shop-records/product/normalizeVariant';
import type {
  BasicProductFragment,
  BasicVariantFragment,
  ProductFragment,
  VariantFragment,
} from '@framework/storefront-api/fragments.generated';
import { normalizePrice, validateOriginalPrice } from '@framework/storefront-api/prices';
import {
  SHOPIFY_DISCOVERY_COMPLEMENTARY_PRODUCTS_KEY,
  SHOPIFY_DISCOVERY_PRODUCT_RECOMMENDATION_NAMESPACE,
  SHOPIFY_DISCOVERY_RELATED_PRODUCTS_KEY,
} from '@/commerce/storefront/metafields';
import { PRODUCT_TYPE, SHOPIFY_PRODUCT_TYPE } from '@/core/enums/products';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { cleanText } from '@/core/utilities/text';
import type { FullProduct, ListProduct, Variant } from '@/records/shop/CorlaProduct';
import type { MetafieldFragment } from '@/records/shop/Metafield';
import { getVariantTitle, isSizeOption, markSelectable } from './options';
import { metafieldFragmentsToMetafieldNode, omitMissingMetafields, parseSwatches } from './parseMetafields';
import { readPrices, removeHiddenPrices } from './priceRange';
import { splitTitle } from './titles';

/* Converts the shop's products to the app's records. */

const isKnownType = g.enum(SHOPIFY_PRODUCT_TYPE);

/** Returns a product's type only if the app treats it in a special way. */
export const readProductType = (type: string | null | undefined) => validate(type, isKnownType);

function toVariant(
  variant: BasicVariantFragment | VariantFragment,
  optionValues: Variant['optionValues'],
): Variant {
  const price = normalizePrice(variant.priceV2);
  return {
    id: variant.id,
    title: getVariantTitle(variant.title, optionValues),
    price,
    originalPrice: validateOriginalPrice(normalizePrice(variant.compareAtPriceV2), price),
    optionValues,
    available: variant.availableForSale,
  };
}

/** Returns the data that products have both in lists and on their own pages. */
function getSharedFields(
  rawProduct: BasicProductFragment | ProductFragment,
  normalized: Omit<CommerceProduct, 'variants'> & { variants?: Variant[] },
) {
  const metafields = metafieldFragmentsToMetafieldNode(rawProduct.metafields);
  const references = omitMissingMetafields(rawProduct.metafields);
  return {
    ...normalized,
    bundleProductsData: references.filter(({ key }) => key.includes('bundle_product')),
    ctlProductsData: findReferences(references, SHOPIFY_DISCOVERY_COMPLEMENTARY_PRODUCTS_KEY, 'ctl'),
    relatedProductsData: findReferences(
      references,
      SHOPIFY_DISCOVERY_RELATED_PRODUCTS_KEY,
      'related_product',
    ),
    ...splitTitle(rawProduct.title),
    ...readPrices(rawProduct, normalized.variants),
    available: rawProduct.availableForSale,
    metafields,
    options: markSelectable(normalized.options, normalized.variants),
    placeholderDisplayTag: metafields.placeholder_display_tag,
    productType: readProductType(rawProduct.productType),
    swatches: parseSwatches(metafields),
    vendor: rawProduct.vendor,
  };
}

/** Converts a product for lists. */
export function toListProduct(rawProduct: BasicProductFragment): ListProduct {
  const variants = rawProduct.variants?.edges.map(({ node }) =>
    toVariant(
      node,
      Object.fromEntries(node.selectedOptions.map(({ name, value }) => [name, { label: value, value }])),
    ),
  );
  const shared = getSharedFields(rawProduct, { ...normalizeBasicProduct(rawProduct), variants });
  return removeHiddenPrices({
    ...shared,
    availableSizes: shared.options.find(isSizeOption)?.values.filter(({ isSelectable }) => isSelectable),
    cartDisclaimer: shared.metafields.cart_disclaimer,
    customDisclaimer: shared.metafields.custom_disclaimer,
    tags: [...(rawProduct.tags ?? [])],
    type: PRODUCT_TYPE.REDUCED,
  });
}

const EMPTY_VALUES = ['', '[]', 'null'];

/**
 * Finds the metafields with related products: the shop's automatic recommendation, or else those filled in by editors,
 * with one product each.
 */
function findReferences(
  metafields: readonly MetafieldFragment[],
  recommendationKey: string,
  manualKeyPart: string,
) {
  const recommendation = metafields.find(
    ({ namespace, key, value }) =>
      namespace === SHOPIFY_DISCOVERY_PRODUCT_RECOMMENDATION_NAMESPACE &&
      key === recommendationKey &&
      !EMPTY_VALUES.includes(value.trim()),
  );
  return recommendation ? [recommendation] : metafields.filter(({ key }) => key.includes(manualKeyPart));
}

/** Index of the displayed size among a video's sources. */
const VIDEO_SOURCE = 3;

/** Returns the URL of a product's video, which must be the last of its media. */
function findVideo({ media }: ProductFragment): string | undefined {
  const last = media.edges.at(-1)?.node;
  return last?.__typename === 'Video' ? last.sources[VIDEO_SOURCE]?.url : undefined;
}

/** Converts a product for its own page. */
export function toFullProduct(rawProduct: ProductFragment): FullProduct {
  const shared = getSharedFields(rawProduct, normalizeProduct(rawProduct));
  return removeHiddenPrices({
    ...shared,
    price: shared.minPrice,
    description: cleanText(rawProduct.description),
    descriptionHtml: cleanText(rawProduct.descriptionHtml),
    rawResponse: rawProduct,
    tags: rawProduct.tags?.length ? [...rawProduct.tags] : undefined,
    type: PRODUCT_TYPE.FULL,
    variants: rawProduct.variants.edges.map(({ node }) => ({
      ...toVariant(node, selectOptionValues(node.selectedOptions, shared.options)),
      metafields: metafieldFragmentsToMetafieldNode(node.metafields),
    })),
    video: findVideo(rawProduct),
  });
}
