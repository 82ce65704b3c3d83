import { actionTypeGenerator } from '@/core/store/actionTypes';
import type { SlotValue } from '@/core/store/apiResult';
import type { LoyaltyState } from './loyalty';

const { async, value } = actionTypeGenerator('LOYALTY');

export const loyaltyActions = {
  getExclusiveContent: async<SlotValue<LoyaltyState, 'exclusiveContent'>>('GET_EXCLUSIVE_CONTENT'),
  getOffer: async<SlotValue<LoyaltyState, 'offer'>>('GET_OFFER'),
  updateVoskCustomerBirthday: async('UPDATE_VOSK_CUSTOMER_BIRTHDAY'),
  updateVoskCustomerPreferences: async('UPDATE_VOSK_CUSTOMER_PREFERENCES'),
  updateVoskCustomerSmsContact: async('UPDATE_VOSK_CUSTOMER_SMS_CONTACT'),
  redeemCustomerOffer: async<SlotValue<LoyaltyState, 'redeemedOffer'>>('REDEEM_CUSTOMER_OFFER'),
  setSmsMarketingOverride: value('SET_SMS_MARKETING_OVERRIDE'),
};
