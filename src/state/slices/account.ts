import type { CustomerAccount } from '@/records/shop/CustomerAccount';
import type { Action } from '../actions';

type AccountState = {
  /** The customer's record at the shop. It stays visible after a failure. */
  customer?: CustomerAccount;
  /** The last failure to load or change the record. */
  error?: unknown;
};

export function account(state: AccountState = {}, action: Action): AccountState {
  switch (action.type) {
    case 'account/loaded':
      return { customer: { ...state.customer, ...action.customer } };
    case 'account/restored':
      return state.customer ? state : { ...state, customer: action.customer };
    case 'account/changed':
      return { ...state, customer: state.customer && { ...state.customer, ...action.changes } };
    case 'account/failed':
      return { ...state, error: action.error };
    case 'account/cleared':
    case 'auth/signedOut':
      return {};
    default:
      return state;
  }
}
