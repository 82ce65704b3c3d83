import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import type { Dispatch } from '@/core/store/actionTypes';
import { setStoreFlag, useStoreFlag } from '@/core/store/flags';
import { getStoredZone } from '@/reports/geofencing/storedZone';

async function clearExpiredZone(dispatch: Dispatch): Promise<void> {
  if (!(await getStoredZone())) setStoreFlag(dispatch, 'lastZoneInfo', undefined);
}

/** Clears the last zone when it expires, since the phone doesn't detect every exit from a zone. */
export function useSyncLastZoneInfo(): void {
  const dispatch = useDispatch();
  const zone = useStoreFlag('lastZoneInfo');
  useEffect(() => {
    if (!zone) return;
    const interval = setInterval(() => clearExpiredZone(dispatch).catch(logError), ONE_MINUTE_IN_MS);
    return () => clearInterval(interval);
  }, [dispatch, zone]);
}
