import { useSelector } from 'react-redux';
import { accountSelector } from '@/state/selectors/account';
import { isAuthenticatedSelector } from '@/state/selectors/auth';
import { hasNameConfigured } from './hasNameConfigured';

/** Whether a customer is signed in and has given a name. */
export function useIsLoggedIn(): boolean {
  const isAuthenticated = useSelector(isAuthenticatedSelector);
  return hasNameConfigured(useSelector(accountSelector)) && isAuthenticated;
}
