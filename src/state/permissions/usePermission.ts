import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { type PermissionAccessor, RESULTS } from './permissions';

type Status = (typeof RESULTS)[keyof typeof RESULTS];
type Ask = () => Promise<Status>;

async function showAnswer(ask: Ask, show: (status: Status) => void): Promise<Status> {
  show(RESULTS.LOADING);
  const answer = await ask();
  show(answer);
  return answer;
}

/**
 * Returns a permission's status and the function that requests it. The status follows changes in the device's settings.
 */
export function usePermission(accessor: PermissionAccessor): [status: Status, request: Ask] {
  const [status, setStatus] = useState<Status>(RESULTS.LOADING);
  useEffect(() => {
    const refresh = () => showAnswer(accessor.check, setStatus);
    void refresh();
    const subscription = AppState.addEventListener('change', refresh);
    return () => subscription.remove();
  }, [accessor]);
  return [status, () => showAnswer(accessor.request, setStatus)];
}
