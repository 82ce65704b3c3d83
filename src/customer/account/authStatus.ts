import type { Dispatch } from '@/core/store/actionTypes';
import { authActions } from '@/state/slices/authActions';

export function setAuthStatus(dispatch: Dispatch, status: 'authenticated' | 'unauthenticated'): void {
  dispatch({ type: authActions.setStatus, key: 'status', value: status });
}
