/** What the drawings store is asked: a cart with one entry, and facts of the products that are drawn. */

/** The store may give a cart without what was put into it. */
const cartAnswer = `cart {
      id
      checkoutUrl
      lines(first: 1) {
        nodes {
          merchandise {
            ... on ProductVariant {
              id
            }
          }
        }
      }
    }
    userErrors {
      field
      message
    }`;

export const cartCreateMutation = `mutation cartCreate($input: CartInput!) {
  cartCreate(input: $input) {
    ${cartAnswer}
  }
}`;

/** There is none any more once it has been paid for, or has expired. */
export const cartQuery = `query cart($id: ID!) {
  cart(id: $id) {
    lines(first: 1) {
      nodes {
        id
      }
    }
  }
}`;

/** The store prices a cart for its buyer's country, which may be another one than when the cart was made. */
export const cartLinesUpdateMutation = `mutation cartLinesUpdate($cartId: ID!, $lines: [CartLineUpdateInput!]!, $buyerIdentity: CartBuyerIdentityInput!) {
  cartBuyerIdentityUpdate(cartId: $cartId, buyerIdentity: $buyerIdentity) {
    userErrors {
      message
    }
  }
  cartLinesUpdate(cartId: $cartId, lines: $lines) {
    ${cartAnswer}
  }
}`;

export const productsByIdsQuery = `query productsByIds($ids: [ID!]!, $country: CountryCode, $language: LanguageCode!)
@inContext(country: $country, language: $language) {
  nodes(ids: $ids) {
    __typename
    ... on Product {
      id
      priceRange {
        maxVariantPrice {
          amount
          currencyCode
        }
        minVariantPrice {
          amount
          currencyCode
        }
      }
    }
  }
}`;

export const productQuery = `query product($id: ID!, $country: CountryCode, $language: LanguageCode!)
@inContext(country: $country, language: $language) {
  node(id: $id) {
    __typename
    ... on Product {
      id
      tags
    }
  }
}`;
