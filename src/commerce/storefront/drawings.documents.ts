import type { Documents } from './drawings.generated';

/** The store may return a cart without the entry's line, or with a quantity of 0. */
const cartResponse = `cart {
      id
      checkoutUrl
      lines(first: 1) {
        nodes {
          quantity
          merchandise {
            ... on ProductVariant {
              id
            }
          }
        }
      }
    }
    userErrors {
      code
      field
      message
    }`;

export const cartCreateMutation: Documents['cartCreateMutation'] = `mutation cartCreate($input: CartInput!, $country: CountryCode, $language: LanguageCode!)
@inContext(country: $country, language: $language) {
  cartCreate(input: $input) {
    ${cartResponse}
  }
}`;

/** The response is null after the cart was paid for or has expired. */
export const cartQuery: Documents['cartQuery'] = `query cart($id: ID!) {
  cart(id: $id) {
    lines(first: 1) {
      nodes {
        id
      }
    }
  }
}`;

/** Also sets the buyer's country, which decides the price and may have changed. */
export const cartLinesUpdateMutation: Documents['cartLinesUpdateMutation'] = `mutation cartLinesUpdate(
  $cartId: ID!
  $lines: [CartLineUpdateInput!]!
  $buyerIdentity: CartBuyerIdentityInput!
  $country: CountryCode
  $language: LanguageCode!
) @inContext(country: $country, language: $language) {
  cartBuyerIdentityUpdate(cartId: $cartId, buyerIdentity: $buyerIdentity) {
    userErrors {
      message
    }
  }
  cartLinesUpdate(cartId: $cartId, lines: $lines) {
    ${cartResponse}
  }
}`;

export const productsByIdsQuery: Documents['productsByIdsQuery'] = `query productsByIds($ids: [ID!]!, $country: CountryCode, $language: LanguageCode!)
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
      variants(first: 250) {
        nodes {
          id
          price {
            amount
            currencyCode
          }
        }
      }
    }
  }
}`;

export const productQuery: Documents['productQuery'] = `query product($id: ID!, $country: CountryCode, $language: LanguageCode!)
@inContext(country: $country, language: $language) {
  node(id: $id) {
    __typename
    ... on Product {
      id
      tags
    }
  }
}`;
