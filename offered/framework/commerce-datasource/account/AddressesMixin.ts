import { ShopifyAPIError } from '@framework/storefront-api/ShopifyAPIError';
import type { CartIdSource } from '../CartIdMixin';
import { address } from '../denormalizers/address';
import type { Constructor } from '../mixin';
import type { AddressFragment } from '../operations/responses.generated';
import { customerAddress } from '../records/customerAddress';
import type { LegacyAddress } from '../records/LegacyAddress';
import { savedAddresses } from '../records/savedAddresses';
import { runMiddleware } from '../runMiddleware';
import { requireToken } from './requireToken';

type AddressPayload = { customerAddress: AddressFragment | null; customerUserErrors: unknown[] };

export const AddressesMixin = <T extends Constructor<CartIdSource>>(Parent: T) =>
  class Addresses extends Parent {
    async fetchSavedAddresses(): Promise<LegacyAddress[]> {
      const { customer } = await this.sdk.savedAddresses({
        customerAccessToken: await requireToken(this, 'No token when fetching saved addresses'),
      });
      if (!customer) throw new ShopifyAPIError('Unable to fetch account details');
      return runMiddleware<LegacyAddress[]>(
        customer,
        savedAddresses(customer),
        this.options.middleware?.fetchAccount,
      );
    }

    async addSavedAddress(input: LegacyAddress): Promise<LegacyAddress> {
      const customerAccessToken = await requireToken(this, 'No token when adding saved address');
      const response = await this.sdk.customerAddressCreate({ customerAccessToken, address: address(input) });
      return this._handleSavedAddress(customerAccessToken, input, response.customerAddressCreate);
    }

    async editSavedAddress(input: LegacyAddress): Promise<LegacyAddress> {
      const customerAccessToken = await requireToken(this, 'No token when editing saved address.');
      if (!input.id) throw new Error('Cannot edit unspecified address');
      const response = await this.sdk.customerAddressUpdate({
        customerAccessToken,
        id: input.id,
        address: address(input),
      });
      return this._handleSavedAddress(customerAccessToken, input, response.customerAddressUpdate);
    }

    async _handleSavedAddress(
      customerAccessToken: string,
      { preferred }: LegacyAddress,
      payload: AddressPayload | null,
    ): Promise<LegacyAddress> {
      const savedAddress = payload?.customerAddress;
      if (!savedAddress || payload.customerUserErrors.length > 0) {
        throw new ShopifyAPIError('Unable to add address', payload?.customerUserErrors);
      }
      if (preferred) {
        await this.sdk.customerDefaultAddressUpdate({ customerAccessToken, addressId: savedAddress.id });
      }
      const normalized = customerAddress(savedAddress, preferred ? savedAddress.id : undefined);
      if (!normalized) throw new Error('Missing required address fields');
      return runMiddleware<LegacyAddress>(payload, normalized, this.options.middleware?.fetchAccount);
    }

    async deleteSavedAddress(id: string): Promise<boolean> {
      const customerAccessToken = await requireToken(this, 'No token when deleting saved address.');
      const { customerAddressDelete } = await this.sdk.customerAddressDelete({ customerAccessToken, id });
      return customerAddressDelete?.customerUserErrors.length === 0;
    }
  };
