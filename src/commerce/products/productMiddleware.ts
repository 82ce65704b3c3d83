import type { CommerceProduct, FullCommerceProduct } from '@framework/commerce-integration';
import type { ProductFragment } from '@framework/storefront-api/fragments.generated';
import {
  SHOPIFY_DISCOVERY_COMPLEMENTARY_PRODUCTS_KEY,
  SHOPIFY_DISCOVERY_PRODUCT_RECOMMENDATION_NAMESPACE,
  SHOPIFY_DISCOVERY_RELATED_PRODUCTS_KEY,
} from '@/commerce/storefront/metafields';
import { PRODUCT_TYPE, SHOPIFY_PRODUCT_TYPE } from '@/core/enums/products';
import { enumGuard } from '@/core/guards/guards';
import { validate } from '@/core/guards/validate';
import { applyIfValid } from '@/core/utilities/applyIfValid';
import { cleanText } from '@/core/utilities/text';
import type { FullProduct, ProductOption, Variant } from '@/records/shop/CorlaProduct';
import type { MetafieldFragment } from '@/records/shop/Metafield';
import { normalizeBasicVariant, type RawProduct, type RawVariant } from './normalizers';
import { getVariantTitle, markSelectable } from './options';
import { metafieldFragmentsToMetafieldNode, omitMissingMetafields, parseSwatches } from './parseMetafields';
import { readPrices, removeHiddenPrices } from './priceRange';
import { splitTitle } from './titles';

/* Converts the shop's products to the app's records. */

type Normalized = Omit<CommerceProduct, 'variants'> & { variants?: Variant[]; rawResponse?: object };

const isKnownType = enumGuard(SHOPIFY_PRODUCT_TYPE);

/** Returns a product's type only if the app treats it in a special way. */
export const readProductType = (type: string | null | undefined) => validate(type, isKnownType);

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

function toVariant(variant: RawVariant, options: readonly ProductOption[]): Variant {
  const normalized = normalizeBasicVariant(variant, options);
  return {
    ...normalized,
    title: getVariantTitle(normalized.title, normalized.optionValues),
    metafields: metafieldFragmentsToMetafieldNode('metafields' in variant ? variant.metafields : undefined),
  };
}

function getMetafieldData({ metafields, variants }: RawProduct, options: readonly ProductOption[]) {
  const existing = omitMissingMetafields(metafields);
  const metafieldsByKey = metafieldFragmentsToMetafieldNode(existing);
  return {
    metafields: metafieldsByKey,
    bundleProductsData: existing.filter(({ key }) => key.includes('bundle_product')),
    ctlProductsData: findReferences(existing, SHOPIFY_DISCOVERY_COMPLEMENTARY_PRODUCTS_KEY, 'ctl'),
    relatedProductsData: findReferences(existing, SHOPIFY_DISCOVERY_RELATED_PRODUCTS_KEY, 'related_product'),
    placeholderDisplayTag: metafieldsByKey.placeholder_display_tag,
    swatches: parseSwatches(metafieldsByKey),
    variants: variants?.edges.map((edge) => toVariant(edge.node, options)),
  };
}

/** Returns the data that products have everywhere: in collections, in other lists and on their own pages. */
export const getSharedFields = (rawProduct: RawProduct, normalized: Normalized) => ({
  ...normalized,
  ...splitTitle(rawProduct.title),
  ...readPrices(rawProduct, normalized.variants),
  available: rawProduct.availableForSale,
  options: markSelectable(normalized.options, normalized.variants),
  productType: readProductType(rawProduct.productType),
  tags: rawProduct.tags?.length ? [...rawProduct.tags] : undefined,
  vendor: rawProduct.vendor,
});

function toReduced(rawProduct: RawProduct, normalized: Normalized) {
  const shared = getSharedFields(rawProduct, normalized);
  return removeHiddenPrices({
    ...shared,
    ...(rawProduct.metafields?.length && getMetafieldData(rawProduct, shared.options)),
    description: applyIfValid(normalized.description, cleanText),
    type: PRODUCT_TYPE.REDUCED,
  });
}

/** Index of the displayed size among a video's sources. */
const VIDEO_SOURCE = 3;

/** Returns the URL of a product's video, which must be the last of its media. */
function findVideo({ media }: ProductFragment): string | undefined {
  const last = media.edges.at(-1)?.node;
  return last?.__typename === 'Video' ? last.sources[VIDEO_SOURCE]?.url : undefined;
}

function toFull(
  rawProduct: ProductFragment,
  normalized: FullCommerceProduct & { rawResponse?: object },
): FullProduct {
  const { variants = normalized.variants, ...product } = toReduced(rawProduct, normalized);
  return {
    ...product,
    description: product.description ?? '',
    descriptionHtml: cleanText(rawProduct.descriptionHtml),
    price: product.minPrice,
    type: PRODUCT_TYPE.FULL,
    variants,
    video: findVideo(rawProduct),
  };
}

/** Returns the function that converts products for lists. */
export const buildCommonProductMiddleware = async () => toReduced;

/** Returns the function that converts a product for its own page. */
export const buildProductMiddleware = async () => toFull;
