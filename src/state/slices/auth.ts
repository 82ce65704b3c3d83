import type { Action, AuthStatus } from '../actions';

export type AuthState = { status: AuthStatus };

export const auth = (state: AuthState = { status: 'unknown' }, action: Action): AuthState =>
  action.type === 'auth/statusChanged' ? { status: action.status } : state;
