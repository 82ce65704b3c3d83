import { CartErrorCode } from '@framework/storefront-api/enumerations';
import type { CartApiLinesAddMutation, CartApiObjectFragment } from '../operations/answers.generated';

/** The storefront's response to every change of a cart. */
export type CartPayload = NonNullable<CartApiLinesAddMutation['cartLinesAdd']>;
export type SuccessfulCartPayload = CartPayload & { cart: CartApiObjectFragment };
/** Says that a change was made differently than asked, for a line or for the whole cart. */
export type CartWarning = CartPayload['warnings'][number];

/**
 * Whether the cart itself no longer exists. Goods that are not available are refused with the same error code, but must
 * not make the app drop the cart.
 */
export const isCartGone = (
  userErrors: readonly { code: string | null; field?: readonly string[] | null }[] = [],
): boolean =>
  userErrors.some(({ code, field }) => code === CartErrorCode.Invalid && field?.includes('cartId'));
