import { useEffect, useState } from 'react';
import { useRefetchOnResume } from '@/core/query/useRefetchOnResume';
import { attempt } from '@/core/utilities/attempt';
import { reportDevice, reportPermissions } from '@/screens/discover/feed-config/deviceAttributes';

/**
 * Whether the feed's service has been told about the device. A feed rendered sooner would load twice. For a member, the
 * launch has begun with it.
 */
export function useDeviceAttributes(): boolean {
  const [reporting] = useState(reportDevice);
  const [isDone, setDone] = useState(reporting.isDone);
  // The shopper may have allowed more since then: on other screens, or in the phone's settings.
  useRefetchOnResume(isDone, () => attempt(reportPermissions));
  useEffect(() => {
    if (reporting.isDone) void attempt(reportPermissions);
    reporting.whenDone.then(() => setDone(true));
  }, [reporting]);
  return isDone;
}
