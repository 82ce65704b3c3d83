// Written by scripts/graphqlTypes/run.ts.
import type { TypedDocument } from '@framework/storefront-api/TypedDocument';
import type { PageInfo, ProductReduced } from '@/records/loyalty/records.generated';

export type WishlistAddMutationVariables = {
  productId: string;
};

export type WishlistAddMutation = { wishlistAddProduct: { product: ProductReduced | null } | null };

export type WishlistQueryVariables = {
  first?: number | null | undefined;
  after?: string | null | undefined;
  productIds?: ReadonlyArray<string> | null | undefined;
};

export type WishlistQuery = { currentCustomer: { wishlist: { pageInfo: PageInfo, edges: Array<{ cursor: string, node: ProductReduced | null }> | null } | null } | null };

export type WishlistRemoveMutationVariables = {
  productId: string;
};

export type WishlistRemoveMutation = { wishlistRemoveProduct: { product: ProductReduced | null } | null };

export type Documents = {
  wishlistAddMutation: TypedDocument<WishlistAddMutation, WishlistAddMutationVariables>;
  wishlistQuery: TypedDocument<WishlistQuery, WishlistQueryVariables>;
  wishlistRemoveMutation: TypedDocument<WishlistRemoveMutation, WishlistRemoveMutationVariables>;
};
