import { actionTypeGenerator } from '@/core/store/actionTypes';

const { async, value } = actionTypeGenerator('LOYALTY');

export const loyaltyActions = {
  setSmsMarketingOverride: value('SET_SMS_MARKETING_OVERRIDE'),
  // No reducer handles these. They only name the requests in crash reports.
  getExclusiveContent: async('GET_EXCLUSIVE_CONTENT'),
  getOffer: async('GET_OFFER'),
  updateVoskCustomerBirthday: async('UPDATE_VOSK_CUSTOMER_BIRTHDAY'),
  updateVoskCustomerPreferences: async('UPDATE_VOSK_CUSTOMER_PREFERENCES'),
  updateVoskCustomerSmsContact: async('UPDATE_VOSK_CUSTOMER_SMS_CONTACT'),
  redeemCustomerOffer: async('REDEEM_CUSTOMER_OFFER'),
};
