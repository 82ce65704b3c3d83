import type { Constructor } from '@offered/framework/commerce-datasource/mixin';
import type { ShopifyDataSource } from '../ShopifyDataSource';

const UNSUPPORTED_MESSAGE = 'Unsupported. Only WebView checkout is supported.';

const rejectUnsupported = async (): Promise<never> => {
  throw new Error(UNSUPPORTED_MESSAGE);
};

/** The methods of an in-app checkout. They all fail, because a cart is paid on the storefront's web page. */
export const UnsupportedCheckoutMixin = <T extends Constructor<ShopifyDataSource>>(Parent: T) =>
  class UnsupportedCheckout extends Parent {
    addPayment(..._input: unknown[]) {
      return rejectUnsupported();
    }
    fetchPaymentMethods(..._input: unknown[]) {
      return rejectUnsupported();
    }
    fetchShippingMethods(..._input: unknown[]) {
      return rejectUnsupported();
    }
    setBillingAddress(..._input: unknown[]) {
      return rejectUnsupported();
    }
    setShipmentAddress(..._input: unknown[]) {
      return rejectUnsupported();
    }
    setShipmentMethod(..._input: unknown[]) {
      return rejectUnsupported();
    }
    submitOrder(..._input: unknown[]) {
      return rejectUnsupported();
    }
    updatePayment(..._input: unknown[]) {
      return rejectUnsupported();
    }

    // These three reject with a string, because their callers compare it.
    updateGiftOptions(..._input: unknown[]): Promise<never> {
      return Promise.reject(UNSUPPORTED_MESSAGE);
    }
    updateOrder(..._input: unknown[]): Promise<never> {
      return Promise.reject(UNSUPPORTED_MESSAGE);
    }
    updateOrderPayment(..._input: unknown[]): Promise<never> {
      return Promise.reject(UNSUPPORTED_MESSAGE);
    }
  };
