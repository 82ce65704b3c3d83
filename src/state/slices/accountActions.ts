import { actionTypeGenerator } from '@/core/store/actionTypes';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';

const { async, value } = actionTypeGenerator('ACCOUNT');

export const accountActions = {
  clearData: value('CLEAR_DATA'),
  /** Uses the customer's record from the last start until the service returns the current one. */
  showStoredCustomer: value('SHOW_STORED_CUSTOMER'),
  logout: async<void>('LOGOUT'),
  fetchAccount: async<CustomerAccount>('FETCH_ACCOUNT'),
  updateCustomerProfile: async<CustomerAccount>('UPDATE_CUSTOMER_PROFILE'),
  updateEmailMarketingSubscription: async<Pick<CustomerAccount, 'emailAddress'>>(
    'UPDATE_EMAIL_MARKETING_SUBSCRIPTION',
  ),
  // No reducer handles these. They only name the requests in crash reports.
  fetchSavedAddresses: async('FETCH_SAVED_ADDRESSES'),
  addSavedAddress: async('ADD_SAVED_ADDRESS'),
  deleteSavedAddress: async('DELETE_SAVED_ADDRESS'),
  editSavedAddress: async('EDIT_SAVED_ADDRESS'),
  updatePreferredAddress: async('UPDATE_PREFERRED_ADDRESS'),
};
