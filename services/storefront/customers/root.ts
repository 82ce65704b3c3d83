import { type Account, createAddress, findAccount, listAccounts } from '@services/customerAccount/accounts';
import { findOrAddCustomer } from '@services/seed/customers';
import type {
  CustomerCreateInput,
  CustomerUpdateInput,
  MutationCustomerAccessTokenCreateArgs,
  MutationCustomerAccessTokenDeleteArgs,
  MutationCustomerAddressCreateArgs,
  MutationCustomerAddressDeleteArgs,
  MutationCustomerAddressUpdateArgs,
  MutationCustomerCreateArgs,
  MutationCustomerDefaultAddressUpdateArgs,
  MutationCustomerRecoverArgs,
  MutationCustomerUpdateArgs,
} from '@shopify/hydrogen-react/storefront-api-types';
import { findBuyer } from '../cart/carts';
import type { RequestContext } from '../context';
import { type CustomerUserError, checkDetails, readAddress, refuse, succeed } from './checkInput';
import { customerNode } from './customerNode';
import { getAddressNumber, mailingAddressNode, readAddressId } from './mailingAddress';
import { findOrder, orderNode } from './orders';
import { createToken, deleteToken, deleteTokensOf, renewToken } from './tokens';

/* The shop's older API for customers. Only the clients in `offered/framework/` use it. */

const unidentified = (field: string[] | null, message: string) =>
  refuse({ code: 'UNIDENTIFIED_CUSTOMER', field, message });

const unknownAddress = (argument: string) =>
  refuse({ code: 'NOT_FOUND', field: [argument], message: 'Address does not exist' });

const UNKNOWN_TOKEN: CustomerUserError = {
  code: 'INVALID',
  field: ['customerAccessToken'],
  message: 'Customer access token is invalid',
};

function updateAccount(account: Account, details: CustomerUpdateInput | CustomerCreateInput): void {
  const { acceptsMarketing, email, firstName, lastName, password, phone } = details;
  account.email = email?.toLowerCase() ?? account.email;
  account.password = password ?? account.password;
  if (firstName !== undefined) account.firstName = firstName ?? '';
  if (lastName !== undefined) account.lastName = lastName ?? '';
  if (phone !== undefined) account.phone = phone ?? '';
  if (acceptsMarketing != null) account.marketingState = acceptsMarketing ? 'SUBSCRIBED' : 'UNSUBSCRIBED';
}

/** Finds an address or an order by its id, which contains a secret. */
export async function findCustomerRecord(context: RequestContext, id: string): Promise<object | null> {
  const order = findOrder(context.store, context.session, id);
  if (order) return orderNode(context, order);
  const { number, accessToken = '' } = readAddressId(id) ?? {};
  const account = await findBuyer(context.session, accessToken);
  const address = account?.addresses.find((candidate) => getAddressNumber(candidate) === number);
  return address ? mailingAddressNode(address, accessToken) : null;
}

