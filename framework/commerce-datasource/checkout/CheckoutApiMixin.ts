import type { Base } from '../base/Base';
import type { Constructor } from '../mixin';
import { CheckoutCartMixin } from './CheckoutCartMixin';
import { CheckoutDeliveryMixin } from './CheckoutDeliveryMixin';
import { CheckoutPaymentMixin } from './CheckoutPaymentMixin';

/**
 * The storefront's older cart, called a checkout: from its first line to an order that is paid by card inside the app.
 */
export const CheckoutApiMixin = <T extends Constructor<Base>>(Parent: T) =>
  CheckoutPaymentMixin(CheckoutDeliveryMixin(CheckoutCartMixin(Parent)));
