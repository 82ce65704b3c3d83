import { type PageArguments, paginate } from '@services/storefront/connection';
import type {
  CustomerAddressInput,
  CustomerUpdateInput,
  HasMetafieldsIdentifier,
  MutationCustomerAddressCreateArgs,
  MutationCustomerAddressDeleteArgs,
  MutationCustomerAddressUpdateArgs,
} from '@shopify/hydrogen-react/customer-account-api-types';
import { type Account, type Address, createAddress } from './accounts';
import { findCountry, findProvince } from './countries';

/** The metafields with the customer's tier and programs, by "namespace.key". The storefront's prices depend on them. */
const createMetafields = ({ tier, programs }: Account): Readonly<Record<string, unknown>> => ({
  'corla_trelm.customer_tiers': [tier],
  ...(programs.length && { 'corla_trelm.customer_special_programs': programs }),
});

const addressNode = (address: Address) => ({
  ...address,
  name: [address.firstName, address.lastName].filter(Boolean).join(' '),
});

const emailAddressNode = ({ email, marketingState }: Account) => ({
  emailAddress: email,
  marketingState,
});

function customerNode(account: Account) {
  const { id, email, firstName, lastName, phone, tags, addresses, defaultAddressId } = account;
  const metafields = createMetafields(account);
  const defaultAddress = addresses.find((address) => address.id === defaultAddressId);
  return {
    id,
    firstName: firstName || null,
    lastName: lastName || null,
    displayName: `${firstName} ${lastName}`.trim() || email,
    emailAddress: emailAddressNode(account),
    phoneNumber: phone ? { phoneNumber: phone, marketingState: account.smsState ?? 'NOT_SUBSCRIBED' } : null,
    tags,
    metafields: ({ identifiers }: { identifiers: readonly HasMetafieldsIdentifier[] }) =>
      identifiers.map(({ namespace, key }) => {
        const value = metafields[`${namespace}.${key}`];
        return value === undefined ? null : { namespace, key, type: 'json', value: JSON.stringify(value) };
      }),
    defaultAddress: defaultAddress ? addressNode(defaultAddress) : null,
    addresses: (page: PageArguments) => paginate(addresses, addressNode, page),
  };
}

const refuse = (code: string, message: string, ...field: string[]) => ({
  userErrors: [{ code, field, message }],
});
const unknownAddress = refuse(
  'ADDRESS_ID_DOES_NOT_EXIST',
  "The provided address ID doesn't exist.",
  'addressId',
);

/** Returns the error in an address, or undefined if it is valid. */
function checkAddress({ phoneNumber, territoryCode, zoneCode }: CustomerAddressInput) {
  const invalid = (code: string, message: string, name: string) => refuse(code, message, 'address', name);
  if (!territoryCode) return invalid('TERRITORY_CODE_MISSING', 'Country is missing', 'territoryCode');
  const country = findCountry(territoryCode);
  if (!country) return invalid('INVALID_TERRITORY_CODE', 'Country is invalid', 'territoryCode');
  if (zoneCode && country.provinces.length > 0 && !findProvince(country, zoneCode)) {
    return invalid('INVALID_FOR_COUNTRY', 'State is invalid for the country', 'zoneCode');
  }
  if (phoneNumber && !/^\+[1-9]\d{7,14}$/.test(phoneNumber)) {
    return invalid('PHONE_NUMBER_NOT_VALID', 'Phone number is invalid', 'phoneNumber');
  }
  return undefined;
}

/**
 * The queries and mutations of the schema, for one signed-in customer. In some shops, subscribers confirm the
 * newsletter by e-mail.
 */
export function createRoot(account: Account, confirmsByMail: boolean) {
  const findAddress = (id: string) => account.addresses.find((address) => address.id === id);

  const setSubscription = (marketingState: Account['marketingState']) => {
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
      const refusal = checkAddress(address);
      if (refusal) return refusal;
      const created = createAddress(address);
      account.addresses.push(created);
      if (defaultAddress || account.addresses.length === 1) account.defaultAddressId = created.id;
      return { customerAddress: addressNode(created), userErrors: [] };
    },

    customerAddressUpdate({ addressId, address, defaultAddress }: MutationCustomerAddressUpdateArgs) {
      const existing = findAddress(addressId);
      if (!existing) return unknownAddress;
      const refusal = checkAddress({ ...existing, ...address });
      if (refusal) return refusal;
      if (defaultAddress === false && existing.id === account.defaultAddressId) {
        return refuse(
          'DEMOTING_CUSTOMER_DEFAULT_ADDRESS_NOT_ALLOWED',
          "Demoting the default address of the customer isn't allowed.",
          'defaultAddress',
        );
      }
      Object.assign(existing, address);
      if (defaultAddress) account.defaultAddressId = existing.id;
      return { customerAddress: addressNode(existing), userErrors: [] };
    },

    customerAddressDelete({ addressId }: MutationCustomerAddressDeleteArgs) {
      const existing = findAddress(addressId);
      if (!existing) return unknownAddress;
      if (existing.id === account.defaultAddressId && account.addresses.length > 1) {
        return refuse(
          'DELETING_CUSTOMER_DEFAULT_ADDRESS_NOT_ALLOWED',
          "The default address can't be deleted before setting another one as default.",
          'addressId',
        );
      }
      account.addresses.splice(account.addresses.indexOf(existing), 1);
      return { deletedAddressId: addressId, userErrors: [] };
    },

    customerEmailMarketingSubscribe: () =>
      account.marketingState === 'SUBSCRIBED'
        ? refuse('CUSTOMER_ALREADY_SUBSCRIBED', 'The customer is already subscribed.')
        : setSubscription(confirmsByMail ? 'PENDING' : 'SUBSCRIBED'),
    customerEmailMarketingUnsubscribe: () => setSubscription('UNSUBSCRIBED'),
  };
}
