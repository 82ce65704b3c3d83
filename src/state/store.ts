import { combineReducers, legacy_createStore } from 'redux';
import { type FlagAction, initialFlags, type StoreFlags } from '@/core/store/flags';
import type { CartNotice, CorlaCart } from '@/records/shop/CorlaCart';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';

/** "unknown" lasts only until the launch has checked for a stored session. */
type AuthStatus = 'unknown' | 'authenticated' | 'unauthenticated';

/** Everything that changes the global store. */
export type Action =
  | FlagAction
  | { type: 'auth/statusChanged'; status: AuthStatus }
  /** Also resets everything else about the customer, except their bag. */
  | { type: 'auth/signedOut' }
  /** The shop has returned the customer's record, or some of its fields. */
  | { type: 'account/loaded'; customer: CustomerAccount }
  /** The record of the last start, which is shown until the shop returns the current one. */
  | { type: 'account/restored'; customer: CustomerAccount }
  | { type: 'account/changed'; changes: Partial<CustomerAccount> }
  /** The customer's record could not be loaded or changed. */
  | { type: 'account/failed'; error: unknown }
  | { type: 'account/cleared' }
  | { type: 'cart/loadStarted' }
  | { type: 'cart/loaded'; cart: CorlaCart }
  | { type: 'cart/loadFailed'; error: unknown }
  | { type: 'cart/changeStarted' }
  | { type: 'cart/changeEnded' }
  /** Any response with the bag has arrived. The request that it belongs to may not have ended. */
  | { type: 'cart/received'; cart: CorlaCart }
  | { type: 'cart/cleared' }
  | { type: 'cart/noticeAdded'; notice: CartNotice }
  | { type: 'cart/noticesDismissed'; remaining: readonly CartNotice[] };

type AuthState = { status: AuthStatus };

function auth(state: AuthState = { status: 'unknown' }, action: Action): AuthState {
  switch (action.type) {
    case 'auth/statusChanged':
      return { status: action.status };
    case 'auth/signedOut':
      return { status: 'unauthenticated' };
    default:
      return state;
  }
}

type AccountState = {
  /** The customer's record at the shop. It stays visible after a failure. */
  customer?: CustomerAccount;
  /** The last failure to load or change the record. */
  error?: unknown;
};

function account(state: AccountState = {}, action: Action): AccountState {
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

type CartState = {
  data: {
    loading: boolean;
    /** The last failure to load the bag, not one to change it. */
    error?: unknown;
    value?: CorlaCart;
  };
  /** Changes of the bag that the shopper hasn't seen yet: the latest one of each line. */
  notices: readonly CartNotice[];
};

const emptyCart: CartState = { data: { loading: false }, notices: [] };

function cart(state: CartState = emptyCart, action: Action): CartState {
  const { data, notices } = state;
  switch (action.type) {
    case 'cart/loadStarted':
      return { ...state, data: { loading: true, value: data.value } };
    case 'cart/loaded':
      return { ...state, data: { loading: false, value: action.cart } };
    case 'cart/loadFailed':
      return { ...state, data: { ...data, loading: false, error: action.error } };
    case 'cart/changeStarted':
      return { ...state, data: { ...data, loading: true } };
    case 'cart/changeEnded':
      return { ...state, data: { ...data, loading: false } };
    case 'cart/received':
      return { ...state, data: { loading: data.loading, value: action.cart } };
    case 'cart/cleared':
      return emptyCart;
    case 'cart/noticeAdded': {
      const { notice } = action;
      return { ...state, notices: [...notices.filter(({ lineId }) => lineId !== notice.lineId), notice] };
    }
    case 'cart/noticesDismissed':
      return { ...state, notices: action.remaining };
    default:
      return state;
  }
}

function flags(state: StoreFlags = initialFlags, action: Action): StoreFlags {
  switch (action.type) {
    case 'flags/changed':
      return { ...state, ...action.changes };
    case 'auth/signedOut': {
      // Resets the customer's flags, but not those of the device.
      const { hasPassedStartGate, locale, remoteConfig } = state;
      return { ...initialFlags, hasPassedStartGate, locale, remoteConfig };
    }
    default:
      return state;
  }
}

export const reducers = { account, auth, cart, flags };

/** The global store. It is not persisted. */
export const store = legacy_createStore(combineReducers(reducers));

export type RootState = ReturnType<typeof store.getState>;
