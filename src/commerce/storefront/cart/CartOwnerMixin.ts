import type { Constructor } from '@framework/commerce-datasource/mixin';
import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { tellTabs } from '@platform/device/tabs';
import { getRequestContext } from '@/commerce/storefront/requestContext';
import { noteChange } from './bagChanges';
import { getBuyer, getBuyerName, isSignedIn } from './buyerIdentity';
import type { CartChanger } from './CartChangesMixin';
import { clearSlots } from './cartSlots';
import { readCartId, writeCartId } from './storedCart';

/** Whether a bag was made for whoever uses the app now: for a member, or for a guest. */
export const hasItsBuyer = ({ buyerIdentity }: CartApiObjectFragment): boolean =>
  Boolean(buyerIdentity.customer) === isSignedIn();

/** The bag of whoever uses the app, priced for the country that they have chosen. */
export const CartOwnerMixin = <T extends Constructor<CartChanger>>(Parent: T) =>
  class CartOwner extends Parent {
    async getBuyerIdentityToken(): Promise<string | undefined> {
      return isSignedIn() ? this.getCustomerToken() : undefined;
    }

    override async getCartId(): Promise<string | undefined> {
      return readCartId(await getBuyerName());
    }

    override async setCartId(cartId?: string): Promise<void> {
      noteChange();
      if (cartId) await writeCartId(cartId, await getBuyerName());
      else await clearSlots(undefined, [getBuyer()]);
      tellTabs('bag');
    }

    /** The platform prices a bag for its buyer's country, until it is told another one. */
    override async readCart(id: string): Promise<CartApiObjectFragment | null> {
      const cart = await super.readCart(id);
      const { country } = await getRequestContext();
      // Reading a bag does not make a customer its buyer.
      if (!cart || cart.buyerIdentity.countryCode === country || !hasItsBuyer(cart)) return cart;
      const customerAccessToken = await this.getBuyerIdentityToken();
      const { cartBuyerIdentityUpdate } = await this.sdk.cartApiBuyerIdentityUpdate({
        buyerIdentity: { countryCode: country, customerAccessToken },
        cartId: id,
        ...this.cartVariables,
      });
      return cartBuyerIdentityUpdate?.cart ?? cart;
    }
  };

export type OwnCart = InstanceType<ReturnType<typeof CartOwnerMixin<Constructor<CartChanger>>>>;
