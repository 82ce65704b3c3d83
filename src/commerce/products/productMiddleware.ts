import type { CommerceProduct, FullCommerceProduct } from '@framework/commerce-integration';
import type { ProductFragment } from '@framework/storefront-api/fragments.generated';
import {
  SHOPIFY_DISCOVERY_COMPLEMENTARY_PRODUCTS_KEY,
  SHOPIFY_DISCOVERY_PRODUCT_RECOMMENDATION_NAMESPACE,
  SHOPIFY_DISCOVERY_RELATED_PRODUCTS_KEY,
} from '@/commerce/storefront/metafields';
import { PRODUCT_TYPE, SHOPIFY_PRODUCT_TYPE } from '@/core/enums/products';
import { enumGuard } from '@/core/guards/flat';
import { validate } from '@/core/guards/validate';
import { applyIfValid } from '@/core/utilities/application';
import { cleanText } from '@/core/utilities/text';
import type { ListProduct, PageProduct, ProductOption, Variant } from '@/records/shop/CorlaProduct';
import type { MetafieldFragment } from '@/records/shop/Metafield';
import { metafieldFragmentsToMetafieldNode, parseSwatches, presentMetafields } from './metafields';
import { normalizeBasicVariant, type RawProduct, type RawVariant } from './normalizers';
import { markSelectable, titleVariant } from './options';
import { hidePrices, readPrices } from './priceRange';
import { splitTitle } from './titles';

type Normalized = Omit<CommerceProduct, 'variants'> & { variants?: Variant[]; rawResponse?: object };

const isKnownType = enumGuard(SHOPIFY_PRODUCT_TYPE);

/** Only types that change how a product is handled are kept. */
export const readProductType = (type: string | null | undefined) => validate(type, isKnownType);

const EMPTY_VALUES = ['', '[]', 'null'];

/**
 * The metafields that name products of one kind: the shop's own recommendation where there is one, else those that
 * were filled in by hand, one product each.
 */
function findReferences(metafields: readonly MetafieldFragment[], recommended: string, byHand: string) {
  const found = metafields.find(
    ({ namespace, key, value }) =>
      namespace === SHOPIFY_DISCOVERY_PRODUCT_RECOMMENDATION_NAMESPACE &&
      key === recommended &&
      !EMPTY_VALUES.includes(value.trim()),
  );
  return found ? [found] : metafields.filter(({ key }) => key.includes(byHand));
}

function toVariant(variant: RawVariant, options: readonly ProductOption[]): Variant {
  const normalized = normalizeBasicVariant(variant, options);
  return {
    ...normalized,
    title: titleVariant(normalized.title, normalized.optionValues),
    metafields: metafieldFragmentsToMetafieldNode('metafields' in variant ? variant.metafields : undefined),
  };
}

/** What only a product's metafields tell. */
function readMetafields({ metafields, variants }: RawProduct, options: readonly ProductOption[]) {
  const present = presentMetafields(metafields);
  const node = metafieldFragmentsToMetafieldNode(present);
  return {
    metafields: node,
    bundleProductsData: present.filter(({ key }) => key.includes('bundle_product')),
    ctlProductsData: findReferences(present, SHOPIFY_DISCOVERY_COMPLEMENTARY_PRODUCTS_KEY, 'ctl'),
    relatedProductsData: findReferences(present, SHOPIFY_DISCOVERY_RELATED_PRODUCTS_KEY, 'related_product'),
    placeholderDisplayTag: node.placeholder_display_tag,
    swatches: parseSwatches(node),
    variants: variants?.edges.map((edge) => toVariant(edge.node, options)),
  };
}

/** What lists and pages tell alike. */
function readProduct(rawProduct: RawProduct, normalized: Normalized) {
  const options = markSelectable(normalized.options, normalized.variants);
  return hidePrices({
    ...normalized,
    ...splitTitle(rawProduct.title),
    ...readPrices(rawProduct, normalized.variants),
    available: rawProduct.availableForSale,
    options,
    productType: readProductType(rawProduct.productType),
    tags: rawProduct.tags?.length ? [...rawProduct.tags] : undefined,
    vendor: rawProduct.vendor,
    ...(rawProduct.metafields?.length && readMetafields(rawProduct, options)),
  });
}

const toReduced = (rawProduct: RawProduct, normalized: Normalized): ListProduct => ({
  ...readProduct(rawProduct, normalized),
  description: applyIfValid(normalized.description, cleanText),
  type: PRODUCT_TYPE.REDUCED,
});

/** Of the sizes that the shop makes of a film, this is the one shown. */
const FILM_SOURCE = 3;

/** Only a film that stands last counts. */
function findVideo({ media }: ProductFragment): string | undefined {
  const last = media.edges.at(-1)?.node;
  return last?.__typename === 'Video' ? last.sources[FILM_SOURCE]?.url : undefined;
}

function toFull(
  rawProduct: ProductFragment,
  normalized: FullCommerceProduct & { rawResponse?: object },
): PageProduct {
  const { variants = normalized.variants, ...product } = readProduct(rawProduct, normalized);
  return {
    ...product,
    description: cleanText(normalized.description),
    descriptionHtml: cleanText(rawProduct.descriptionHtml),
    price: product.minPrice,
    type: PRODUCT_TYPE.FULL,
    variants,
    video: findVideo(rawProduct),
  };
}

/** For products of lists. */
export const buildCommonProductMiddleware = async () => toReduced;

/** For a product that is shown on its own page. */
export const buildProductMiddleware = async () => toFull;
