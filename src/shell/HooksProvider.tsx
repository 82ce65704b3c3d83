import { setOnCopied } from '@platform/device/share';
import { type PropsWithChildren, useEffect } from 'react';
import { showToast } from '@/components/ui/showToast/showToast';
import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { fetchAndSyncLocale } from '@/core/locale/getLocale';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import { logError } from '@/core/logging/console';
import { useAppResume } from '@/core/query/useAppResume';
import { setStoreFlag, useStoreFlag } from '@/core/store/flags';
import { useKeepAccountCurrent } from '@/customer/account/useKeepAccountCurrent';
import { i18n, keys } from '@/i18n/i18n';
import { getStoredZone } from '@/reports/geofencing/storedZone';
import { useMonitoring } from '@/reports/monitoring';
import { fetchAndSyncRemoteConfig, remoteConfigListener } from '@/state/remoteConfig';
import { useSyncLanguage } from './hooks/useSyncLanguage';

/** Calls the hooks that stay active while the app runs. */
export function HooksProvider({ children }: PropsWithChildren) {
  useMonitoring();
  useRemoteConfigListener();
  useSyncLastZoneInfo();
  useKeepAccountCurrent();
  useAppResume();
  useSyncLanguage();
  useEffect(() => setOnCopied(() => showToast({ text2: i18n.string(keys.feed.linkCopied) })), []);
  return children;
}

async function applyRemoteConfig(): Promise<void> {
  const data = await fetchAndSyncRemoteConfig();
  logSentryBreadcrumb('Remote config updated.', { data });
  await fetchAndSyncLocale();
}

/** Keeps the remote configuration up to date. */
function useRemoteConfigListener(): void {
  useEffect(() => remoteConfigListener(() => applyRemoteConfig().catch(logError)), []);
}

async function clearExpiredZone(): Promise<void> {
  if (!(await getStoredZone())) setStoreFlag('lastZoneInfo', undefined);
}

/** Clears the last zone when it expires, since the phone doesn't detect every exit from a zone. */
function useSyncLastZoneInfo(): void {
  const zone = useStoreFlag('lastZoneInfo');
  useEffect(() => {
    if (!zone) return;
    const interval = setInterval(() => clearExpiredZone().catch(logError), ONE_MINUTE_IN_MS);
    return () => clearInterval(interval);
  }, [zone]);
}
