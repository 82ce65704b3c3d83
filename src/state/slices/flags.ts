import { getFlagActionType, initialFlags, type StoreFlags } from '@/core/store/flags';
import { keyValueReducer, mapReducersArray } from '@/core/store/reducers';
import { accountActions } from './accountActions';

export const flags = mapReducersArray<StoreFlags>(
  [
    Object.keys(initialFlags).map((key) => keyValueReducer(getFlagActionType(key))),
    // Signing out resets the customer's flags, but not those of the device.
    [
      accountActions.logout.done,
      ({ hasPassedStartGate, locale, remoteConfig }) => ({
        ...initialFlags,
        hasPassedStartGate,
        locale,
        remoteConfig,
      }),
    ],
  ],
  initialFlags,
);