/** The schema's queries and mutations for customers, their tokens and their addresses. */
export function createCustomerRoot(context: RequestContext) {
  const { session } = context;
  const findByEmail = (email: string) =>
    listAccounts(session).find((account) => account.email === email.trim().toLowerCase());

  /** Runs a mutation for the customer of an access token. */
  async function asCustomer<T>(accessToken: string, run: (account: Account) => T) {
    const account = await findBuyer(session, accessToken);
    return account ? run(account) : refuse(UNKNOWN_TOKEN);
  }

  /** Finds an address by its id in the storefront. The token in the id does not matter. */
  const findAddress = ({ addresses }: Account, id: string) => {
    const [, number] = /\/MailingAddress\/(\d+)/.exec(id) ?? [];
    return addresses.find((address) => getAddressNumber(address) === number);
  };

  return {
    customer: async ({ customerAccessToken }: { customerAccessToken: string }) => {
      const account = await findBuyer(session, customerAccessToken);
      return account ? customerNode(context, account, customerAccessToken) : null;
    },

    customerAccessTokenCreate({ input }: MutationCustomerAccessTokenCreateArgs) {
      const account = findByEmail(input.email);
      return account?.password === input.password
        ? succeed({ customerAccessToken: createToken(session, account) })
        : unidentified(null, 'Unidentified customer');
    },

    customerAccessTokenRenew({ customerAccessToken }: MutationCustomerAccessTokenDeleteArgs) {
      const renewed = renewToken(session, customerAccessToken);
      return renewed ? succeed({ customerAccessToken: renewed }) : refuse(UNKNOWN_TOKEN);
    },

    customerAccessTokenDelete: ({ customerAccessToken }: MutationCustomerAccessTokenDeleteArgs) =>
      deleteToken(session, customerAccessToken)
        ? succeed({ deletedAccessToken: customerAccessToken })
        : refuse(UNKNOWN_TOKEN),

    customerCreate({ input }: MutationCustomerCreateArgs) {
      const errors = checkDetails(session, input, 'input');
      if (errors.length) return refuse(...errors);
      const account = findAccount(session, findOrAddCustomer(input.email));
      updateAccount(account, input);
      return succeed({ customer: customerNode(context, account, createToken(session, account).accessToken) });
    },

    customerRecover: ({ email }: MutationCustomerRecoverArgs) =>
      findByEmail(email) ? succeed({}) : unidentified(['email'], 'Could not find customer'),

    customerUpdate: ({ customerAccessToken, customer }: MutationCustomerUpdateArgs) =>
      asCustomer(customerAccessToken, (account) => {
        const errors = checkDetails(session, customer, 'customer', account);
        if (errors.length) return refuse(...errors);
        updateAccount(account, customer);
        if (customer.password) deleteTokensOf(session, account);
        const token = customer.password ? createToken(session, account) : null;
        return succeed({
          customer: customerNode(context, account, token?.accessToken ?? customerAccessToken),
          customerAccessToken: token,
        });
      }),

    customerAddressCreate: ({ customerAccessToken, address: input }: MutationCustomerAddressCreateArgs) =>
      asCustomer(customerAccessToken, (account) => {
        const { address, errors } = readAddress(input);
        if (errors.length) return refuse(...errors);
        const created = createAddress(address);
        account.addresses.push(created);
        account.defaultAddressId ??= created.id;
        return succeed({ customerAddress: mailingAddressNode(created, customerAccessToken) });
      }),

    customerAddressUpdate: ({ customerAccessToken, id, address: input }: MutationCustomerAddressUpdateArgs) =>
      asCustomer(customerAccessToken, (account) => {
        const existing = findAddress(account, id);
        if (!existing) return unknownAddress('id');
        const { address, errors } = readAddress(input, existing);
        if (errors.length) return refuse(...errors);
        Object.assign(existing, address);
        return succeed({ customerAddress: mailingAddressNode(existing, customerAccessToken) });
      }),

    customerAddressDelete: ({ customerAccessToken, id }: MutationCustomerAddressDeleteArgs) =>
      asCustomer(customerAccessToken, (account) => {
        const existing = findAddress(account, id);
        if (!existing) return unknownAddress('id');
        account.addresses = account.addresses.filter((address) => address !== existing);
        if (account.defaultAddressId === existing.id) account.defaultAddressId = account.addresses[0]?.id;
        return succeed({ deletedCustomerAddressId: id });
      }),

    customerDefaultAddressUpdate: ({
      customerAccessToken,
      addressId,
    }: MutationCustomerDefaultAddressUpdateArgs) =>
      asCustomer(customerAccessToken, (account) => {
        const existing = findAddress(account, addressId);
        if (!existing) return unknownAddress('addressId');
        account.defaultAddressId = existing.id;
        return succeed({ customer: customerNode(context, account, customerAccessToken) });
      }),
  };
}
