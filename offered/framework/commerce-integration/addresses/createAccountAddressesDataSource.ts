import type { AddressData } from '@offered/framework/commerce-integration/addresses/CommerceAddress';
import type { CustomerAddressCreateMutation } from '../operations/responses.generated';
import { getCustomerAccessToken } from '../store/customerAccessToken';
import type { CustomerStore } from '../store/customerStore';
import { readPayload, requireId, requirePart } from '../validation';
import { denormalizeAddressData } from './denormalizeAddressData';
import { normalizeAddress, normalizeAddresses } from './normalizeAddress';

const readSavedAddress = (payload: CustomerAddressCreateMutation['customerAddressCreate'], context: string) =>
  normalizeAddress(requireId(readPayload(payload, context).customerAddress));

/** Creates the functions for the customer's address book. */
export function createAccountAddressesDataSource(store: CustomerStore) {
  const { sdk } = store;
  return {
    async create({ address }: { address: AddressData }) {
      const customerAccessToken = await getCustomerAccessToken(store);
      const response = await sdk.customerAddressCreate({
        address: denormalizeAddressData(address),
        customerAccessToken,
      });
      return readSavedAddress(response.customerAddressCreate, 'validateCustomerAddressCreateMutation');
    },

    async destroy({ id }: { id: string }) {
      const customerAccessToken = await getCustomerAccessToken(store);
      const response = await sdk.customerAddressDelete({ id, customerAccessToken });
      const payload = readPayload(response.customerAddressDelete, 'validateCustomerAddressDeleteMutation');
      return { id: payload.deletedCustomerAddressId ?? '' };
    },

    /** Loads the saved addresses, 100 at most. */
    async fetchMany() {
      const customerAccessToken = await getCustomerAccessToken(store);
      const { customer } = await sdk.savedAddresses({ customerAccessToken });
      return normalizeAddresses(requirePart(customer, 'validateSavedAddressesQuery'));
    },

    async update({ address }: { address: AddressData & { id: string } }) {
      const customerAccessToken = await getCustomerAccessToken(store);
      const response = await sdk.customerAddressUpdate({
        address: denormalizeAddressData(address),
        id: address.id,
        customerAccessToken,
      });
      return readSavedAddress(response.customerAddressUpdate, 'validateCustomerAddressUpdateMutation');
    },
  };
}
