import { useSelector } from 'react-redux';
import { accountSelector } from '@/state/selectors/account';
import { isAuthenticatedSelector } from '@/state/selectors/auth';
import { hasNameConfigured } from './hasNameConfigured';

/** Signed in, and past the question for the name. */
export function useIsLoggedIn(): boolean {
  const isAuthenticated = useSelector(isAuthenticatedSelector);
  return hasNameConfigured(useSelector(accountSelector)) && isAuthenticated;
}
