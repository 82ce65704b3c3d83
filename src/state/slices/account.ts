import type { Action } from '@/core/store/actionTypes';
import { type APIResult, emptyAPIResult } from '@/core/store/apiResult';
import {
  asyncReducer,
  mapReducersArray,
  persistentError,
  persistentLoading,
  resetAsyncReducer,
  resetMultiAsyncReducer,
} from '@/core/store/reducers';
import type { CorlaAddress } from '@/records/shop/CorlaAddress';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';
import { accountActions } from './accountActions';
import { keepValueUntilSuccess } from './keepValueUntilSuccess';

export type AccountState = { data: APIResult<CustomerAccount>; addresses: APIResult<CorlaAddress[]> };

const initialState: AccountState = { data: emptyAPIResult(), addresses: emptyAPIResult() };

/** Merges the new fields into the customer's record, since the service may return only some fields. */
const mergeCustomer = ({ data }: AccountState, { value }: Action<CustomerAccount>) =>
  value ? { ...data.value, ...value } : data.value;

/** Uses the stored customer, unless the service's record has already loaded. */
const setStoredCustomer = (state: AccountState, { value }: Action<CustomerAccount>) =>
  state.data.value ? state : { ...state, data: { ...state.data, value } };

const preserveData = { loading: persistentLoading('data'), error: persistentError('data') };

export const account = mapReducersArray<AccountState>(
  [
    [accountActions.clearData, resetAsyncReducer('data')],
    [accountActions.showStoredCustomer, setStoredCustomer],
    asyncReducer(accountActions.logout, 'data', { success: resetMultiAsyncReducer('data', 'addresses') }),
    asyncReducer(accountActions.fetchAccount, 'data', {
      // Preserves the previous value and error during a refetch.
      loading: ({ data, ...state }: AccountState) => ({ ...state, data: { ...data, loading: true } }),
      success: (state: AccountState, action: Action<CustomerAccount>) => ({
        ...state,
        data: { ...emptyAPIResult(), value: mergeCustomer(state, action) },
      }),
      error: persistentError('data'),
    }),
    asyncReducer(accountActions.updateCustomerProfile, 'data', {
      ...preserveData,
      success: (state: AccountState, action: Action<CustomerAccount>) => ({
        ...state,
        data: { ...state.data, loading: false, value: mergeCustomer(state, action) },
      }),
    }),
    asyncReducer(accountActions.updateEmailMarketingSubscription, 'data', {
      ...preserveData,
      success: (state: AccountState, { value }: Action<Pick<CustomerAccount, 'emailAddress'>>) => {
        const customer = state.data.value;
        const emailAddress = value?.emailAddress;
        return {
          ...state,
          data: { ...state.data, loading: false, value: customer && { ...customer, emailAddress } },
        };
      },
    }),
    keepValueUntilSuccess(accountActions.fetchSavedAddresses, 'addresses'),
    asyncReducer(accountActions.addSavedAddress, 'addresses', {
      loading: persistentLoading('addresses'),
      success: ({ addresses, ...state }: AccountState, { value }: Action<CorlaAddress>) => {
        // The address book may have been loaded after the service added the address.
        const otherAddresses = addresses.value?.filter(({ id }) => id !== value?.id) ?? [];
        return {
          ...state,
          addresses: { ...addresses, loading: false, value: otherAddresses.concat(value ?? []) },
        };
      },
      error: persistentError('addresses'),
    }),
    keepValueUntilSuccess(accountActions.deleteSavedAddress, 'addresses'),
    keepValueUntilSuccess(accountActions.editSavedAddress, 'addresses'),
  ],
  initialState,
);
