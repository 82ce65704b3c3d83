import type { Base } from '../base/Base';
import type { Constructor } from '../mixin';

const MESSAGE = 'Unsupported. Only WebView checkout is supported.';

const refuse = async (): Promise<never> => {
  throw new Error(MESSAGE);
};

/** A cart is paid on the platform's own checkout page: no step of a checkout is done here. */
export const WebCheckoutMixin = <T extends Constructor<Base>>(Parent: T) =>
  class WebCheckout extends Parent {
    addPayment(..._input: unknown[]) {
      return refuse();
    }
    fetchPaymentMethods(..._input: unknown[]) {
      return refuse();
    }
    fetchShippingMethods(..._input: unknown[]) {
      return refuse();
    }
    setBillingAddress(..._input: unknown[]) {
      return refuse();
    }
    setShipmentAddress(..._input: unknown[]) {
      return refuse();
    }
    setShipmentMethod(..._input: unknown[]) {
      return refuse();
    }
    submitOrder(..._input: unknown[]) {
      return refuse();
    }
    updatePayment(..._input: unknown[]) {
      return refuse();
    }

    // Callers of these three compare the text itself.
    updateGiftOptions(..._input: unknown[]): Promise<never> {
      return Promise.reject(MESSAGE);
    }
    updateOrder(..._input: unknown[]): Promise<never> {
      return Promise.reject(MESSAGE);
    }
    updateOrderPayment(..._input: unknown[]): Promise<never> {
      return Promise.reject(MESSAGE);
    }
  };
