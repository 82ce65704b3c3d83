import type { Action } from '@/core/store/actionTypes';
import { type APIResult, emptyAPIResult } from '@/core/store/apiResult';
import {
  asyncReducer,
  mapReducersArray,
  persistentError,
  persistentLoading,
  resetAsyncReducer,
} from '@/core/store/reducers';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';
import { accountActions } from './accountActions';

export type AccountState = { data: APIResult<CustomerAccount> };

const initialState: AccountState = { data: emptyAPIResult() };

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
    asyncReducer(accountActions.logout, 'data', { success: resetAsyncReducer('data') }),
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
  ],
  initialState,
);
