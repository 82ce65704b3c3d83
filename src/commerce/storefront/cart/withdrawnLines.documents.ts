/** The lines of a cart without their products: one that the shop has withdrawn spoils the answer for all. */
export const cartMerchandiseQuery = `query cartMerchandise($id: ID!) {
  cart(id: $id) {
    lines(first: 250) {
      edges {
        node {
          id
          merchandise {
            ... on ProductVariant {
              id
            }
          }
        }
      }
    }
  }
}`;

/** In place of a variant whose product is gone there comes nothing, and an error. */
export const variantProductsQuery = `query variantProducts($ids: [ID!]!) {
  nodes(ids: $ids) {
    id
    ... on ProductVariant {
      availableForSale
      product {
        id
      }
    }
  }
}`;

export const cartLinesTakeOutMutation = `mutation cartLinesTakeOut($cartId: ID!, $ids: [ID!]!) {
  cartLinesRemove(cartId: $cartId, lineIds: $ids) {
    userErrors {
      message
    }
  }
}`;
