import { actionTypeGenerator } from '@/core/store/actionTypes';

const { async, value } = actionTypeGenerator('ACCOUNT');

export const accountActions = {
  clearData: value('CLEAR_DATA'),
  logout: async('LOGOUT'),
  fetchAccount: async('FETCH_ACCOUNT'),
  updateCustomerProfile: async('UPDATE_CUSTOMER_PROFILE'),
  updateEmailMarketingSubscription: async('UPDATE_EMAIL_MARKETING_SUBSCRIPTION'),
  fetchSavedAddresses: async('FETCH_SAVED_ADDRESSES'),
  addSavedAddress: async('ADD_SAVED_ADDRESS'),
  deleteSavedAddress: async('DELETE_SAVED_ADDRESS'),
  editSavedAddress: async('EDIT_SAVED_ADDRESS'),
  updatePreferredAddress: async('UPDATE_PREFERRED_ADDRESS'),
};
