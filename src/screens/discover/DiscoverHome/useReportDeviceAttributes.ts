import { startTransition, useEffect, useState } from 'react';
import { useRefetchOnResume } from '@/core/query/useRefetchOnResume';
import { attempt } from '@/core/utilities/attempt';
import { reportDevice, reportPermissions } from '@/reports/attributes/deviceAttributes';

/**
 * Returns whether the device's attributes have been sent to the feed's service. A feed rendered earlier would load
 * twice. For members, the request starts during the app's launch.
 */
export function useReportDeviceAttributes(): boolean {
  const [reporting] = useState(reportDevice);
  const [isDone, setDone] = useState(reporting.isDone);
  // The shopper may have granted permissions since the report, on other screens or in the phone's settings.
  useRefetchOnResume(isDone, () => attempt(reportPermissions));
  useEffect(() => {
    if (reporting.isDone) void attempt(reportPermissions);
    // A transition, since rendering the feeds would delay the tab bar's icons.
    reporting.whenDone.then(() => startTransition(() => setDone(true)));
  }, [reporting]);
  return isDone;
}
