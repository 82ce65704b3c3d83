import type { Action } from '@/core/store/actionTypes';
import type { APIResult } from '@/core/store/apiResult';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';
import { accountActions } from './accountActions';

/** The customer's record at the shop. Its `error` is the last failure to load or change it. */
export type AccountState = { data: APIResult<CustomerAccount> };

const initialState: AccountState = { data: { loading: false, error: undefined, value: undefined } };

const {
  clearData,
  fetchAccount,
  logout,
  showStoredCustomer,
  updateCustomerProfile,
  updateEmailMarketingSubscription,
} = accountActions;

export function account(state: AccountState = initialState, action: Action): AccountState {
  const { data } = state;
  const { error, type } = action;
  const value = action.value as CustomerAccount;
  switch (type) {
    // The record and the error stay visible during a refetch.
    case fetchAccount.start:
      return { data: { ...data, loading: true } };
    case updateCustomerProfile.start:
    case updateEmailMarketingSubscription.start:
      return { data: { ...data, loading: true, error: undefined } };
    case logout.start:
      return { data: { loading: true, error: undefined, value: undefined } };

    // A response may have only some fields.
    case fetchAccount.done:
      return { data: { loading: false, error: undefined, value: { ...data.value, ...value } } };
    case updateCustomerProfile.done:
      return { data: { ...data, loading: false, value: { ...data.value, ...value } } };
    case updateEmailMarketingSubscription.done: {
      const { emailAddress } = value;
      return { data: { ...data, loading: false, value: data.value && { ...data.value, emailAddress } } };
    }
    case showStoredCustomer:
      return data.value ? state : { data: { ...data, value } };
    case logout.done:
    case clearData:
      return initialState;

    case fetchAccount.fail:
    case updateCustomerProfile.fail:
    case updateEmailMarketingSubscription.fail:
    case logout.fail:
      return { data: { ...data, loading: false, error } };
    default:
      return state;
  }
}
