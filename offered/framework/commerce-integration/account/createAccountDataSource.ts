import type { AccountData } from '@offered/framework/commerce-integration/account/CommerceAccount';
import { InvalidCustomerFragment, NOT_IMPLEMENTED } from '../failures';
import type { CustomerUpdateInput } from '../operations/responses.generated';
import {
  getCustomerAccessToken,
  removeCustomerAccessToken,
  setCustomerAccessToken,
  signOutOnFailure,
} from '../store/customerAccessToken';
import type { CustomerStore } from '../store/customerStore';
import { readPayload, requireId, requirePart } from '../validation';
import { associateCart } from './associateCart';
import { denormalizeAccountData } from './denormalizeAccountData';
import { normalizeAccount } from './normalizeAccount';

const LOGIN_CHECK = 'validateCustomerAccessTokenCreateMutation';

/** Creates the functions for the customer's account. Those without a record resolve to `{ wasSuccess: true }`. */
export function createAccountDataSource(store: CustomerStore) {
  const { sdk, sharedVariables } = store;

  async function updateCustomer(customer: CustomerUpdateInput) {
    const customerAccessToken = await getCustomerAccessToken(store);
    const response = await sdk.customerUpdate({ customer, ...sharedVariables, customerAccessToken });
    const payload = readPayload(response.customerUpdate, 'validateCustomerUpdateMutation');
    return { ...payload, customer: requireId(payload.customer) };
  }

  return {
    /** Creates an account without signing the customer in. */
    async create({ account, password }: { account: AccountData; password: string }) {
      const input = { ...denormalizeAccountData(account), password };
      const { customerCreate } = await sdk.customerCreate({ input, ...sharedVariables });
      const payload = readPayload(customerCreate, 'validateCustomerCreateMutation', InvalidCustomerFragment);
      return normalizeAccount(requireId(payload.customer));
    },

    destroy: NOT_IMPLEMENTED,

    /** Loads the customer's account. Signs the customer out if it cannot be loaded. */
    fetch: () =>
      signOutOnFailure(store, async () => {
        const customerAccessToken = await getCustomerAccessToken(store);
        const { customer } = await sdk.customer({ ...sharedVariables, customerAccessToken });
        return normalizeAccount(requireId(customer));
      }),

    /** Signs a customer in. On failure, the previous customer is signed out as well. */
    login: ({ username, password }: { username: string; password: string }) =>
      signOutOnFailure(store, async () => {
        const input = { email: username, password };
        const { data } = await sdk.customerAccessTokenCreate({ input, ...sharedVariables });
        const payload = readPayload(data.customerAccessTokenCreate, LOGIN_CHECK, InvalidCustomerFragment);
        const token = requirePart(payload.customerAccessToken, LOGIN_CHECK, InvalidCustomerFragment);
        await associateCart(store, token.accessToken);
        await setCustomerAccessToken(store, token);
        return { wasSuccess: true };
      }),

    /** Signs the customer out. The token is removed from the device even if the storefront fails to revoke it. */
    logout: () =>
      signOutOnFailure(store, async () => {
        const customerAccessToken = await getCustomerAccessToken(store);
        const response = await sdk.customerAccessTokenDelete({ customerAccessToken });
        readPayload(response.customerAccessTokenDelete, 'validateCustomerAccessTokenDeleteMutation');
        await removeCustomerAccessToken(store);
        return { wasSuccess: true };
      }),

    /** Requests an e-mail with which the customer can reset their password. */
    async resetPassword({ email }: { email: string }) {
      const { customerRecover } = await sdk.customerRecover({ email });
      readPayload(customerRecover, 'validateCustomerRecoverMutation');
      return { wasSuccess: true };
    },

    async update({ account }: { account: AccountData }) {
      const { customer } = await updateCustomer(denormalizeAccountData(account));
      return normalizeAccount(customer);
    },

    /** Sets a new password. That revokes all of the customer's tokens, so the new one from the response is stored. */
    async updatePassword({ password }: { password: string }) {
      const { customerAccessToken: token } = await updateCustomer({ password });
      if (token) await setCustomerAccessToken(store, token);
      return { wasSuccess: true };
    },
  };
}
