import { useEffect, useState } from 'react';
import { useRefetchOnResume } from '@/core/query/useRefetchOnResume';
import { attempt } from '@/core/utilities/attempt';
import { tellOfDevice, tellOfPermissions } from '@/screens/discover/feed-config/deviceAttributes';

/**
 * Whether the feed's service has been told about the device. A feed drawn sooner would load twice. For a member, the
 * launch has begun with it.
 */
export function useDeviceAttributes(): boolean {
  const [telling] = useState(tellOfDevice);
  const [isDone, setDone] = useState(telling.isDone);
  // The shopper may have allowed more since then: on other screens, or in the phone's settings.
  useRefetchOnResume(isDone, () => attempt(tellOfPermissions));
  useEffect(() => {
    if (telling.isDone) void attempt(tellOfPermissions);
    telling.whenDone.then(() => setDone(true));
  }, [telling]);
  return isDone;
}
