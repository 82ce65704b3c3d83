import { type PropsWithChildren, useEffect, useState } from 'react';
import { isStringArray } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { logError } from '@/core/logging/console';
import { useStoreFlag } from '@/core/store/flags';
import { getDeviceId } from '@/core/utilities/device';
import { setMonitoringEnabled } from './monitoring';

/** Enables monitoring while remote configuration lists this device. */
export function DatadogProvider({ children }: PropsWithChildren) {
  const { rum_whitelist } = useStoreFlag('remoteConfig');
  const [deviceId, setDeviceId] = useState<string>();

  useEffect(() => {
    getDeviceId().then(setDeviceId).catch(logError);
  }, []);

  useEffect(() => {
    if (!deviceId) return;
    const listed = parseJSON(rum_whitelist, isStringArray, { ignoreError: true });
    setMonitoringEnabled(listed?.includes(deviceId) ?? false).catch(logError);
  }, [deviceId, rum_whitelist]);

  return children;
}
