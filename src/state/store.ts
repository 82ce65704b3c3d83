import { combineReducers, legacy_createStore } from 'redux';
import { account } from './slices/account';
import { auth } from './slices/auth';
import { cart } from './slices/cart';
import { flags } from './slices/flags';
import { loyalty } from './slices/loyalty';

export const reducers = { account, auth, cart, flags, loyalty };

/** The global store. It is not persisted. */
export const store = legacy_createStore(combineReducers(reducers));

export type RootState = ReturnType<typeof store.getState>;
