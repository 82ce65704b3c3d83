import {
  type CommerceProduct,
  normalizeBasicProduct,
  normalizePrice,
  normalizeProduct,
  selectOptionValues,
  validateOriginalPrice,
} from '@framework/commerce-integration';
import type {
  BasicProductFragment,
  BasicVariantFragment,
} from '@framework/commerce-integration/operations/responses.generated';
import type { ProductFragment, VariantFragment } from '@framework/storefront-api/fragments.generated';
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
import type { FullProduct, ListProduct, ProductOption, Variant } from '@/records/shop/CorlaProduct';
import type { MetafieldFragment } from '@/records/shop/Metafield';
import { getVariantTitle, markSelectable } from './options';
import { metafieldFragmentsToMetafieldNode, omitMissingMetafields, parseSwatches } from './parseMetafields';
import { readPrices, removeHiddenPrices } from './priceRange';
import { splitTitle } from './titles';

/* Converts the shop's products to the app's records. Those of collections are in `collectionPage.ts`. */

type RawProduct = BasicProductFragment | ProductFragment;
type RawVariant = BasicVariantFragment | VariantFragment;
type Normalized = Omit<CommerceProduct, 'variants'> & { variants?: Variant[] };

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

export function normalizeBasicVariant(variant: RawVariant, options: readonly ProductOption[]): Variant {
  const price = normalizePrice(variant.priceV2);
  return {
    id: variant.id,
    title: variant.title,
    price,
    originalPrice: validateOriginalPrice(normalizePrice(variant.compareAtPriceV2), price),
    optionValues: selectOptionValues(variant.selectedOptions, options),
    available: variant.availableForSale,
  };
}

function toVariant(variant: RawVariant, options: readonly ProductOption[]): Variant {
  const normalized = normalizeBasicVariant(variant, options);
  return {
    ...normalized,
    title: getVariantTitle(normalized.title, normalized.optionValues),
    metafields: metafieldFragmentsToMetafieldNode('metafields' in variant ? variant.metafields : undefined),
  };
}

function getMetafieldData({ metafields }: RawProduct) {
  const existing = omitMissingMetafields(metafields);
  const metafieldsByKey = metafieldFragmentsToMetafieldNode(existing);
  return {
    metafields: metafieldsByKey,
    bundleProductsData: existing.filter(({ key }) => key.includes('bundle_product')),
    ctlProductsData: findReferences(existing, SHOPIFY_DISCOVERY_COMPLEMENTARY_PRODUCTS_KEY, 'ctl'),
    relatedProductsData: findReferences(existing, SHOPIFY_DISCOVERY_RELATED_PRODUCTS_KEY, 'related_product'),
    placeholderDisplayTag: metafieldsByKey.placeholder_display_tag,
    swatches: parseSwatches(metafieldsByKey),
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
    ...getMetafieldData(rawProduct),
    description: applyIfValid(normalized.description, cleanText),
    rawResponse: rawProduct,
    type: PRODUCT_TYPE.REDUCED,
    variants: rawProduct.variants?.edges.map((edge) => toVariant(edge.node, shared.options)),
  });
}

/** Converts a product for lists. */
export function toListProduct(rawProduct: BasicProductFragment): ListProduct {
  const normalized = normalizeBasicProduct(rawProduct);
  const variants = rawProduct.variants?.edges.map(({ node }) =>
    normalizeBasicVariant(node, normalized.options),
  );
  return toReduced(rawProduct, { ...normalized, variants });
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
  const normalized = normalizeProduct(rawProduct);
  const reduced = toReduced(rawProduct, normalized);
  return {
    ...reduced,
    description: reduced.description ?? '',
    descriptionHtml: cleanText(rawProduct.descriptionHtml),
    price: reduced.minPrice,
    type: PRODUCT_TYPE.FULL,
    variants: reduced.variants ?? normalized.variants,
    video: findVideo(rawProduct),
  };
}
