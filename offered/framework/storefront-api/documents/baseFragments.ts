import type { Fragments } from './documentBuilder';

export const MONEY = '{ amount currencyCode }';
export const ATTRIBUTES = '{ key value }';
export const METAFIELDS = 'metafields(identifiers: $metafieldsIdentifiers)';
const PRICE_RANGE = `{ maxVariantPrice ${MONEY} minVariantPrice ${MONEY} }`;
export const DISCOUNT_ALLOCATIONS = `{ allocatedAmount ${MONEY} discountApplication { ...DiscountApplication } }`;

/** Selects a product's variants, as many as the storefront returns at once. */
export const variantPage = (extraArguments = '') => `variants(first: 250${extraArguments}) {
      pageInfo { hasNextPage hasPreviousPage }
      edges { cursor node { ...Variant } }
    }`;

/** A variant's image as a square of 36 points, for each pixel density. */
export const SWATCHES = [1, 2, 3]
  .map(
    (scale) =>
      `swatch${scale}x: image { alt: altText uri: transformedSrc(scale: ${scale}, maxWidth: 36, maxHeight: 36) }`,
  )
  .join('\n    ');

const ORDER_LINE = `
    currentQuantity
    customAttributes ${ATTRIBUTES}
    discountAllocations ${DISCOUNT_ALLOCATIONS}
    discountedTotalPrice ${MONEY}
    originalTotalPrice ${MONEY}
    quantity
    title`;

/** The parts of the fragments that differ between `commerce-datasource` and `commerce-integration`. */
type FragmentDifferences = {
  /** Additional fields of a customer. */
  customer: string;
  /** The fields of the variant in an order line. */
  orderedVariant: string;
  /** A directive that makes the lines of an order optional, or an empty string. */
  orderLines: string;
  /** Additional fields of a variant in a product list. */
  listedVariant: string;
  /** Additional arguments and fields of a collection's products. */
  collectionFilters: { argument: string; field: string };
};

