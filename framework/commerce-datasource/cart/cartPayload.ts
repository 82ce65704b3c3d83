import { CartErrorCode } from '@framework/storefront-api/enumerations';
import type { CartApiLinesAddMutation, CartApiObjectFragment } from '../operations/answers.generated';

/** What every change of a cart is answered with. */
export type CartPayload = NonNullable<CartApiLinesAddMutation['cartLinesAdd']>;
export type SuccessfulCartPayload = CartPayload & { cart: CartApiObjectFragment };
export type CartUserError = CartPayload['userErrors'][number];

/**
 * Whether a refusal means that the cart itself is no good any more. A quantity that cannot be had is refused with
 * the same code, and must not cost the shopper the bag.
 */
export const isCartLost = (userErrors: readonly CartUserError[] = []): boolean =>
  userErrors.some(({ code }) => code === CartErrorCode.Invalid) &&
  !userErrors.some(({ field }) => field?.includes('quantity'));
