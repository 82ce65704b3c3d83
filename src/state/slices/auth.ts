import type { Action } from '@/core/store/actionTypes';
import { authActions } from './authActions';

/** "unknown" lasts only until the launch has checked for a stored session. */
export type AuthStatus = 'unknown' | 'authenticated' | 'unauthenticated';

export type AuthState = { status: AuthStatus };

export const auth = (state: AuthState = { status: 'unknown' }, { type, value }: Action): AuthState =>
  type === authActions.setStatus ? { status: value as AuthStatus } : state;
