import { actionTypeGenerator } from '@/core/store/actionTypes';
import type { ResultValue } from '@/core/store/apiResult';
import type { LoyaltyState } from './loyalty';

const { async, value } = actionTypeGenerator('LOYALTY');

export const loyaltyActions = {
  updateVoskCustomerBirthday: async('UPDATE_VOSK_CUSTOMER_BIRTHDAY'),
  updateVoskCustomerPreferences: async('UPDATE_VOSK_CUSTOMER_PREFERENCES'),
  updateVoskCustomerSmsContact: async('UPDATE_VOSK_CUSTOMER_SMS_CONTACT'),
  redeemCustomerOffer: async<ResultValue<LoyaltyState, 'redeemedOffer'>>('REDEEM_CUSTOMER_OFFER'),
  setSmsMarketingOverride: value('SET_SMS_MARKETING_OVERRIDE'),
};
