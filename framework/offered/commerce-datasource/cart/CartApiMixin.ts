import type { Base } from '@framework/commerce-datasource/base/Base';
import type { Constructor } from '@framework/commerce-datasource/mixin';
import { CartDiscountsMixin } from './CartDiscountsMixin';
import { CartLinesMixin } from './CartLinesMixin';
import { UnsupportedCheckoutMixin } from './UnsupportedCheckoutMixin';

/** The storefront's newer cart API. Mixed into a data source, it replaces the older checkout. */
export const CartApiMixin = <T extends Constructor<Base>>(Parent: T) =>
  CartDiscountsMixin(CartLinesMixin(UnsupportedCheckoutMixin(Parent)));

/** A data source with this cart, for mixins that extend it. */
export type CartDataSource = InstanceType<ReturnType<typeof CartApiMixin<typeof Base>>>;
