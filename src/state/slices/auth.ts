import type { Action, AuthStatus } from '../actions';

type AuthState = { status: AuthStatus };

export function auth(state: AuthState = { status: 'unknown' }, action: Action): AuthState {
  switch (action.type) {
    case 'auth/statusChanged':
      return { status: action.status };
    case 'auth/signedOut':
      return { status: 'unauthenticated' };
    default:
      return state;
  }
}
