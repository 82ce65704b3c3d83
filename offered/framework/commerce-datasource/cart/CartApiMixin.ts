import type { Constructor } from '@offered/framework/commerce-datasource/mixin';
import type { CartIdSource } from '../CartIdMixin';
import { CartDiscountsMixin } from './CartDiscountsMixin';
import { CartLinesMixin } from './CartLinesMixin';
import { UnsupportedCheckoutMixin } from './UnsupportedCheckoutMixin';

/** The storefront's newer cart API. Mixed into a data source, it replaces the older checkout. */
export const CartApiMixin = <T extends Constructor<CartIdSource>>(Parent: T) =>
  CartDiscountsMixin(CartLinesMixin(UnsupportedCheckoutMixin(Parent)));

/** A data source with this cart, for mixins that extend it. */
export type CartDataSource = InstanceType<ReturnType<typeof CartApiMixin<Constructor<CartIdSource>>>>;
