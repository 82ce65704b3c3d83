import { useEffect, useState } from 'react';
import { attempt } from '@/core/utilities/attempt';
import { tellOfDevice, tellOfPermissions } from '@/screens/discover/feed-config/deviceAttributes';

/**
 * Whether the feed's service has been told about the device. A feed drawn sooner would load twice. For a member, the
 * launch has begun with it.
 */
export function useDeviceAttributes(): boolean {
  const [{ isDone: wasDone, whenDone }] = useState(() => ({ ...tellOfDevice() }));
  const [isDone, setDone] = useState(wasDone);
  useEffect(() => {
    // The shopper may have allowed more on other screens since then.
    if (wasDone) void attempt(tellOfPermissions);
    else whenDone.then(() => setDone(true));
  }, [wasDone, whenDone]);
  return isDone;
}
