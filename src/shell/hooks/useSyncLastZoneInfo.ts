import { useEffect } from 'react';
import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { setStoreFlag, useStoreFlag } from '@/core/store/flags';
import { getStoredZone } from '@/reports/geofencing/storedZone';

async function clearExpiredZone(): Promise<void> {
  if (!(await getStoredZone())) setStoreFlag('lastZoneInfo', undefined);
}

/** Clears the last zone when it expires, since the phone doesn't detect every exit from a zone. */
export function useSyncLastZoneInfo(): void {
  const zone = useStoreFlag('lastZoneInfo');
  useEffect(() => {
    if (!zone) return;
    const interval = setInterval(() => clearExpiredZone().catch(logError), ONE_MINUTE_IN_MS);
    return () => clearInterval(interval);
  }, [zone]);
}
