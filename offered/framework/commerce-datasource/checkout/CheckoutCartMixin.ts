import { ShopifyAPIError } from '@framework/storefront-api/ShopifyAPIError';
import { CheckoutErrorCode } from '@offered/framework/storefront-api/enumerations';
import type { CartIdSource } from '../CartIdMixin';
import { productFlags } from '../denormalizers/includeFlags';
import type { Constructor } from '../mixin';
import type {
  CartFragment,
  CheckoutLineItemInput,
  CheckoutLineItemsAddMutation,
} from '../operations/responses.generated';
import { cart } from '../records/cart';
import type { LegacyCart } from '../records/LegacyCart';
import type { PendingPayment } from '../records/PendingPayment';
import { type MiddlewareFunction, runMiddleware } from '../runMiddleware';

type CheckoutPayload = NonNullable<CheckoutLineItemsAddMutation['checkoutLineItemsAdd']>;
type SuccessfulCheckoutPayload = CheckoutPayload & { checkout: CartFragment };

const QUANTITY_ERROR_MESSAGE = 'Unable to update cart item quantity';

const isQueueTokenInvalid = (errors: CheckoutPayload['checkoutUserErrors'] = []) =>
  errors.some(
    ({ code }) =>
      code === CheckoutErrorCode.ExpiredQueueToken || code === CheckoutErrorCode.InvalidQueueToken,
  );

