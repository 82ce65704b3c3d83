import type { Constructor } from '@framework/commerce-datasource/mixin';
import { encodeId } from '@framework/storefront-api/ids';
import type { VoskDataSource } from '@/backend/client/VoskDataSource';
import { wishlistAddMutation, wishlistQuery, wishlistRemoveMutation } from './wishlist.documents';

/** Requests for the member's wishlist. The back-end expects encoded product ids. */
export const WishlistMixin = <T extends Constructor<VoskDataSource>>(Parent: T) =>
  class Wishlist extends Parent {
    async getWishlist(first = 10, after?: string, productIds?: readonly string[]) {
      const variables = { first, after, productIds: productIds?.map((id) => encodeId(id)) };
      const response = await this.authGraphQLRequest(wishlistQuery, variables);
      return { data: response?.currentCustomer?.wishlist, query: wishlistQuery, variables };
    }

    addToWishlist(productId: string) {
      return this.authGraphQLMutationRequest(wishlistAddMutation, { productId: encodeId(productId) });
    }

    removeFromWishlist(productId: string) {
      return this.authGraphQLMutationRequest(wishlistRemoveMutation, { productId: encodeId(productId) });
    }
  };
