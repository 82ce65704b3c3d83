import type { Documents } from './withdrawnLines.generated';

/** The lines of a cart without their products, since a withdrawn product makes the whole response fail. */
export const cartMerchandiseQuery: Documents['cartMerchandiseQuery'] = `query cartMerchandise($id: ID!) {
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

/** Returns the variants that still have a product. Each other variant is null, with an error. */
export const variantProductsQuery: Documents['variantProductsQuery'] = `query variantProducts($ids: [ID!]!) {
  nodes(ids: $ids) {
    id
    ... on ProductVariant {
      product {
        id
      }
    }
  }
}`;
