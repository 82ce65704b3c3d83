import { actionTypeGenerator } from '@/core/store/actionTypes';

const { async, value } = actionTypeGenerator('LOYALTY');

export const loyaltyActions = {
  updateVoskCustomerBirthday: async('UPDATE_VOSK_CUSTOMER_BIRTHDAY'),
  updateVoskCustomerPreferences: async('UPDATE_VOSK_CUSTOMER_PREFERENCES'),
  updateVoskCustomerSmsContact: async('UPDATE_VOSK_CUSTOMER_SMS_CONTACT'),
  setSmsMarketingOverride: value('SET_SMS_MARKETING_OVERRIDE'),
};
