import type { Base } from '../base/Base';
import type { Constructor } from '../mixin';
import { CartDiscountsMixin } from './CartDiscountsMixin';
import { CartLinesMixin } from './CartLinesMixin';
import { WebCheckoutMixin } from './WebCheckoutMixin';

/** A cart that the platform keeps. Put over a data source, it takes the place of its checkout. */
export const CartApiMixin = <T extends Constructor<Base>>(Parent: T) =>
  CartDiscountsMixin(CartLinesMixin(WebCheckoutMixin(Parent)));

/** What a mixin of one's own over the cart can count on. */
export type CartDataSource = InstanceType<ReturnType<typeof CartApiMixin<typeof Base>>>;
