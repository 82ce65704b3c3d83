import { CartErrorCode } from '@framework/storefront-api/enumerations';
import type { CartApiLinesAddMutation, CartApiObjectFragment } from '../operations/responses.generated';

/** The storefront's response to every cart mutation. */
export type CartPayload = NonNullable<CartApiLinesAddMutation['cartLinesAdd']>;
export type SuccessfulCartPayload = CartPayload & { cart: CartApiObjectFragment };

/** Returns whether the cart itself no longer exists. Unavailable products cause the same error code. */
export const isCartMissing = (
  userErrors: readonly { code: string | null; field?: readonly string[] | null }[] = [],
): boolean =>
  userErrors.some(({ code, field }) => code === CartErrorCode.Invalid && field?.includes('cartId'));
