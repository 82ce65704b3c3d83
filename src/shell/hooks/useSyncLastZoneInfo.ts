import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import type { Dispatch } from '@/core/store/actionTypes';
import { setStoreFlag, useStoreFlag } from '@/core/store/flags';
import { getStoredZone } from '@/reports/geofencing/storedZone';

async function forgetExpiredZone(dispatch: Dispatch): Promise<void> {
  if (!(await getStoredZone())) setStoreFlag(dispatch, 'lastZoneInfo', undefined);
}

/** Removes the store that the shopper was in when its time is over, since the phone does not notice every exit. */
export function useSyncLastZoneInfo(): void {
  const dispatch = useDispatch();
  const zone = useStoreFlag('lastZoneInfo');
  useEffect(() => {
    if (!zone) return;
    const check = setInterval(() => forgetExpiredZone(dispatch).catch(logError), ONE_MINUTE_IN_MS);
    return () => clearInterval(check);
  }, [dispatch, zone]);
}
