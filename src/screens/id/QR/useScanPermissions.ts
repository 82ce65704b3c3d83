import { useEffect, useState } from 'react';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { delay } from '@/core/utilities/timing';
import { cameraPermission, locationPermission, RESULTS } from '@/state/permissions/permissions';

/** Requests the camera and location permissions. Both are undefined until the shopper has answered. */
export function useScanPermissions() {
  const [permissions, setPermissions] = useState<{ camera: boolean; location: boolean }>();
  const [isReady, setReady] = useState(false);

  useEffect(() => {
    const requestPermissions = async () => {
      const camera = (await cameraPermission.request()) === RESULTS.GRANTED;
      const location = (await locationPermission.request()) === RESULTS.GRANTED;
      setPermissions({ camera, location });
      // Lets the system dialogs close before the camera opens.
      await delay(ONE_SECOND_IN_MS);
      setReady(true);
    };
    requestPermissions().catch(logError);
  }, []);

  return { isReady, permissions };
}
