import type {
  MutationCartAttributesUpdateArgs,
  MutationCartBuyerIdentityUpdateArgs,
  MutationCartCreateArgs,
  MutationCartDiscountCodesUpdateArgs,
  MutationCartLinesAddArgs,
  MutationCartLinesRemoveArgs,
  MutationCartLinesUpdateArgs,
  MutationCartNoteUpdateArgs,
} from '@shopify/hydrogen-react/storefront-api-types';
import { cartPayload } from '../nodes/cart';
import type { RequestContext } from '../scope';
import {
  addCartLines,
  createCart,
  removeCartLines,
  updateCartAttributes,
  updateCartBuyer,
  updateCartCodes,
  updateCartLines,
  updateCartNote,
} from './carts';

/** The schema's mutations for carts. */
export const createCartMutations = (scope: RequestContext) => ({
  cartCreate: async ({ input }: MutationCartCreateArgs) =>
    cartPayload(scope, await createCart(scope, input ?? {})),
  cartLinesAdd: async ({ cartId, lines }: MutationCartLinesAddArgs) =>
    cartPayload(scope, await addCartLines(scope, cartId, lines)),
  cartLinesUpdate: async ({ cartId, lines }: MutationCartLinesUpdateArgs) =>
    cartPayload(scope, await updateCartLines(scope, cartId, lines)),
  cartLinesRemove: async ({ cartId, lineIds }: MutationCartLinesRemoveArgs) =>
    cartPayload(scope, await removeCartLines(scope, cartId, lineIds)),
  cartBuyerIdentityUpdate: async ({ cartId, buyerIdentity }: MutationCartBuyerIdentityUpdateArgs) =>
    cartPayload(scope, await updateCartBuyer(scope, cartId, buyerIdentity)),
  cartDiscountCodesUpdate: async ({ cartId, discountCodes }: MutationCartDiscountCodesUpdateArgs) =>
    cartPayload(scope, await updateCartCodes(scope, cartId, discountCodes ?? [])),
  cartNoteUpdate: async ({ cartId, note }: MutationCartNoteUpdateArgs) =>
    cartPayload(scope, await updateCartNote(scope, cartId, note)),
  cartAttributesUpdate: async ({ cartId, attributes }: MutationCartAttributesUpdateArgs) =>
    cartPayload(scope, await updateCartAttributes(scope, cartId, attributes)),
});