/** The checkout's lines, buyer and discount code. */
export const CheckoutCartMixin = <T extends Constructor<CartIdSource>>(Parent: T) =>
  class CheckoutCart extends Parent {
    payment: PendingPayment | undefined;
    /** The position in the storefront's queue at busy times. The next new checkout sends the latest token. */
    queueToken: string | undefined;

    get checkoutVariables() {
      return {
        ...this.context,
        metafieldsIdentifiers: this.metafieldsIdentifiers,
        ...productFlags(this.extraAccessScopes),
      };
    }

    /** Also drops a removed checkout's payment: the next order must not reuse its card, amount or idempotency key. */
    override async setCartId(cartId?: string): Promise<void> {
      if (!cartId) this.payment = undefined;
      await super.setCartId(cartId);
    }

    _assertSuccessfulCheckoutResponse(
      message: string,
      payload: CheckoutPayload | null | undefined,
    ): asserts payload is SuccessfulCheckoutPayload {
      if (!payload?.checkout || payload.checkoutUserErrors.length > 0) {
        throw new ShopifyAPIError(message, payload?.checkoutUserErrors);
      }
    }

    /** Converts the response to a mutation into the cart, or throws an error with the message. */
    async _toCart(
      message: string,
      payload: CheckoutPayload | null | undefined,
      middleware?: MiddlewareFunction<LegacyCart>,
    ): Promise<LegacyCart> {
      this._assertSuccessfulCheckoutResponse(message, payload);
      return runMiddleware(payload, cart(payload.checkout, this.payment), middleware);
    }

    async addToCart(variantId: string, quantity = 1): Promise<LegacyCart> {
      const id = await this.getCartId();
      const lineItems = [{ variantId, quantity }];
      const checkout = await (id ? this._addToExistingCart(id, lineItems) : this._addToNewCart(lineItems));
      await this.setCartId(checkout.id);
      return runMiddleware(checkout, cart(checkout, this.payment), this.options.middleware?.addToCart);
    }

    async _addToExistingCart(checkoutId: string, lineItems: CheckoutLineItemInput[]): Promise<CartFragment> {
      const response = await this.sdk.checkoutLineItemsAdd({
        lineItems,
        checkoutId,
        ...this.checkoutVariables,
      });
      const payload = response.checkoutLineItemsAdd;
      this._assertSuccessfulCheckoutResponse('Unable to add to cart', payload);
      return payload.checkout;
    }

    async _addToNewCart(lineItems: CheckoutLineItemInput[]): Promise<CartFragment> {
      const { checkoutCreate: payload } = await this.sdk.checkoutCreate({
        input: { lineItems, ...(this.country && { buyerIdentity: { countryCode: this.country } }) },
        queueToken: this.queueToken,
        ...this.checkoutVariables,
      });
      this.queueToken = isQueueTokenInvalid(payload?.checkoutUserErrors)
        ? undefined
        : (payload?.queueToken ?? this.queueToken);
      this._assertSuccessfulCheckoutResponse('Unable to add to cart', payload);
      return payload.checkout;
    }

    async fetchCart(): Promise<LegacyCart> {
      const id = await this.getCartId();
      const node = id ? (await this.sdk.cartById({ id, ...this.checkoutVariables })).node : undefined;
      if (node?.__typename !== 'Checkout') return { items: [] };
      await this.setCartId(node.id);
      return runMiddleware(node, cart(node, this.payment), this.options.middleware?.fetchCart);
    }

    async destroyCart(): Promise<void> {
      const checkoutId = await this.getCartId();
      if (!checkoutId) return;
      const response = await this.sdk.checkoutCustomerDisassociateV2({ checkoutId });
      const errors = response.checkoutCustomerDisassociateV2?.checkoutUserErrors;
      if (errors?.length) throw new ShopifyAPIError('Unable to destroy cart.', errors);
      await this.setCartId();
    }

    async removeCartItem(lineItemIds: string[]): Promise<LegacyCart> {
      const checkoutId = await this._requireCheckoutId(QUANTITY_ERROR_MESSAGE);
      const response = await this.sdk.checkoutLineItemsRemove({
        checkoutId,
        lineItemIds,
        ...this.checkoutVariables,
      });
      return this._toCart(QUANTITY_ERROR_MESSAGE, response.checkoutLineItemsRemove);
    }

    async updateCartItemQty(lineItemId: string, quantity: number): Promise<LegacyCart> {
      const checkoutId = await this._requireCheckoutId(QUANTITY_ERROR_MESSAGE);
      const response = await this.sdk.checkoutLineItemsUpdate({
        checkoutId,
        lineItems: [{ id: lineItemId, quantity }],
        ...this.checkoutVariables,
      });
      return this._toCart(
        QUANTITY_ERROR_MESSAGE,
        response.checkoutLineItemsUpdate,
        this.options.middleware?.updateCartItemQty,
      );
    }

    async setCustomerInfo({ cartId, email }: { cartId: string; email: string }): Promise<LegacyCart> {
      const response = await this.sdk.checkoutEmailUpdateV2({
        checkoutId: cartId,
        email,
        ...this.checkoutVariables,
      });
      return this._toCart(
        'Unable to update customer info',
        response.checkoutEmailUpdateV2,
        this.options.middleware?.setCustomerInfo,
      );
    }

    async applyPromo(discountCode: string): Promise<LegacyCart> {
      const message = 'Unable to apply promo code';
      const checkoutId = await this._requireCheckoutId(message);
      const response = await this.sdk.checkoutDiscountCodeApplyV2({
        checkoutId,
        discountCode,
        ...this.checkoutVariables,
      });
      return this._toCart(message, response.checkoutDiscountCodeApplyV2, this.options.middleware?.applyPromo);
    }

    /** A checkout has at most one discount code. */
    async removePromo(_code?: string): Promise<LegacyCart> {
      const message = 'Unable to remove promo codes';
      const checkoutId = await this._requireCheckoutId(message);
      const response = await this.sdk.checkoutDiscountCodeRemove({ checkoutId, ...this.checkoutVariables });
      return this._toCart(message, response.checkoutDiscountCodeRemove, this.options.middleware?.removePromo);
    }

    async _requireCheckoutId(message: string): Promise<string> {
      const id = await this.getCartId();
      if (!id) throw new ShopifyAPIError(message);
      return id;
    }
  };
