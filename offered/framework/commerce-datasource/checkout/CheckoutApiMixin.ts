import type { Constructor } from '@offered/framework/commerce-datasource/mixin';
import type { CartIdSource } from '../CartIdMixin';
import { CheckoutCartMixin } from './CheckoutCartMixin';
import { CheckoutDeliveryMixin } from './CheckoutDeliveryMixin';
import { CheckoutPaymentMixin } from './CheckoutPaymentMixin';

/** The storefront's older cart API, called a checkout: from the first line to an order paid by card in the app. */
export const CheckoutApiMixin = <T extends Constructor<CartIdSource>>(Parent: T) =>
  CheckoutPaymentMixin(CheckoutDeliveryMixin(CheckoutCartMixin(Parent)));
