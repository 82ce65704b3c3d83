import type { Base } from '../base/Base';
import type { Constructor } from '../mixin';
import { CheckoutCartMixin } from './CheckoutCartMixin';
import { CheckoutDeliveryMixin } from './CheckoutDeliveryMixin';
import { CheckoutPaymentMixin } from './CheckoutPaymentMixin';

/** The platform's older cart, the checkout, up to an order paid by card inside the app. */
export const CheckoutApiMixin = <T extends Constructor<Base>>(Parent: T) =>
  CheckoutPaymentMixin(CheckoutDeliveryMixin(CheckoutCartMixin(Parent)));
