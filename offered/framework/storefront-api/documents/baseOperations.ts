import { variantPage } from './baseFragments';
import type { Operations } from './documentBuilder';

/** The directive that returns the response for the shopper's country and language. */
export const IN_CONTEXT = '@inContext(country: $country, language: $language)';

export const CODED_ERRORS = '{ code field message }';
const PAGE =
  'after: $after, before: $before, first: $first, last: $last, reverse: $reverse, sortKey: $sortKey';

/** The response to a cart mutation. Warnings report deviations from the request, such as low stock. */
export const cartResponse = `{
      cart { ...CartApiObject }
      userErrors ${CODED_ERRORS}
      warnings { code message target }
    }`;
const orderPage = `{
      firstName
      lastName
      orders(after: $after, first: $first) {
        pageInfo { hasNextPage }
        edges { cursor node { ...Order } }
      }
    }`;

/** Selects a page of products. `fragment` contains the fields of each product. */
export const productPage = (fragment: string, extraArguments = '') => `products(${PAGE}${extraArguments}) {
      pageInfo { hasNextPage hasPreviousPage }
      edges { cursor node { ...${fragment} } }
    }`;

/** The parts of the operations that differ between `commerce-datasource` and `commerce-integration`. */
type OperationDifferences = {
  /** The queries for a single collection and a single product. */
  category: string;
  product: string;
};

/** Creates the operations that both packages have. */
export const createOperations = ({ category, product }: OperationDifferences) =>
  ({
    cartApiBuyerIdentityUpdate: `mutation ($buyerIdentity: CartBuyerIdentityInput!, $cartId: ID!) ${IN_CONTEXT} {
    cartBuyerIdentityUpdate(buyerIdentity: $buyerIdentity, cartId: $cartId) ${cartResponse}
  }`,
    cartApiDiscountCodesUpdate: `mutation ($discountCodes: [String!]!, $cartId: ID!) ${IN_CONTEXT} {
    cartDiscountCodesUpdate(discountCodes: $discountCodes, cartId: $cartId) ${cartResponse}
  }`,
    cartApiLinesAdd: `mutation ($lines: [CartLineInput!]!, $cartId: ID!) ${IN_CONTEXT} {
    cartLinesAdd(lines: $lines, cartId: $cartId) ${cartResponse}
  }`,
    cartApiLinesRemove: `mutation ($ids: [ID!]!, $cartId: ID!) ${IN_CONTEXT} {
    cartLinesRemove(lineIds: $ids, cartId: $cartId) ${cartResponse}
  }`,
    cartApiLinesUpdate: `mutation ($lines: [CartLineUpdateInput!]!, $cartId: ID!) ${IN_CONTEXT} {
    cartLinesUpdate(lines: $lines, cartId: $cartId) ${cartResponse}
  }`,
    cartApiObjectCreate: `mutation ($input: CartInput!) ${IN_CONTEXT} {
    cartCreate(input: $input) ${cartResponse}
  }`,

    allCategories: `query ${IN_CONTEXT} {
    collections(after: $after, first: $first) {
      pageInfo { hasNextPage }
      edges { cursor node { ...Category } }
    }
  }`,
    cartApiObjectById: `query ($id: ID!) ${IN_CONTEXT} { cart(id: $id) { ...CartApiObject } }`,
    category,
    customerOrderHistory: `query ($customerAccessToken: String!) ${IN_CONTEXT} {
    customer(customerAccessToken: $customerAccessToken) ${orderPage}
  }`,
    orderDetailsById: `query ($id: ID!) ${IN_CONTEXT} { node(id: $id) { __typename ...Order } }`,
    product,
    productVariants: `query ($id: ID!) ${IN_CONTEXT} {
    product(id: $id) { ${variantPage(', after: $after')} }
  }`,
    productsByIds: `query ($ids: [ID!]!) ${IN_CONTEXT} { nodes(ids: $ids) { __typename ...BasicProduct } }`,
    productIndex: `query ($id: ID, $handle: String, $sortKey: ProductCollectionSortKeys) ${IN_CONTEXT} {
    collection(id: $id, handle: $handle) { __typename ...ProductIndex }
  }`,
    search: `query ($sortKey: ProductSortKeys, $query: String) ${IN_CONTEXT} {
    ${productPage('Product', ', query: $query')}
  }`,
  }) satisfies Operations;
