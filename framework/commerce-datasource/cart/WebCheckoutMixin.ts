import type { Base } from '../base/Base';
import type { Constructor } from '../mixin';

const MESSAGE = 'Unsupported. Only WebView checkout is supported.';

const refuse = async (): Promise<never> => {
  throw new Error(MESSAGE);
};

/** The steps of an in-app checkout. A cart is paid on the storefront's web page, so all of them fail. */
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

    // These three reject with a string, because their callers compare it.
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
