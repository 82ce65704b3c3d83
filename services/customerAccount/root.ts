import { type Account, createAddress } from '@services/accounts/accounts';
import type {
  CustomerUpdateInput,
  MutationCustomerAddressCreateArgs,
  MutationCustomerAddressDeleteArgs,
  MutationCustomerAddressUpdateArgs,
} from '@shopify/hydrogen-react/customer-account-api-types';
import { addressNode, customerNode, emailAddressNode } from './customerNode';

const refuse = (code: string, message: string, ...field: string[]) => ({
  userErrors: [{ code, field, message }],
});
const unknownAddress = refuse(
  'ADDRESS_ID_DOES_NOT_EXIST',
  "The provided address ID doesn't exist.",
  'addressId',
);

/**
 * The queries and mutations of the schema, for one signed-in customer. In some shops, subscribers confirm by e-mail that
 * they want the newsletter.
 */
export function createRoot(account: Account, confirmsByMail: boolean) {
  const findAddress = (id: string) => account.addresses.find((address) => address.id === id);

  const subscribe = (marketingState: Account['marketingState']) => () => {
    account.marketingState = marketingState;
    return { emailAddress: emailAddressNode(account), userErrors: [] };
  };

  return {
    customer: () => customerNode(account),

    customerUpdate({ input }: { input: CustomerUpdateInput }) {
      account.firstName = input.firstName ?? account.firstName;
      account.lastName = input.lastName ?? account.lastName;
      return { customer: customerNode(account), userErrors: [] };
    },

    customerAddressCreate({ address, defaultAddress }: MutationCustomerAddressCreateArgs) {
      if (!address.territoryCode) {
        return refuse('TERRITORY_CODE_MISSING', 'Country is missing', 'address', 'territoryCode');
      }
      const created = createAddress(address);
      account.addresses.push(created);
      if (defaultAddress || account.addresses.length === 1) account.defaultAddressId = created.id;
      return { customerAddress: addressNode(created), userErrors: [] };
    },

    customerAddressUpdate({ addressId, address, defaultAddress }: MutationCustomerAddressUpdateArgs) {
      const found = findAddress(addressId);
      if (!found) return unknownAddress;
      Object.assign(found, address);
      if (defaultAddress) account.defaultAddressId = found.id;
      return { customerAddress: addressNode(found), userErrors: [] };
    },

    customerAddressDelete({ addressId }: MutationCustomerAddressDeleteArgs) {
      const found = findAddress(addressId);
      if (!found) return unknownAddress;
      if (found.id === account.defaultAddressId && account.addresses.length > 1) {
        return refuse(
          'DELETING_CUSTOMER_DEFAULT_ADDRESS_NOT_ALLOWED',
          "The default address can't be deleted before setting another one as default.",
          'addressId',
        );
      }
      account.addresses.splice(account.addresses.indexOf(found), 1);
      return { deletedAddressId: addressId, userErrors: [] };
    },

    customerEmailMarketingSubscribe: subscribe(confirmsByMail ? 'PENDING' : 'SUBSCRIBED'),
    customerEmailMarketingUnsubscribe: subscribe('UNSUBSCRIBED'),
  };
}
