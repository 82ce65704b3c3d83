import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { type PermissionAccessor, RESULTS } from './permissions';

type Status = (typeof RESULTS)[keyof typeof RESULTS];
type GetStatus = () => Promise<Status>;

async function updateStatus(getStatus: GetStatus, setStatus: (status: Status) => void): Promise<Status> {
  setStatus(RESULTS.LOADING);
  const status = await getStatus();
  setStatus(status);
  return status;
}

/**
 * Returns a permission's status and the function that requests it. The status updates after changes in the device's
 * settings.
 */
export function usePermission(accessor: PermissionAccessor): [status: Status, request: GetStatus] {
  const [status, setStatus] = useState<Status>(RESULTS.LOADING);
  useEffect(() => {
    const refresh = () => updateStatus(accessor.check, setStatus);
    void refresh();
    const subscription = AppState.addEventListener('change', refresh);
    return () => subscription.remove();
  }, [accessor]);
  return [status, () => updateStatus(accessor.request, setStatus)];
}
