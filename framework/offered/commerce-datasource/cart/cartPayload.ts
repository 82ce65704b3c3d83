import type { CartApiLinesAddMutation, CartApiObjectFragment } from '../operations/responses.generated';

export { isCartMissing } from '@framework/commerce-datasource/cart/cartPayload';

/** The storefront's response to every cart mutation. */
export type CartPayload = NonNullable<CartApiLinesAddMutation['cartLinesAdd']>;
export type SuccessfulCartPayload = CartPayload & { cart: CartApiObjectFragment };
