import { CartErrorCode } from '@framework/storefront-api/enumerations';
import type { CartApiLinesAddMutation, CartApiObjectFragment } from '../operations/answers.generated';

/** What every change of a cart is answered with. */
export type CartPayload = NonNullable<CartApiLinesAddMutation['cartLinesAdd']>;
export type SuccessfulCartPayload = CartPayload & { cart: CartApiObjectFragment };
/** Tells of what was done otherwise than asked; its target is a line or the cart. */
export type CartWarning = CartPayload['warnings'][number];

/**
 * Whether a refusal says that the cart itself is gone. Goods that cannot be had are refused with the same code, and must
 * not cost the shopper the bag.
 */
export const isCartLost = (
  userErrors: readonly { code: string | null; field?: readonly string[] | null }[] = [],
): boolean =>
  userErrors.some(({ code, field }) => code === CartErrorCode.Invalid && field?.includes('cartId'));
