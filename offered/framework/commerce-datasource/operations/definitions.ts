import {
  createFragments,
  METAFIELDS,
  SWATCHES,
} from '@offered/framework/storefront-api/documents/baseFragments';
import {
  createOperations,
  IN_CONTEXT,
  productPage,
} from '@offered/framework/storefront-api/documents/baseOperations';
import {
  type DocumentDefinitions,
  listTexts,
} from '@offered/framework/storefront-api/documents/documentBuilder';
import { createCheckoutFragments } from '@offered/framework/storefront-api/documents/fragments';
import { offeredOperations } from '@offered/framework/storefront-api/documents/operations';

export { legacyCheckoutSchema } from '@offered/framework/storefront-api/documents/legacyCheckout';

/** The data source's fragments, given by what differs from those of `commerce-integration`. */
const fragments = createFragments({
  customer: '',
  orderedVariant: `
    ${METAFIELDS} @include(if: $includeVariantMetadata) { ...Metafield }
    availableForSale
    currentlyNotInStock
    id
    image { ...Image }
    requiresShipping
    selectedOptions { name value }
    sku
    title
    weightUnit
    product {
      images(first: 1) { edges { node { ...Image } } }
      ${METAFIELDS} @include(if: $includeProductMetadata) { ...Metafield }
      description
      descriptionHtml
      handle
      id
      onlineStoreUrl
      options { id name values }
      productType
      tags @include(if: $includeProductTags)
      title
      vendor
    }`,
  orderLines: '@include(if: $includeLineItems)',
  listedVariant: `... @include(if: $includeProductOptions) { ${SWATCHES} }`,
  collectionFilters: { argument: '', field: '' },
});

const operations = {
  ...createOperations({
    category: `query ($id: ID!) ${IN_CONTEXT} { node(id: $id) { __typename ...Category } }`,
    product: `query ($id: ID!) ${IN_CONTEXT} { node(id: $id) { __typename ...Product } }`,
  }),
  categoryByHandle: `query ($handle: String!) ${IN_CONTEXT} {
    collectionByHandle(handle: $handle) { __typename ...Category }
  }`,
  productByHandle: `query ($handle: String!) ${IN_CONTEXT} {
    productByHandle(handle: $handle) { __typename ...Product }
  }`,
  products: `query ($sortKey: ProductSortKeys) ${IN_CONTEXT} { ${productPage('BasicProduct')} }`,
};

export const definitions = {
  prefix: 'Tk_',
  fragments: { ...fragments, ...createCheckoutFragments() },
  operations: { ...operations, ...offeredOperations },
} satisfies DocumentDefinitions;

/** The documents from which `npm run types` writes the types. */
export const typedTexts: readonly string[] = listTexts(definitions);
