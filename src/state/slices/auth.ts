import { keyValueReducer, mapReducersArray } from '@/core/store/reducers';
import { authActions } from './authActions';

/** "unknown" lasts only until the launch has checked for a stored session. */
export type AuthStatus = 'unknown' | 'authenticated' | 'unauthenticated';

export type AuthState = { status: AuthStatus };

export const auth = mapReducersArray<AuthState>([keyValueReducer(authActions.setStatus)], {
  status: 'unknown',
});
