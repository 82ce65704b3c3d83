/*
 * The fields of the shop's records that the app loads, as GraphQL fragments. Each constant includes the fragments that
 * it uses, so a document adds exactly one of them. `npm run types` writes their types.
 */

const MONEY = '{ amount currencyCode }';
const PRICE_RANGE = `{ maxVariantPrice ${MONEY} minVariantPrice ${MONEY} }`;
const METAFIELDS = 'metafields(identifiers: $metafieldsIdentifiers) { ...Metafield }';
/** As many as the shop returns at once. */
const ALL = 'first: 250';

export const metafieldFragment = `
fragment Metafield on Metafield { createdAt description id key namespace type updatedAt value }`;

const common = `${metafieldFragment}
fragment Image on Image { altText height id originalSrc width }`;

/** A variant's image as a square of 36 points, for each pixel density. */
const swatches = [1, 2, 3]
  .map(
    (scale) =>
      `swatch${scale}x: image { alt: altText uri: transformedSrc(scale: ${scale}, maxWidth: 36, maxHeight: 36) }`,
  )
  .join('\n  ');

export const variantFragment = `${common}
fragment Variant on ProductVariant {
  ${METAFIELDS}
  availableForSale
  compareAtPriceV2 ${MONEY}
  currentlyNotInStock
  id
  image { ...Image }
  priceV2 ${MONEY}
  requiresShipping
  selectedOptions { name value }
  sku
  title
  unitPrice ${MONEY}
  unitPriceMeasurement { measuredType quantityUnit quantityValue referenceUnit referenceValue }
  weight
  weightUnit
  ${swatches}
}`;

export const variantPageFragment = `${variantFragment}
fragment VariantPage on ProductVariantConnection {
  pageInfo { hasNextPage hasPreviousPage }
  edges { cursor node { ...Variant quantityAvailable } }
}`;

/** A product with all details, for its own page. */
export const productFragment = `${variantPageFragment}
fragment Media on Media {
  __typename
  alt
  mediaContentType
  previewImage { ...Image }
  ... on ExternalVideo { embeddedUrl host id }
  ... on MediaImage { id image { ...Image } }
  ... on Model3d { id sources { filesize format mimeType url } }
  ... on Video { id sources { format height mimeType url width } }
}
fragment Product on Product {
  collections(${ALL}) { edges { node { handle id title } } }
  images(${ALL}) { edges { node { ...Image } } }
  media(${ALL}) { edges { node { ...Media } } }
  ${METAFIELDS}
  variants(${ALL}) { ...VariantPage }
  availableForSale
  compareAtPriceRange ${PRICE_RANGE}
  createdAt
  description
  descriptionHtml
  handle
  id
  onlineStoreUrl
  options { id name values }
  priceRange ${PRICE_RANGE}
  productType
  publishedAt
  seo { description title }
  tags
  title
  totalInventory
  updatedAt
  vendor
}`;

const categoryFields = `
fragment Category on Collection {
  ${METAFIELDS}
  description
  descriptionHtml
  handle
  id
  image { ...Image }
  title
  updatedAt
}`;

const basicProductFields = `
fragment BasicVariant on ProductVariant {
  availableForSale
  compareAtPriceV2 ${MONEY}
  id
  priceV2 ${MONEY}
  selectedOptions { name value }
  title
}
fragment BasicProduct on Product {
  images(first: 1) { edges { node { ...Image } } }
  ${METAFIELDS}
  availableForSale
  compareAtPriceRange ${PRICE_RANGE}
  handle
  id
  onlineStoreUrl
  options { id name values }
  priceRange ${PRICE_RANGE}
  productType
  tags
  title
  totalInventory
  variants(${ALL}) { edges { node { ...BasicVariant } } }
  vendor
}`;

/** A collection without its products. */
export const categoryFragment = common + categoryFields;

/** A product in a list. */
export const basicProductFragment = common + basicProductFields;

/** A collection with one page of its products, and the values by which they can be filtered. */
export const productIndexFragment = `${common}${categoryFields}${basicProductFields}
fragment ProductIndex on Collection {
  ...Category
  products(
    after: $after
    before: $before
    filters: $filters
    first: $first
    last: $last
    reverse: $reverse
    sortKey: $sortKey
  ) {
    pageInfo { hasNextPage hasPreviousPage }
    edges { cursor node { ...BasicProduct } }
    filters { id label type values { id label count input } }
  }
}`;

/**
 * The bag. Its products lack the fields that only their own pages show: a large bag would otherwise be megabytes in
 * size.
 */
export const cartFragment = `${variantFragment}
fragment CartProduct on Product {
  images(first: 1) { edges { node { ...Image } } }
  ${METAFIELDS}
  availableForSale
  description
  handle
  id
  options { id name values }
  productType
  tags
  title
  vendor
}
fragment CartApiLine on BaseCartLine {
  attributes { key value }
  discountAllocations { discountedAmount ${MONEY} }
  estimatedCost { subtotalAmount ${MONEY} totalAmount ${MONEY} }
  id
  merchandise { ...Variant ... on ProductVariant { product { ...CartProduct } } }
  quantity
}
fragment CartApiObject on Cart {
  lines(${ALL}) { edges { node { ...CartApiLine } } }
  attributes { key value }
  buyerIdentity {
    countryCode
    customer { acceptsMarketing createdAt displayName email firstName id lastName phone tags updatedAt }
    email
    phone
  }
  checkoutUrl
  createdAt
  discountCodes { applicable code }
  estimatedCost {
    subtotalAmount ${MONEY}
    totalAmount ${MONEY}
    totalDutyAmount ${MONEY}
    totalTaxAmount ${MONEY}
  }
  id
  note
  updatedAt
}`;
