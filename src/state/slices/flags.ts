import type { Action } from '@/core/store/actionTypes';
import { getFlagActionType, initialFlags, type StoreFlags } from '@/core/store/flags';
import { accountActions } from './accountActions';

export function flags(state: StoreFlags = initialFlags, { key = '', type, value }: Action): StoreFlags {
  if (key in initialFlags && type === getFlagActionType(key)) return { ...state, [key]: value };
  if (type !== accountActions.logout.done) return state;
  // Signing out resets the customer's flags, but not those of the device.
  const { hasPassedStartGate, locale, remoteConfig } = state;
  return { ...initialFlags, hasPassedStartGate, locale, remoteConfig };
}
