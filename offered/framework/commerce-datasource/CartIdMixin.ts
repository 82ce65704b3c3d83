import type { Constructor } from '@offered/framework/commerce-datasource/mixin';
import type { FullConfig } from './FullConfig';
import { PersistentStorage } from './PersistentStorage';
import type { ShopifyDataSource } from './ShopifyDataSource';

/** Stores the cart id on the device. */
export const CartIdMixin = <T extends Constructor<ShopifyDataSource>>(Parent: T) =>
  class CartId extends Parent {
    readonly options: FullConfig = this.config;
    readonly persistentStorage = this.options.persistentStorage ?? new PersistentStorage(this.config.domain);
    cartId: string | undefined;

    /**
     * Returns the cart id. For a signed-in customer, that is their last unfinished checkout on any device, unless
     * `useCustomer` is false.
     */
    async getCartId(useCustomer = true): Promise<string | undefined> {
      if (this.cartId) return this.cartId;
      const customerAccessToken = useCustomer ? await this.getCustomerToken() : undefined;
      if (customerAccessToken) {
        const { customer } = await this.sdk.customerCartId({ customerAccessToken });
        const cartId = customer?.lastIncompleteCheckout?.id;
        await this.setCartId(cartId);
        return cartId;
      }
      this.cartId = await this.persistentStorage.getCartId();
      return this.cartId;
    }

    async setCartId(cartId?: string): Promise<void> {
      this.cartId = cartId;
      await (cartId ? this.persistentStorage.setCartId(cartId) : this.persistentStorage.deleteCartId());
    }
  };

export type CartIdSource = InstanceType<ReturnType<typeof CartIdMixin<typeof ShopifyDataSource>>>;
