import type {
  BasicProductFragment,
  CartApiLineFragment,
  MetafieldFragment,
  ProductFragment,
} from '@framework/storefront-api/fragments.generated';
import { RECOMMENDATION_NAMESPACE } from '@/commerce/storefront/metafields';
import { PRODUCT_TYPE, SHOPIFY_PRODUCT_TYPE } from '@/core/enums/products';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { cleanText } from '@/core/utilities/text';
import type { FullProduct, ListProduct } from '@/records/shop/CorlaProduct';
import { splitTitle } from './lookUps';
import { isSizeOption } from './options';
import { omitMissingMetafields, parseSwatches, toMetafieldValues } from './parseMetafields';
import { removeHiddenPrices, summarizePrices } from './priceRange';
import { toImage, toProduct } from './toProduct';

/* Converts the shop's products to the app's records. */

const isKnownType = g.enum(SHOPIFY_PRODUCT_TYPE);

/** Returns a product's type only if the app treats it in a special way. */
export const readProductType = (type: string | null | undefined) => validate(type, isKnownType);

/** Converts the product of a line in the bag, with the selected variant. The bag contains no others. */
export function toBagProduct({ product, ...merchandise }: CartApiLineFragment['merchandise']) {
  const { variants, ...shared } = toProduct(product, [merchandise]);
  const { image } = merchandise;
  return {
    ...shared,
    description: product.description,
    price: variants[0]?.price,
    originalPrice: variants[0]?.originalPrice,
    variants: variants.map((variant) => ({ ...variant, images: image ? [toImage(image)] : undefined })),
  };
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
      namespace === RECOMMENDATION_NAMESPACE &&
      key === recommendationKey &&
      !EMPTY_VALUES.includes(value.trim()),
  );
  return recommendation ? [recommendation] : metafields.filter(({ key }) => key.includes(manualKeyPart));
}

/** Converts the data that products have both in lists and on their own pages. */
function toShopProduct(product: BasicProductFragment | ProductFragment) {
  const references = omitMissingMetafields(product.metafields);
  const metafields = toMetafieldValues(references);
  const shared = toProduct(
    product,
    product.variants.edges.map(({ node }) => node),
  );
  return {
    ...shared,
    ...splitTitle(product.title),
    ...summarizePrices(shared.variants),
    bundleProductsData: references.filter(({ key }) => key.includes('bundle_product')),
    ctlProductsData: findReferences(references, 'complementary_products', 'ctl'),
    relatedProductsData: findReferences(references, 'related_products', 'related_product'),
    metafields,
    placeholderDisplayTag: metafields.placeholder_display_tag,
    productType: readProductType(product.productType),
    swatches: parseSwatches(metafields),
    vendor: product.vendor,
  };
}

/** Converts a product for lists. */
export function toListProduct(product: BasicProductFragment): ListProduct {
  const shared = toShopProduct(product);
  return removeHiddenPrices({
    ...shared,
    availableSizes: shared.options.find(isSizeOption)?.values.filter(({ isSelectable }) => isSelectable),
    cartDisclaimer: shared.metafields.cart_disclaimer,
    customDisclaimer: shared.metafields.custom_disclaimer,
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

/** Converts a product for its own page. */
export function toFullProduct(product: ProductFragment): FullProduct {
  const shared = toShopProduct(product);
  return removeHiddenPrices({
    ...shared,
    price: shared.minPrice,
    description: cleanText(product.description),
    descriptionHtml: cleanText(product.descriptionHtml),
    rawResponse: product,
    type: PRODUCT_TYPE.FULL,
    video: findVideo(product),
  });
}
