import type { CurrencyValue } from '@framework/storefront-api/prices';
import { ShopifyAPIError } from '@framework/storefront-api/ShopifyAPIError';
import { createScrubber } from '@framework/storefront-api/scrubSecrets';
import type { CartIdSource } from '../CartIdMixin';
import { orderFlags } from '../denormalizers/orderFlags';
import type { Constructor } from '../mixin';
import { notImplemented } from '../notImplemented';
import type { CreditCardPaymentInputV2, OrderFragment } from '../operations/responses.generated';
import type { LegacyCart } from '../records/LegacyCart';
import type { LegacyOrder } from '../records/LegacyOrder';
import { order } from '../records/order';
import type { PendingPayment } from '../records/PendingPayment';
import { type LegacyPaymentMethod, paymentSettings } from '../records/paymentSettings';
import { runMiddleware } from '../runMiddleware';
import type { CheckoutCartMixin } from './CheckoutCartMixin';
import { type CardInput, vaultCard } from './vaultCard';

type CheckoutCart = InstanceType<ReturnType<typeof CheckoutCartMixin<Constructor<CartIdSource>>>>;
type CompletePayment = PendingPayment & CreditCardPaymentInputV2;
type PaymentInput = { paymentCard?: CardInput; amount?: CurrencyValue };

/** The maximum number of requests for the order of a paid checkout. */
const MAX_ATTEMPTS = 30;

const createRandomSuffix = () => Math.random().toString(36).slice(2);

/** Pays a checkout by card and loads the resulting order. */
export const CheckoutPaymentMixin = <T extends Constructor<CheckoutCart>>(Parent: T) =>
  class CheckoutPayment extends Parent {
    async fetchPaymentMethods(..._input: unknown[]): Promise<LegacyPaymentMethod[]> {
      const response = await this.sdk.paymentSettings();
      return runMiddleware(response, paymentSettings(response), this.options.middleware?.fetchPaymentMethods);
    }

    async addPayment(checkoutId: string, { paymentCard, amount }: PaymentInput): Promise<LegacyCart> {
      if (!paymentCard) throw new ShopifyAPIError('addPayment must contain a paymentCard');
      const { shop } = await this.sdk.paymentSettings();
      const vaultId = await vaultCard(this.network, shop.paymentSettings.cardVaultUrl, paymentCard);
      this.payment = {
        ...this.payment,
        idempotencyKey: `${checkoutId}${createRandomSuffix()}`,
        paymentAmount: amount && { amount: amount.value.toFixed(), currencyCode: amount.currencyCode },
        vaultId,
        test: this.options.testPayment ?? false,
      };
      return this.fetchCart();
    }

    updatePayment(checkoutId: string, _paymentId: unknown, input: PaymentInput): Promise<LegacyCart> {
      return this.addPayment(checkoutId, input);
    }

    /** Returns whether the payment has everything that the storefront requires, not only the card. */
    _isCompleteCreditCard(payment: PendingPayment | undefined): payment is CompletePayment {
      return Boolean(
        payment?.paymentAmount?.amount &&
          payment.paymentAmount.currencyCode &&
          payment.idempotencyKey &&
          payment.billingAddress &&
          payment.vaultId,
      );
    }

    /** Keeps the payment after a failure, so that a retry sends the same key and the card cannot be charged twice. */
    async submitOrder(checkoutId: string): Promise<LegacyOrder> {
      if (!this.payment?.paymentAmount) {
        const { node } = await this.sdk.cartById({ id: checkoutId, ...this.checkoutVariables });
        const paymentAmount = node?.__typename === 'Checkout' ? node.paymentDueV2 : undefined;
        this.payment = { ...this.payment, paymentAmount };
      }
      const { payment } = this;
      if (!this._isCompleteCreditCard(payment)) {
        // Errors are reported to a service, and the vault id is enough to charge the card.
        throw new ShopifyAPIError('Incomplete payment', createScrubber().scrub(payment));
      }
      const response = await this.sdk.checkoutCompleteWithCreditCardV2({
        checkoutId,
        payment,
        ...this.context,
        metafieldsIdentifiers: this.metafieldsIdentifiers,
        ...orderFlags(this.extraAccessScopes),
      });
      const payload = response.checkoutCompleteWithCreditCardV2;
      if (payload?.checkoutUserErrors.length) {
        throw new ShopifyAPIError('Unable to submit order', payload.checkoutUserErrors);
      }
      const placedOrder =
        payload?.checkout?.order ?? (await this._fetchOrderByCheckoutId(MAX_ATTEMPTS, checkoutId));
      if (!placedOrder || !payload?.payment) throw new ShopifyAPIError('Unable to submit order');
      const normalized = order(placedOrder, payload.payment);
      await this.setCartId();
      return runMiddleware(payload, normalized, this.options.middleware?.submitOrder);
    }

    /** Requests the order until it exists: the storefront creates it some time after the payment. */
    async _fetchOrderByCheckoutId(attempts: number, checkoutId: string): Promise<OrderFragment | undefined> {
      const { node } = await this.sdk.orderDetailsByCheckoutId({
        checkoutId,
        ...this.context,
        metafieldsIdentifiers: this.metafieldsIdentifiers,
        ...orderFlags(this.extraAccessScopes),
      });
      if (node?.__typename === 'Checkout' && node.order) return node.order;
      if (attempts <= 1) return undefined;
      await new Promise((resolve) => setTimeout(resolve, this.options.retryTimeout ?? 2000));
      return this._fetchOrderByCheckoutId(attempts - 1, checkoutId);
    }

    updateGiftOptions(..._input: unknown[]) {
      return notImplemented();
    }
    updateOrder(..._input: unknown[]) {
      return notImplemented();
    }
    updateOrderPayment(..._input: unknown[]) {
      return notImplemented();
    }
  };
