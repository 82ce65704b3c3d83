import { CartErrorCode } from '@framework/storefront-api/enumerations';
import type { CartApiObjectFragment } from '@framework/storefront-api/fragments.generated';
import type { CartApiLinesAddMutation } from './bag.generated';

/** The shop's response to every change of the bag. */
export type CartPayload = NonNullable<CartApiLinesAddMutation['cartLinesAdd']>;
export type SuccessfulCartPayload = CartPayload & { cart: CartApiObjectFragment };
/** Reports that a change was applied differently than requested, to a line or to the whole cart. */
export type CartWarning = CartPayload['warnings'][number];

/**
 * Returns whether the cart itself no longer exists. Unavailable products cause the same error code, but must not make
 * the app drop the cart.
 */
export const isCartMissing = (
  userErrors: readonly { code: string | null; field?: readonly string[] | null }[] = [],
): boolean =>
  userErrors.some(({ code, field }) => code === CartErrorCode.Invalid && field?.includes('cartId'));
