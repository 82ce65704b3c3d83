import { useSelector } from 'react-redux';
import type { Locale } from '@/core/locale/locale';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import { getConnectedStore } from './connectedStore';
import { type RemoteConfigRecord, remoteConfigDefaults } from './remoteConfigRecord';
import type { ZoneInfo } from './zoneInfo';

/** Small values that the whole app shares while it runs. */
export type StoreFlags = {
  /** The app icon that the member has selected. */
  activeIconId: string | undefined;
  hasPassedStartGate: boolean;
  /** Whether the member has dismissed a message that they won. No other one appears until a restart or sign-out. */
  hideGetYourWinNotification: boolean;
  lastZoneInfo: ZoneInfo | undefined;
  locale: Locale | undefined;
  remoteConfig: RemoteConfigRecord;
  /** Whether a link has requested to open the in-store sheet. */
  showStoreOverlayWhenActive: boolean;
};

export const initialFlags: StoreFlags = {
  activeIconId: undefined,
  hasPassedStartGate: false,
  hideGetYourWinNotification: false,
  lastZoneInfo: undefined,
  locale: undefined,
  remoteConfig: remoteConfigDefaults,
  showStoreOverlayWhenActive: false,
};

export type FlagAction = { type: 'flags/changed'; changes: Partial<StoreFlags> };

export function setStoreFlag<K extends keyof StoreFlags>(key: K, value: StoreFlags[K]): void {
  const store = getConnectedStore();
  if (!store) return;
  store.dispatch({ type: 'flags/changed', changes: { [key]: value } });
  logSentryBreadcrumb(`Set: ${key}`, { data: { result: value } });
}

/** Returns a flag's value, and renders again when the flag changes. */
export const useStoreFlag = <K extends keyof StoreFlags>(key: K): StoreFlags[K] =>
  useSelector(({ flags }: { flags: StoreFlags }) => flags[key]);
