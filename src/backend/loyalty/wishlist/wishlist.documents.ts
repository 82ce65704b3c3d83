import { pageInfoFragment } from '@/records/loyalty/commonFragments';
import { createDocument } from '@/records/loyalty/createDocument';
import { productReducedFragment } from '@/records/loyalty/products';
import type { Documents } from './wishlist.generated';

export const wishlistQuery: Documents['wishlistQuery'] = createDocument(
  `query wishlist($first: Int, $after: String, $productIds: [ID!]) {
  currentCustomer {
    wishlist(first: $first, after: $after, productIds: $productIds) {
      pageInfo { ...PageInfo }
      edges { cursor node { ...ProductReduced } }
    }
  }
}`,
  pageInfoFragment,
  productReducedFragment,
);

export const wishlistAddMutation: Documents['wishlistAddMutation'] = createDocument(
  `mutation wishlistAdd($productId: ID!) {
  wishlistAddProduct(productId: $productId) { product { ...ProductReduced } }
}`,
  productReducedFragment,
);

export const wishlistRemoveMutation: Documents['wishlistRemoveMutation'] = createDocument(
  `mutation wishlistRemove($productId: ID!) {
  wishlistRemoveProduct(productId: $productId) { product { ...ProductReduced } }
}`,
  productReducedFragment,
);
