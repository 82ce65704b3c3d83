import type { RootState } from '@/state/store';

export const authStatusSelector = ({ auth }: RootState) => auth.status;

export const isAuthenticatedSelector = ({ auth }: Pick<RootState, 'auth'>): boolean =>
  auth.status === 'authenticated';
