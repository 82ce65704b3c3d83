import { ShopifyAPIError } from '@framework/storefront-api/ShopifyAPIError';
import type { CartIdSource } from '../CartIdMixin';
import { address } from '../denormalizers/address';
import type { Constructor } from '../mixin';
import type { AddressFragment, MailingAddressInput } from '../operations/responses.generated';
import type { LegacyAddress } from '../records/LegacyAddress';
import type { LegacyCart } from '../records/LegacyCart';
import { type ShippingMethods, shippingMethods } from '../records/shippingMethods';
import { runMiddleware } from '../runMiddleware';
import type { CheckoutCartMixin } from './CheckoutCartMixin';

type CheckoutCart = InstanceType<ReturnType<typeof CheckoutCartMixin<Constructor<CartIdSource>>>>;

const ADDRESS_ERROR_MESSAGE = 'Unable to add address';

/** A saved address by its id, or a new one. */
type AddressInput = { cartId: string; addressId?: string; address?: LegacyAddress };

/** Picks the fields that the storefront accepts. With the other fields of a saved address, it refuses the request. */
const toAddressInput = (saved: AddressFragment): MailingAddressInput => ({
  address1: saved.address1,
  address2: saved.address2,
  city: saved.city,
  company: saved.company,
  country: saved.countryCodeV2,
  firstName: saved.firstName,
  lastName: saved.lastName,
  phone: saved.phone,
  province: saved.province,
  zip: saved.zip,
});

/** The checkout's billing address, shipping address and shipping method. */
export const CheckoutDeliveryMixin = <T extends Constructor<CheckoutCart>>(Parent: T) =>
  class CheckoutDelivery extends Parent {
    async setBillingAddress(input: AddressInput & { useAsShipping?: boolean }): Promise<LegacyCart> {
      const billingAddress = await this._resolveAddress(input);
      if (!billingAddress) throw new ShopifyAPIError(ADDRESS_ERROR_MESSAGE);
      this.payment = { ...this.payment, billingAddress };
      if (input.useAsShipping) await this._updateShippingAddress(input.cartId, billingAddress);
      return this.fetchCart();
    }

    async setShipmentAddress(input: AddressInput & { useAsBilling?: boolean }): Promise<LegacyCart> {
      const shippingAddress = await this._resolveAddress(input);
      if (!shippingAddress) throw new ShopifyAPIError(ADDRESS_ERROR_MESSAGE);
      await this._updateShippingAddress(input.cartId, shippingAddress);
      if (input.useAsBilling) this.payment = { ...this.payment, billingAddress: shippingAddress };
      return this.fetchCart();
    }

    async _resolveAddress({
      addressId,
      address: newAddress,
    }: AddressInput): Promise<MailingAddressInput | undefined> {
      const node = addressId ? (await this.sdk.addressById({ id: addressId })).node : undefined;
      if (node?.__typename === 'MailingAddress') return toAddressInput(node);
      return newAddress && address(newAddress);
    }

    async _updateShippingAddress(checkoutId: string, shippingAddress: MailingAddressInput): Promise<void> {
      const response = await this.sdk.checkoutShippingAddressUpdateV2({ checkoutId, shippingAddress });
      const errors = response.checkoutShippingAddressUpdateV2?.checkoutUserErrors;
      if (errors?.length) throw new ShopifyAPIError('Unable to set shipping address', errors);
    }

    async fetchShippingMethods(checkoutId: string, ..._options: unknown[]): Promise<ShippingMethods> {
      const { node } = await this.sdk.availableShippingMethods({ id: checkoutId });
      if (node?.__typename !== 'Checkout') throw new ShopifyAPIError('Invalid Checkout ID');
      const rates = node.availableShippingRates;
      if (!rates?.ready) throw new ShopifyAPIError('Shipping rates are not ready.');
      return runMiddleware(
        node,
        shippingMethods(rates.shippingRates),
        this.options.middleware?.fetchShippingMethods,
      );
    }

    async setShipmentMethod({ cartId, methodId }: { cartId: string; methodId: string }): Promise<LegacyCart> {
      const response = await this.sdk.checkoutShippingLineUpdate({
        checkoutId: cartId,
        shippingRateHandle: methodId,
        ...this.checkoutVariables,
      });
      const message = 'Unable to set shipping method';
      return this._toCart(
        message,
        response.checkoutShippingLineUpdate,
        this.options.middleware?.setShipmentMethod,
      );
    }
  };
