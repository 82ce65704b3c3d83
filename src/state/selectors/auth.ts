import type { RootState } from '@/state/store';

export const authSelector = ({ auth }: RootState) => auth;

export const authStatusSelector = ({ auth }: RootState) => auth.status;

export const isAuthenticatedSelector = ({ auth }: Pick<RootState, 'auth'>): boolean =>
  auth.status === 'authenticated';

export const getIsLoggedIn = isAuthenticatedSelector;
