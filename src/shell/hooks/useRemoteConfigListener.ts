import { useEffect } from 'react';
import { fetchAndSyncLocale } from '@/core/locale/getLocale';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import { logError } from '@/core/logging/console';
import { fetchAndSyncRemoteConfig, remoteConfigListener } from '@/state/remoteConfig';

async function applyChange(): Promise<void> {
  const data = await fetchAndSyncRemoteConfig();
  logSentryBreadcrumb('Remote config updated.', { data });
  await fetchAndSyncLocale();
}

/** Keeps the remote configuration up to date while the app runs. */
export function useRemoteConfigListener(): void {
  useEffect(() => remoteConfigListener(() => applyChange().catch(logError)), []);
}