/** Creates the fragments of a package: the selected fields of each storefront type. */
export const createFragments = (differences: FragmentDifferences) =>
  ({
    Metafield: `on Metafield {
    createdAt
    description
    id
    key
    namespace
    type
    updatedAt
    value
  }`,

    Image: `on Image {
    id
    originalSrc
    altText
    height
    width
  }`,

    Variant: `on ProductVariant {
    ${METAFIELDS} { ...Metafield }
    storeAvailability(first: 250) @include(if: $includeStoreAvailability) {
      edges {
        node {
          available
          location {
            address {
              address1
              address2
              city
              country
              countryCode
              formatted
              latitude
              longitude
              phone
              province
              provinceCode
              zip
            }
            id
            name
          }
          pickUpTime
        }
      }
    }
    availableForSale
    compareAtPriceV2 ${MONEY}
    currentlyNotInStock
    id
    image { ...Image }
    priceV2 ${MONEY}
    quantityAvailable @include(if: $includeInventory)
    requiresShipping
    selectedOptions { name value }
    sku
    title
    unitPrice ${MONEY}
    unitPriceMeasurement { measuredType quantityUnit quantityValue referenceUnit referenceValue }
    weight
    weightUnit
    ${SWATCHES}
  }`,

    Media: `on Media {
    __typename
    alt
    mediaContentType
    previewImage { ...Image }
    ... on ExternalVideo { embeddedUrl host id }
    ... on MediaImage { id image { ...Image } }
    ... on Model3d { id sources { filesize format mimeType url } }
    ... on Video { id sources { format height mimeType url width } }
  }`,

    Product: `on Product {
    collections(first: 250) { edges { node { id title handle } } }
    images(first: 250) { edges { node { ...Image } } }
    media(first: 250) { edges { node { ...Media } } }
    ${METAFIELDS} { ...Metafield }
    ${variantPage()}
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
    tags @include(if: $includeProductTags)
    title
    totalInventory @include(if: $includeInventory)
    updatedAt
    vendor
  }`,

    SellingPlan: `on SellingPlan {
    description
    id
    name
    options { name value }
    priceAdjustments {
      adjustmentValue {
        __typename
        ... on SellingPlanFixedAmountPriceAdjustment { adjustmentAmount ${MONEY} }
        ... on SellingPlanFixedPriceAdjustment { price ${MONEY} }
        ... on SellingPlanPercentagePriceAdjustment { adjustmentPercentage }
      }
      orderCount
    }
    recurringDeliveries
  }`,

    SellingPlanAllocation: `on SellingPlanAllocation {
    priceAdjustments {
      compareAtPrice ${MONEY}
      perDeliveryPrice ${MONEY}
      price ${MONEY}
      unitPrice ${MONEY}
    }
    sellingPlan { ...SellingPlan }
  }`,

    /**
     * The product of a cart line, without the fields that only its own page shows: a large cart would otherwise be
     * megabytes in size.
     */
    CartProduct: `on Product {
    images(first: 1) { edges { node { ...Image } } }
    ${METAFIELDS} { ...Metafield }
    availableForSale
    description
    handle
    id
    options { id name values }
    productType
    tags @include(if: $includeProductTags)
    title
    totalInventory @include(if: $includeInventory)
    vendor
  }`,

    CartApiLine: `on BaseCartLine {
    attributes ${ATTRIBUTES}
    discountAllocations { discountedAmount ${MONEY} }
    estimatedCost { subtotalAmount ${MONEY} totalAmount ${MONEY} }
    id
    merchandise {
      ...Variant
      ... on ProductVariant { product { ...CartProduct } }
    }
    quantity
    sellingPlanAllocation @include(if: $includeSellingPlans) { ...SellingPlanAllocation }
  }`,

    Address: `on MailingAddress {
    address1
    address2
    city
    company
    country
    countryCodeV2
    firstName
    formatted(withCompany: true, withName: true)
    formattedArea
    id
    lastName
    latitude
    longitude
    name
    phone
    province
    provinceCode
    zip
  }`,

    Customer: `on Customer {
    acceptsMarketing
    createdAt
    displayName
    email
    firstName
    id
    lastName
    phone
    tags @include(if: $includeCustomerTags)
    updatedAt
    ${differences.customer}
  }`,

    CartApiObject: `on Cart {
    lines(first: 250) { edges { node { ...CartApiLine } } }
    attributes ${ATTRIBUTES}
    buyerIdentity {
      countryCode
      customer { ...Customer }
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
  }`,

    DiscountApplication: `on DiscountApplication {
    __typename
    ... on AutomaticDiscountApplication { title }
    ... on DiscountCodeApplication { applicable code }
    ... on ManualDiscountApplication { title }
    ... on ScriptDiscountApplication { title }
    allocationMethod
    targetSelection
    targetType
    value {
      __typename
      ... on MoneyV2 ${MONEY}
      ... on PricingPercentageValue { percentage }
    }
  }`,

    OrderItem: `on OrderLineItem {
    ${ORDER_LINE}
    variant { ${differences.orderedVariant} }
  }`,

    Fulfillment: `on Fulfillment {
    trackingCompany
    trackingInfo { number url }
    fulfillmentLineItems(first: 250) {
      edges { node { quantity lineItem { ${ORDER_LINE} variant { id } } } }
    }
  }`,

    Order: `on Order {
    discountApplications(first: 250) { edges { cursor node { ...DiscountApplication } } }
    lineItems(first: 250) ${differences.orderLines} { edges { node { ...OrderItem } } }
    ${METAFIELDS} { ...Metafield }
    canceledAt
    currencyCode
    currentSubtotalPrice ${MONEY}
    currentTotalDuties ${MONEY}
    currentTotalPrice ${MONEY}
    currentTotalTax ${MONEY}
    customerLocale
    customerUrl
    edited
    email
    financialStatus
    fulfillmentStatus
    id
    name
    orderNumber
    originalTotalDuties ${MONEY}
    originalTotalPrice ${MONEY}
    phone
    processedAt
    shippingAddress { ...Address }
    statusUrl
    subtotalPriceV2 ${MONEY}
    successfulFulfillments { ...Fulfillment }
    totalPriceV2 ${MONEY}
    totalRefundedV2 ${MONEY}
    totalShippingPriceV2 ${MONEY}
    totalTaxV2 ${MONEY}
  }`,

    Category: `on Collection {
    ${METAFIELDS} { ...Metafield }
    description
    descriptionHtml
    handle
    id
    image { ...Image }
    title
    updatedAt
  }`,

    BasicVariant: `on ProductVariant {
    id
    availableForSale
    selectedOptions { name value }
    compareAtPriceV2 ${MONEY}
    priceV2 ${MONEY}
    title
    ${differences.listedVariant}
  }`,

    BasicProduct: `on Product {
    images(first: 1) { edges { node { ...Image } } }
    ${METAFIELDS} @include(if: $includeProductMetadata) { ...Metafield }
    availableForSale
    compareAtPriceRange ${PRICE_RANGE}
    handle
    id
    onlineStoreUrl
    options @include(if: $includeProductOptions) { id name values }
    priceRange ${PRICE_RANGE}
    productType
    tags @include(if: $includeProductTags)
    title
    totalInventory @include(if: $includeInventory)
    vendor
    variants(first: 250) @include(if: $includeProductVariants) { edges { node { ...BasicVariant } } }
  }`,

    ProductIndex: `on Collection {
    ...Category
    products(
      after: $after
      before: $before
      first: $first
      last: $last
      reverse: $reverse
      sortKey: $sortKey
      ${differences.collectionFilters.argument}
    ) {
      pageInfo { hasNextPage hasPreviousPage }
      edges { cursor node { ...BasicProduct } }
      ${differences.collectionFilters.field}
    }
  }`,
  }) satisfies Fragments;
