import { CartErrorCode } from '@framework/storefront-api/enumerations';
import type { CartApiLinesAddMutation, CartApiObjectFragment } from '../operations/answers.generated';

/** What every change of a cart is answered with. */
export type CartPayload = NonNullable<CartApiLinesAddMutation['cartLinesAdd']>;
export type SuccessfulCartPayload = CartPayload & { cart: CartApiObjectFragment };
/** Tells of what was done otherwise than asked; its target is a line or the cart. */
export type CartWarning = CartPayload['warnings'][number];

/** What a refused line names when its goods are no longer sold, or not that many of them. */
const GOODS = ['merchandiseId', 'quantity'];

/**
 * Whether a refusal means that the cart itself is no good any more. Goods that cannot be had are refused with the same
 * code, and must not cost the shopper the bag.
 */
export const isCartLost = (
  userErrors: readonly { code: string | null; field?: readonly string[] | null }[] = [],
): boolean =>
  userErrors.some(({ code }) => code === CartErrorCode.Invalid) &&
  !userErrors.some(({ field }) => field?.some((name) => GOODS.includes(name)));
