import { initialFlags, type StoreFlags } from '@/core/store/flags';
import type { Action } from '../actions';

export function flags(state: StoreFlags = initialFlags, action: Action): StoreFlags {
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
